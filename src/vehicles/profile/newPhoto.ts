/*
 * Offers the camera or the gallery for a new vehicle photo and uploads the result. Both ways end
 * in `send`, which takes a URI, reports the start and end of the upload, and deals with errors.
 */
import type { RefObject } from 'react';
import type { View } from 'react-native';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { didWork } from '../../net';
import { getLabel } from '../../store';
import { BASE64_IMAGE_PREFIX } from '../../store/constants';
import { Camera, CameraModes, photoFile } from '../../ui/camera';
import { showMenu } from '../../ui/menu';
import { choosePhoto } from '../../users';
import { changePhoto } from '../look/photo';

async function upload(vid: number, uri: string): Promise<void> {
  // Only a thrown error reaches the `catch` in `send`; an answer that says no goes to `didWork`,
  // and the upload still resolves.
  didWork(await changePhoto(vid, await photoFile(uri, 'vehicle.jpg')));
}

/** The user takes a picture until one is good enough to keep. */
function openCamera(onKeep: (uri: string) => void): void {
  let latest: string | undefined;
  const camera = new Camera({
    mode: CameraModes.PICTURE,
    // Each new picture replaces the one before, and nothing is sent until the camera closes.
    onCapture: ({ uri }) => {
      latest = uri;
    },
    // Closing the camera without a picture leaves `latest` undefined, so nothing is uploaded.
    onCameraClose: () => latest && onKeep(latest),
  });
  camera.handleCamera();
}

/** Lets the user take or choose another photo of a vehicle; `onUpload` hears how long it is on its way. */
export function askForPhoto(
  vid: number,
  ref: RefObject<View | null>,
  onUpload: (isRunning: boolean) => void,
): void {
  const send = async (uri: string) => {
    onUpload(true);
    // Caught here so that `onUpload(false)` follows a failure too; otherwise the caller would go
    // on showing an upload.
    await upload(vid, uri).catch((error) => {
      CL.logException('A new photo of a vehicle', error);
      showToast(getLabel('SOMETHING_WRONG'), true);
    });
    onUpload(false);
  };
  const choose = async () => {
    const photo = await choosePhoto();
    // The gallery gives bare base64 data; the prefix makes it a URI, as `send` expects. Without a
    // photo nothing happens.
    if (photo) await send(BASE64_IMAGE_PREFIX + photo.data);
  };
  showMenu({
    title: getLabel('UPLOAD_IMAGE'),
    actions: { [getLabel('CAMERA')]: () => openCamera(send), [getLabel('GALLERY')]: choose },
    ref,
  });
}
