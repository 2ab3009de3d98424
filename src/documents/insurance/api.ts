import { list, map, number, record, type Shape, text } from '../../base/shapes';
import { ask } from '../../net';
import type { Insured } from './rules';

const PATH = '/gl/users/insurance';

/** What the pages say of the insurance, by the names that the servers have for it. */
const FACTS = {
  coverage: list(record({ title: text, description: text })),
  /** The insurer: the file of its logo, and the address of its terms. */
  provider: record({}, { image: text, terms: text }),
  hospitals: record({ title: text, description: text }),
  /** Prices in rupees. */
  plans: map(record({ amount: number })),
  /** Where the pictures are. */
  prefix: text,
  benefits: list(
    record({ title: text }, { action: text, icon: text, image: text, bg: text, fg: text }),
  ),
  /** Who helps with a claim. */
  contact: record({}, { name: text, contact: text, mail: text }),
};
export type InsuranceConstants = {
  [Name in keyof typeof FACTS]?: (typeof FACTS)[Name] extends Shape<infer Fact> ? Fact : never;
};
export type ConstantName = keyof InsuranceConstants;

export const fetchConstants = (names: readonly ConstantName[]) =>
  ask<InsuranceConstants>({
    path: `${PATH}/accInsuranceConstants?${names.map((name) => `&${name}=true`).join('')}`,
    context: 'fetchInsuranceConstants',
    shape: record({}, FACTS),
  });

export const sendDetails = (details: Insured) =>
  ask({
    method: 'POST',
    path: `${PATH}/accInsurance`,
    body: details,
    loader: true,
    context: 'addInsuranceDetails',
  });

/** The address of one of the insurer's pages. */
export const fetchPageLink = (path: string, mob?: string) =>
  ask({
    path: `${PATH}/accInsuranceLink`,
    query: { path, mob },
    loader: true,
    context: 'openInsuranceWebview',
    shape: text,
  });
