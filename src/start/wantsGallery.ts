import { settings } from '../base/settings';

/** A development build shows the components of the UI kit when its address asks for them. */
export const wantsGallery =
  settings.buildKind === 'debug' &&
  typeof location !== 'undefined' &&
  new URLSearchParams(location.search).has('gallery');
