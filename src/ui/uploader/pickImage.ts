import { openGallery } from './openGallery';

/** The address of a photo from the phone's gallery; nothing when the user thinks better of it. */
export const pickImage = async (): Promise<string | undefined> => (await openGallery())?.uri;
