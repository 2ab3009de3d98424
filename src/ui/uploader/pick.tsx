import { getDocumentAsync } from 'expo-document-picker';
import { CL, MC, waitingOverlay } from '../../base/services';
import { showToast } from '../../host';
import { inlineFile, type LocalFile, localFile, processFilesForImages } from '../../platform';
import { getLabel } from '../../store';
import { MAX_FILE_SIZE } from '../../store/constants';
import { Camera, CameraModes } from '../camera';
import { Cropper, type Cut, type Picture } from './Cropper';
import { pickImage } from './pickImage';

/** Hears the chosen file, with a picture of it where one can be made. */
export type OnUpload = (file: LocalFile, preview?: string) => void;

/** The longest side of a photo, in pixels. */
const LONGEST = 1920;
const JPEG = { compress: 0.8 };

/** Few need it, so it comes only then. */
const manipulator = async () => (await import('expo-image-manipulator')).ImageManipulator;

const CROPPER = 'PICTURE_CROPPER';
const WAITING = 'UPLOADER_WAITING';

async function shrink(uri: string): Promise<Picture> {
  const images = await manipulator();
  const whole = await images.manipulate(uri).renderAsync();
  const { width, height } = whole;
  if (Math.max(width, height) <= LONGEST) return whole.saveAsync(JPEG);
  const size = width > height ? { width: LONGEST } : { height: LONGEST };
  return (await images.manipulate(whole).resize(size).renderAsync()).saveAsync(JPEG);
}

function jpegAt({ uri }: Picture): Promise<LocalFile> {
  const name = uri.slice(uri.lastIndexOf('/') + 1);
  return localFile(uri, name.includes('.') ? name : `${name}.jpg`, 'image/jpeg');
}

async function cutOut({ uri }: Picture, cut: Cut): Promise<LocalFile> {
  const part = await (await manipulator()).manipulate(uri).crop(cut).renderAsync();
  return jpegAt(await part.saveAsync(JPEG));
}

/** A file that can't be drawn is as good as any other. */
async function previewOf(file: LocalFile): Promise<string | undefined> {
  // Whoever wants the file refuses it at that size.
  if (file.size > MAX_FILE_SIZE) return undefined;
  try {
    const [, content = ''] = (await inlineFile(file)).split(',');
    return (await processFilesForImages([content]))[0];
  } catch (error) {
    CL.logException('A picture of a chosen file', error);
    return undefined;
  }
}

/** A failure is told, and the user can choose again. */
function tellFailure(error: unknown): void {
  CL.logException('Choosing a file', error);
  showToast(getLabel('SOMETHING_WRONG'), true);
}

/** Lets the user choose the part of a photo that is handed over. */
async function crop(uri: string, onUpload: OnUpload): Promise<void> {
  let isOpen = true;
  let picture: Picture | undefined;
  const close = () => MC.close(CROPPER);
  const finish = async (cut: Cut) => {
    if (!picture || !isOpen) return;
    isOpen = false;
    try {
      const file = await cutOut(picture, cut);
      const preview = await previewOf(file);
      close();
      onUpload(file, preview);
    } catch (error) {
      close();
      tellFailure(error);
    }
  };
  const draw = () => <Cropper picture={picture} onCut={finish} onBackPress={close} />;
  MC.open({
    key: CROPPER,
    style: { padding: 0 },
    content: draw(),
    cleanup: () => {
      isOpen = false;
    },
  });
  try {
    picture = await shrink(uri);
    if (isOpen) MC.update({ key: CROPPER, content: draw() });
  } catch (error) {
    if (isOpen) close();
    tellFailure(error);
  }
}

/** Hears the address of the photo that the user wants to keep. */
function openCamera(onPhoto: (uri: string) => void): void {
  let latest: string | undefined;
  const camera = new Camera({
    mode: CameraModes.PICTURE,
    onCapture: ({ uri }) => {
      latest = uri;
    },
    onCameraClose: () => latest && onPhoto(latest),
  });
  camera.handleCamera();
}

const takePhoto = (onUpload: OnUpload) => openCamera((uri) => crop(uri, onUpload));

async function choosePhoto(onUpload: OnUpload): Promise<void> {
  const photo = await pickImage();
  if (photo) await crop(photo, onUpload);
}

async function choosePdf(onUpload: OnUpload): Promise<void> {
  const { assets } = await getDocumentAsync({ type: 'application/pdf', base64: false });
  const [chosen] = assets ?? [];
  if (!chosen) return;
  MC.open({ key: WAITING, content: waitingOverlay, style: { padding: 0 } });
  try {
    const file = await localFile(chosen.uri, chosen.name, chosen.mimeType ?? 'application/pdf');
    onUpload(file, await previewOf(file));
  } finally {
    MC.close(WAITING);
  }
}

const telling = (choose: (onUpload: OnUpload) => Promise<void>) => (onUpload: OnUpload) =>
  choose(onUpload).catch(tellFailure);

async function handOver(picture: string, onUpload: OnUpload): Promise<void> {
  const file = await jpegAt(await shrink(picture));
  onUpload(file, await previewOf(file));
}

/** Lets the user choose a picture from the phone, which is handed over whole. */
export const choosePicture = telling(async (onUpload) => {
  const picture = await pickImage();
  if (picture) await handOver(picture, onUpload);
});

/** The same for a photo that is taken now. */
export const takePicture = (onUpload: OnUpload): void =>
  openCamera((uri) => void handOver(uri, onUpload).catch(tellFailure));

/** Where files come from, in the order in which they are offered. */
export const SOURCES = [
  { name: 'camera', label: 'CAMERA', icon: 'camera-1', choose: takePhoto },
  { name: 'gallery', label: 'GALLERY', icon: 'gallery', choose: telling(choosePhoto) },
  { name: 'document', label: 'PDF', icon: 'pdf', choose: telling(choosePdf) },
] as const;

export type Formats = { readonly [Source in (typeof SOURCES)[number]['name']]?: boolean };
