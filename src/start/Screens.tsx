import { lazy, Suspense } from 'react';
import { untilLoaded } from '../base/untilLoaded';
import { wantsGallery } from './askedFor';
import { RootNavigator } from './RootNavigator';

// The builder knows this variable by its name alone, and leaves out what a release never asks for.
const Gallery =
  process.env.EXPO_PUBLIC_BUILD_KIND === 'debug'
    ? lazy(async () => {
        const { Gallery } = await untilLoaded(() => import('../ui/gallery/Gallery'));
        return { default: Gallery };
      })
    : undefined;

export const Screens = ({ onReady }: { onReady: () => void }) =>
  Gallery && wantsGallery ? (
    <Suspense>
      <Gallery />
    </Suspense>
  ) : (
    <RootNavigator onReady={onReady} />
  );
