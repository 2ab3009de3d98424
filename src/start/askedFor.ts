import { settings } from '../base/settings';

/** What the address of a development build asks for; nothing on a phone, and in a release. */
export const askedFor = new URLSearchParams(
  settings.buildKind === 'debug' && typeof location !== 'undefined' ? location.search : '',
);

/** `?gallery` shows the components of the UI kit. */
export const wantsGallery = askedFor.has('gallery');
