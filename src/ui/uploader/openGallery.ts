import { getDocumentAsync } from 'expo-document-picker';
import { type ImagePickerOptions, launchImageLibraryAsync } from 'expo-image-picker';

/** Lets the user choose a photo from the phone's gallery, or from its files where that does not open. */
export async function openGallery(options?: ImagePickerOptions) {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: 'images', ...options }).catch(
    (error) => {
      // Once Android has made the page anew, the gallery does not open any more.
      if (!`${error}`.includes('unregistered')) throw error;
      return getDocumentAsync({ type: 'image/*', base64: false });
    },
  );
  return assets?.[0];
}
