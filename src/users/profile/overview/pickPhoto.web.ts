import type { Photo } from './pickPhoto';

const SIDE = 1024;
const QUALITY = 0.8;

/** Asks the browser for a picture file. */
const pickFile = () =>
  new Promise<File | undefined>((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = 'image/*';
    input.onchange = () => resolve(input.files?.[0]);
    input.oncancel = () => resolve(undefined);
    input.click();
  });

/** The square in the middle of the picture, at most so large. */
async function cutSquare(file: File): Promise<string> {
  const picture = await createImageBitmap(file);
  const cut = Math.min(picture.width, picture.height);
  const canvas = document.createElement('canvas');
  canvas.width = Math.min(SIDE, cut);
  canvas.height = canvas.width;
  const left = (picture.width - cut) / 2;
  const top = (picture.height - cut) / 2;
  canvas
    .getContext('2d')
    ?.drawImage(picture, left, top, cut, cut, 0, 0, canvas.width, canvas.height);
  return canvas.toDataURL('image/jpeg', QUALITY);
}

export async function pickPhoto(): Promise<Photo | undefined> {
  const file = await pickFile();
  if (!file) return undefined;
  const [, data = ''] = (await cutSquare(file)).split(',');
  return { name: file.name.replace(/(\.\w*)?$/, '.jpg'), data };
}
