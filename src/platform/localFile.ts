import { File } from 'expo-file-system';
import type { FormFile } from '../net';
import { base64File } from './files';

/** A file as forms take it, with what people and checks want to know of it. */
export type LocalFile = FormFile & {
  readonly name: string;
  readonly type: string;
  /** In bytes. */
  readonly size: number;
};

const INLINE = /^data:[^,]*,/;

const sizeOf = (uri: string): number =>
  INLINE.test(uri)
    ? Math.floor((uri.length - uri.indexOf(',') - 1) * 0.75)
    : (new File(uri).size ?? 0);

/** What lies at an address of the phone, or is written in the address itself. */
export const localFile = async (uri: string, name: string, type: string): Promise<LocalFile> => ({
  uri,
  name,
  type,
  size: sizeOf(uri),
});

/** An address that shows the file; whoever asked for it gives it back. */
export const addressOf = (file: LocalFile): string => ('uri' in file ? file.uri : '');
export const giveBack = (_address: string): void => {};

/** The whole file as an address that needs nothing else. */
export const inlineFile = async (file: LocalFile): Promise<string> => {
  const address = addressOf(file);
  return INLINE.test(address) ? address : base64File(address);
};
