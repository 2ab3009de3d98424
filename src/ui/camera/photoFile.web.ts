import type { FormFile } from '../../net';

/** The picture at an address, as a form takes it; in a browser the address holds the picture. */
export async function photoFile(uri: string, name: string): Promise<FormFile> {
  const picture = await (await fetch(uri)).blob();
  return new File([picture], name, { type: 'image/jpeg' });
}
