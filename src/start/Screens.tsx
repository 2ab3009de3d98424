import { Gallery } from '../ui/gallery/Gallery';
import { wantsGallery } from './askedFor';
import { RootNavigator } from './RootNavigator';

export const Screens = ({ onReady }: { onReady: () => void }) =>
  // The builder knows this variable by its name alone, and leaves out what a release never asks for.
  process.env.EXPO_PUBLIC_BUILD_KIND === 'debug' && wantsGallery ? (
    <Gallery />
  ) : (
    <RootNavigator onReady={onReady} />
  );
