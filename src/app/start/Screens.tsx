import { Gallery } from '../../ui/gallery/Gallery';
import { settings } from '../settings';
import { RootNavigator } from './RootNavigator';

/** A development build shows the components of the UI kit when its address asks for them. */
const wantsGallery =
  settings.buildKind === 'debug' &&
  typeof location !== 'undefined' &&
  new URLSearchParams(location.search).has('gallery');

export const Screens = ({ onReady }: { onReady: () => void }) =>
  wantsGallery ? <Gallery /> : <RootNavigator onReady={onReady} />;
