import { getLabel } from '../../store';
import type { useNavigation } from '../../ui/navigation';
import { isDocument, nameOf, type Stored } from '../records/record';

/** What the form is about. */
export interface FormParams {
  /** One of `DOCUMENT_TYPES` or `BILL_TYPES`. */
  type: number;
  /** Stands in the header. */
  title: string;
  /** False for a bill. */
  document?: boolean;
  /** The vehicle; a personal document has none. */
  vid?: number | null;
  /** The record to change; absent for a new one. */
  idx?: number;
}

type Navigation = Pick<ReturnType<typeof useNavigation>, 'navigate'>;

/** Opens the form for a new record. */
export const handleNewFile = (
  type: number,
  base: Omit<FormParams, 'type' | 'idx'>,
  { navigate }: Navigation,
): void => navigate('DocumentForm', { ...base, type });

/** Opens the form with a stored record. */
export function handleEditFile(record: Stored, { navigate }: Navigation): void {
  const { type, vid, idx } = record;
  const title = `${getLabel('EDIT_BUTTON')} ${nameOf(record)}`;
  navigate('DocumentForm', { type, title, document: isDocument(record), vid, idx });
}
