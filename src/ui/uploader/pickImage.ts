import { getDocumentAsync } from 'expo-document-picker';
import { launchImageLibraryAsync } from 'expo-image-picker';

/** The address of a photo from the phone's gallery; nothing when the user thinks better of it. */
export async function pickImage(): Promise<string | undefined> {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: 'images' }).catch((error) => {
    // Once Android has made the page anew, the gallery does not open any more.
    if (!`${error}`.includes('unregistered')) throw error;
    return getDocumentAsync({ type: 'image/*', base64: false });
  });
  return assets?.[0]?.uri;
}
