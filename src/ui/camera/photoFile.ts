import type { FormFile } from '../../net';

/** The picture at an address of the phone, as a form takes it. */
export const photoFile = async (uri: string, name: string): Promise<FormFile> => ({
  uri,
  name,
  type: 'image/jpeg',
});
