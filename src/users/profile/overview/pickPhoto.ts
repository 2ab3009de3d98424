import { openGallery } from '../../../ui/uploader/openGallery';
import { fileNameOf } from './rules';

export interface Photo {
  name: string;
  /** The picture itself, in base64. */
  data: string;
}

/** In pixels. What a camera has taken is larger than the servers want it. */
const SIDE = 1024;

/** Lets the user choose a photo and cut a square from it; nothing when they think better of it. */
export async function pickPhoto(): Promise<Photo | undefined> {
  const photo = await openGallery({ allowsEditing: true, aspect: [1, 1] });
  if (!photo) return undefined;
  const { ImageManipulator } = await import('expo-image-manipulator');
  const square = ImageManipulator.manipulate(photo.uri);
  // A photo from the phone's files comes whole, and without its size.
  if (!('width' in photo) || photo.width > SIDE) square.resize({ width: SIDE });
  const picture = await (await square.renderAsync()).saveAsync({ compress: 0.8, base64: true });
  return { name: fileNameOf(picture.uri), data: picture.base64 ?? '' };
}
