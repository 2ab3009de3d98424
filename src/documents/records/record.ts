import { getLabel, Realm, type Values } from '../../store';
import { DEFAULT_DOCUMENT_NAMES, DOCUMENT_TYPES, type GlyphName } from '../../store/constants';

/** A document or a bill. */
export type Stored = Values<'Documents'> | Values<'Bills'>;

export const isDocument = (record: Stored): record is Values<'Documents'> => 'docNm' in record;

type DocumentType = keyof typeof DEFAULT_DOCUMENT_NAMES;

export const defaultName = (type: number): string =>
  getLabel(DEFAULT_DOCUMENT_NAMES[type as DocumentType] ?? 'OTHER_DOCUMENTS');

/** The user names documents of their own; all others bear the name of their kind, in any language. */
export const documentName = ({ type, docNm }: { type: number; docNm: string }): string =>
  type in DEFAULT_DOCUMENT_NAMES && type !== DOCUMENT_TYPES.CUSTOM ? defaultName(type) : docNm;

export const nameOf = (record: Stored): string =>
  isDocument(record) ? documentName(record) : record.title;

/** Whether a page is a picture, as far as its name tells; the others may be PDFs. */
export const isPicture = (file: string): boolean => /\.(jpe?g|png|webp)$/i.test(file);

/** Stands for a page that is not shown itself. */
export const pageIcon = (file = ''): GlyphName => (/\.pdf$/i.test(file) ? 'pdf' : 'gallery');

/** What is stored of it now. */
export const storedRecord = (idx: number | undefined, document: boolean): Stored | undefined =>
  document
    ? Realm.objectForPrimaryKey('Documents', idx)?.toJSON()
    : Realm.objectForPrimaryKey('Bills', idx)?.toJSON();
