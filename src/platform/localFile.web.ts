import { inlineAddress } from './files';
import type { LocalFile as AnyFile } from './localFile';

export type LocalFile = AnyFile;

export async function localFile(uri: string, name: string, type: string): Promise<LocalFile> {
  const reply = await fetch(uri);
  if (!reply.ok) throw new Error(`The file can’t be read: ${reply.status}`);
  return new File([await reply.arrayBuffer()], name, { type });
}

/** Browsers keep a file in memory until its address is given back. */
export const addressOf = (file: LocalFile): string => URL.createObjectURL(file as File);
export const giveBack = (address: string): void => URL.revokeObjectURL(address);

export const inlineFile = (file: LocalFile): Promise<string> => inlineAddress(file as File);
