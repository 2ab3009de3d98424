import { localFile } from '../../platform';

/** The picture at an address, as a form takes it. */
export const photoFile = (uri: string, name: string) => localFile(uri, name, 'image/jpeg');
