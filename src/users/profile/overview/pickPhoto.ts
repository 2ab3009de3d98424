import { launchImageLibraryAsync } from 'expo-image-picker';
import { fileNameOf } from './rules';

export interface Photo {
  name: string;
  /** The picture itself, in base64. */
  data: string;
}

/** Lets the user choose a photo and cut a square from it; nothing when they think better of it. */
export async function pickPhoto(): Promise<Photo | undefined> {
  const { assets } = await launchImageLibraryAsync({
    mediaTypes: 'images',
    allowsEditing: true,
    aspect: [1, 1],
    quality: 0.8,
    base64: true,
  });
  const [photo] = assets ?? [];
  return photo && { name: fileNameOf(photo.uri), data: photo.base64 ?? '' };
}
