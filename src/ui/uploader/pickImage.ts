import { launchImageLibraryAsync } from 'expo-image-picker';

/** The address of a photo from the phone's gallery; nothing when the user thinks better of it. */
export async function pickImage(): Promise<string | undefined> {
  const { assets } = await launchImageLibraryAsync({ mediaTypes: 'images' });
  return assets?.[0]?.uri;
}
