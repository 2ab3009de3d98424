import { showBottomSheet } from '../../ui/sheet';
import type { MapConfiguration } from '../map';
import { MapOptions } from './MapOptions';

interface Opener {
  /** Shows a change on the map from which the sheet is opened. */
  configureMap?: (change: MapConfiguration) => void;
}

/** Opens the choice of the map's looks. */
export const showMapOptions = ({ configureMap }: Opener): void =>
  showBottomSheet({
    body: { renderable: <MapOptions configureMap={configureMap} /> },
    dismissable: true,
    butConfig: { mkey: 'MAP_OPTIONS' },
  });
