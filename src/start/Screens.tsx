import { Gallery } from '../ui/gallery/Gallery';
import { RootNavigator } from './RootNavigator';
import { wantsGallery } from './wantsGallery';

export const Screens = ({ onReady }: { onReady: () => void }) =>
  wantsGallery ? <Gallery /> : <RootNavigator onReady={onReady} />;
