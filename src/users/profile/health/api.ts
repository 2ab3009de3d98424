/*
 * Holds the requests that list insurers and that save or delete the user's health insurance.
 */
import { list, number, record, text } from '../../../base/shapes';
import { request } from '../../../net';
import type { Values } from '../../../store';
import { HEALTH, type HealthDetails } from './rules';

interface Insurer {
  idx: number;
  nm: string;
  /** The kind of insurance that it offers. */
  ityp: number;
}

/**
 * The shape describes the fields that the form relies on: the id, the name and the kind it filters
 * by.
 */
export const fetchInsurers = () =>
  request<Insurer[]>({
    path: '/gl/users/insurance/getinscompanies',
    context: 'getinscompanies',
    shape: list(record({ idx: number, nm: text, ityp: number })),
  });

/**
 * The kind is fixed to HEALTH. Both numbers are trimmed, and a policy number of mere spaces
 * becomes undefined instead of an empty text.
 */
export const saveInsurance = ({ insurer, card, policy }: HealthDetails) =>
  request<(Values<'Insurance'> & { uts?: number }) | undefined>({
    method: 'POST',
    path: '/gl/users/insurance/saveinsurance',
    body: {
      ityp: HEALTH,
      iprov: insurer,
      ino: card.trim(),
      ipol: policy.trim() || undefined,
    },
    loader: true,
    context: 'saveinsurance',
  });

export const deleteInsurance = (idx: number) =>
  request({
    method: 'POST',
    path: '/gl/users/insurance/deleteinsurance',
    body: { idx },
    loader: true,
    context: 'deleteinsurance',
  });
