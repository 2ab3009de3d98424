import { devicesRest, withDevices } from './devices';
import type { Flow } from './flow';
import { button, press, read } from './hands';

export const flows: Flow[] = [
  withDevices('codes by the camera', async (page, showCode) => {
    await showCode('JAIPUR2025@tarvo', 'QRCode');
    await press(page, 'Scan a QR code');
    await read(page, 'QR_CODE: JAIPUR2025@tarvo');
    await devicesRest(page);
    await showCode('862174060123456', 'Code128');
    await press(page, 'Scan a code');
    await read(page, 'CODE_128: 862174060123456');
    await devicesRest(page);
  }),

  withDevices('photos by the camera', async (page, showCode) => {
    await showCode('Hawa Mahal', 'QRCode');
    await press(page, 'Take a photo');
    for (const name of ['Switch camera', 'Take photo', 'Take another', 'Take photo']) {
      await press(page, name);
    }
    await press(page, 'Discard photo');
    await read(page, 'Taken: 640 × 480');
    await devicesRest(page);

    await press(page, 'Take a photo');
    await press(page, 'Take photo');
    await press(page, 'Use this photo');
    await read(page, 'Kept: 640 × 480');
    await devicesRest(page);
    // Closed at once, the camera may come only now.
    await press(page, 'Take a photo');
    await button(page, 'Take photo').waitFor();
    await page.keyboard.press('Escape');
    await devicesRest(page);
  }),

  {
    name: 'no camera',
    async run({ open }) {
      const page = await open('/?gallery', { permissions: ['camera'] });
      await press(page, 'Scan a code');
      await read(page, 'This device has no camera.');
      await press(page, 'Close');
      await page.evaluate(() =>
        window.tarvoHost?.change({ permissions: { 'android.permission.CAMERA': 'denied' } }),
      );
      await press(page, 'Take a photo');
      await read(page, 'Please allow the camera, then try again.');
    },
  },
];
