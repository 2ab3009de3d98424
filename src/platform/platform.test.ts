import { Linking, NativeModules } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type AlertRecord, provide } from '../base/services';
import { NativeBL, platform } from '../host';
import {
  base64File,
  checkiPhoneWithNotch,
  getFileExtensionFromBase64,
  getMimeTypeFromBase64,
  handleAppUpdate,
  openDialer,
  openInGoogleMaps,
  processFilesForImages,
  saveIntoFallPref,
} from '.';

const open = vi.spyOn(Linking, 'openURL').mockResolvedValue(true);
const keep = vi.spyOn(NativeBL, 'initFallPrefs').mockImplementation(() => {});

const countAsIPhone = () => Object.assign(platform, { os: 'ios', isAndroid: false });
beforeEach(() => {
  open.mockClear();
  keep.mockClear();
});
afterEach(() => {
  Object.assign(platform, { os: 'android', isAndroid: true });
  vi.unstubAllGlobals();
});

test('links open in the form that the phone knows', () => {
  openDialer('+911234');
  countAsIPhone();
  openDialer('+911234');
  openInGoogleMaps([26.9124336, 75.7]);
  openInGoogleMaps([1, 2, 3]);
  expect(open.mock.calls.map(([address]) => address)).toEqual([
    'tel:+911234',
    'telprompt:+911234',
    expect.stringMatching(/\/maps\/search\/\?api=1&query=26\.912434,75\.7$/),
  ]);
  expect(() => openDialer(null)).toThrow('Phone number missing');
});

test('an update comes from the store where the phone can fetch it, else by a link', () => {
  const dialogs: AlertRecord[] = [];
  provide({ alertDialog: (dialog) => dialogs.push(dialog) });
  const update = vi.spyOn(NativeBL, 'checkForAppUpdate').mockImplementation(() => {});
  const offer = { msg: 'Faster maps', url: 'https://store.example/tarvo' };
  NativeModules.NativeBL = {};
  handleAppUpdate(offer);
  expect(update.mock.calls).toEqual([[false]]);
  expect(dialogs).toEqual([]);
  delete NativeModules.NativeBL;
  handleAppUpdate(offer);
  dialogs[0]?.butConfig?.buttons?.[0]?.onPress?.();
  expect(open).toHaveBeenCalledWith(offer.url);
});

test('iPhones with a notch are known by their model', () => {
  const models = ['iPhone9,1', 'iPhone10,3', 'iPhone10,4', 'iPhone10,6', 'iPhone11,2', 'iPad13,1'];
  expect(models.filter(checkiPhoneWithNotch)).toEqual([]);
  countAsIPhone();
  expect(models.filter(checkiPhoneWithNotch)).toEqual(['iPhone10,3', 'iPhone10,6', 'iPhone11,2']);
});

test('values reach the phone in the form that it keeps', () => {
  const contact = { nm: 'Asha' };
  saveIntoFallPref('EMC', contact);
  saveIntoFallPref('CCU', 'https://api.example');
  saveIntoFallPref('H_INS', '');
  countAsIPhone();
  saveIntoFallPref('EMC', contact);
  expect(keep.mock.calls).toEqual([
    ['EMC', '{"nm":"Asha"}'],
    ['CCU', 'https://api.example'],
    ['EMC', contact],
  ]);
});

test('the kind of a file shows in its first characters', async () => {
  const files = ['JVBERi0x', '/9j/4AAQ', 'iVBORw0K', 'R0lGOD', '', undefined];
  expect(files.map(getFileExtensionFromBase64)).toEqual(['.pdf', '.jpg', '.png', '', '', '']);
  expect(files.map(getMimeTypeFromBase64)).toEqual([
    'document/pdf',
    'image/jpeg',
    'image/png',
    '',
    '',
    '',
  ]);
  expect(await processFilesForImages(['/9j/4AAQ', 'iVBORw0K'])).toEqual([
    'data:image/*;base64,/9j/4AAQ',
    'data:image/*;base64,iVBORw0K',
  ]);
});

test('a file becomes an address of its own, and an error page does not', async () => {
  const file = new Blob(['hello'], { type: 'text/plain' });
  vi.stubGlobal('fetch', async () => ({ ok: true, blob: async () => file }));
  expect(await base64File('https://files.example/a')).toBe('data:text/plain;base64,aGVsbG8=');
  vi.stubGlobal('fetch', async () => new Response('gone', { status: 404 }));
  await expect(base64File('https://files.example/a')).rejects.toThrow('404');
});
