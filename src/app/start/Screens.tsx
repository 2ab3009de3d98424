import { lazy, Suspense } from 'react';
import { settings } from '../settings';
import { RootNavigator } from './RootNavigator';

const Gallery = lazy(() =>
  import('../../ui/gallery/Gallery').then((module) => ({ default: module.Gallery })),
);

/** A development build shows the components of the UI kit when its address asks for them. */
const wantsGallery =
  settings.buildKind === 'debug' &&
  typeof location !== 'undefined' &&
  new URLSearchParams(location.search).has('gallery');

export const Screens = () =>
  wantsGallery ? (
    <Suspense>
      <Gallery />
    </Suspense>
  ) : (
    <RootNavigator />
  );
