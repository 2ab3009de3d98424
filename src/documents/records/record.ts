import { Realm, type Values } from '../../store';
import type { GlyphName } from '../../store/constants';

/** A document or a bill. */
export type Stored = Values<'Documents'> | Values<'Bills'>;

export const isDocument = (record: Stored): record is Values<'Documents'> => 'docNm' in record;

export const nameOf = (record: Stored): string =>
  isDocument(record) ? record.docNm : record.title;

/** Whether a page is a picture, as far as its name tells; the others may be PDFs. */
export const isPicture = (file: string): boolean => /\.(jpe?g|png|webp)$/i.test(file);

/** Stands for a page that is not shown itself. */
export const pageIcon = (file = ''): GlyphName => (/\.pdf$/i.test(file) ? 'pdf' : 'gallery');

/** What is stored of it now. */
export const storedRecord = (idx: number | undefined, document: boolean): Stored | undefined =>
  document
    ? Realm.objectForPrimaryKey('Documents', idx)?.toJSON()
    : Realm.objectForPrimaryKey('Bills', idx)?.toJSON();
