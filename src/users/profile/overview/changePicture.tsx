import { Dimensions, Image } from 'react-native';
import { CL } from '../../../base/services';
import { GetUrl } from '../../../host/address';
import { AppConfig } from '../../../host/config';
import { didWork } from '../../../net';
import { mayUseFiles } from '../../../platform';
import { getLabel } from '../../../store/labels';
import { showDialog, showWorkDialog } from '../../../ui/dialogs';
import { Users } from '../../account';
import { type Photo, pickPhoto } from './pickPhoto';
import { fileNameOf, LARGEST_PICTURE, sizeOfBase64 } from './rules';

const tell = (text: string) =>
  showDialog({ title: getLabel('NOTE_LABEL'), body: { text }, dismissable: false });

/** A photo that can't be opened is as good as none. */
async function pick(): Promise<Photo | undefined> {
  try {
    return await pickPhoto();
  } catch (error) {
    CL.logException('Choosing a photo', error);
    return { name: '', data: '' };
  }
}

/** Lets the user choose a photo; whoever can't have the chosen one is told why. */
export async function choosePhoto(): Promise<Photo | undefined> {
  const photo = (await mayUseFiles()) ? await pick() : undefined;
  if (!photo) return undefined;
  const isUnreadable = !photo.name || !photo.data;
  if (!isUnreadable && sizeOfBase64(photo.data) <= LARGEST_PICTURE) return photo;
  tell(getLabel(isUnreadable ? 'SET_DP_ERR' : 'IMG_SIZE_ERR'));
  return undefined;
}

/** Lets the user choose a picture of themselves. */
export async function choosePicture(): Promise<void> {
  const photo = await choosePhoto();
  if (!photo) return;
  const { name, data: base64Str } = photo;
  const answer = await Users.instance.updateDP({ name, base64Str });
  if (!answer.ok) return tell(answer.text);
  Users.instance.emitProfileChanged();
}

export const confirmRemoval = (path: string): void =>
  showWorkDialog({
    mkey: 'removePic',
    title: getLabel('REMOVE_DP'),
    text: getLabel('REMOVE_DP_WARN'),
    async work() {
      if (!didWork(await Users.instance.removeDp(fileNameOf(path)))) return false;
      Users.instance.emitProfileChanged();
      return true;
    },
  });

/** Shows the picture as large as the window allows. */
export function enlargePicture(path: string, title: string): void {
  const renderable = (
    <Image
      accessibilityLabel={getLabel('PROFILE_PICTURE')}
      source={{ uri: GetUrl(AppConfig.imageHost, path) }}
      resizeMode="contain"
      style={{ height: Dimensions.get('window').height / 2 }}
    />
  );
  showDialog({
    title,
    body: { renderable },
    dismissable: false,
    butConfig: { mkey: 'expandedImg' },
  });
}
