import { expect, it, vi } from 'vitest';

/** The photo that is chosen next. */
const phone = vi.hoisted(() => ({ photo: undefined as { width: number } | undefined }));

vi.mock('expo-image-picker', () => ({
  launchImageLibraryAsync: async () => ({
    assets: phone.photo ? [{ uri: 'file:///photo.heic', ...phone.photo }] : null,
  }),
}));
vi.mock('expo-image-manipulator', () => ({
  ImageManipulator: {
    manipulate() {
      let width = phone.photo?.width;
      const saveAsync = async () => ({ uri: 'file:///cache/square.jpg', base64: `${width} wide` });
      return {
        resize: (size: { width: number }) => {
          width = size.width;
        },
        renderAsync: async () => ({ saveAsync }),
      };
    },
  },
}));

const { pickPhoto } = await vi.importActual<typeof import('./pickPhoto')>('./pickPhoto.ts');

it.each([
  [{ width: 3024 }, { name: 'square.jpg', data: '1024 wide' }],
  [{ width: 300 }, { name: 'square.jpg', data: '300 wide' }],
  [undefined, undefined],
])('hands over no more of a phone’s photo than the servers take: %j', async (photo, handedOver) => {
  phone.photo = photo;
  expect(await pickPhoto()).toEqual(handedOver);
});
