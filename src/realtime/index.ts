/** The front door of the live positions and the maps that show them. */
import './connect';
import './routes';

export { LiveLocation } from './card/LiveLocation';
export { MapButton } from './components/MapButton';
export { useMapTheme } from './components/mapTheme';
export { RealTimeDataHandler } from './data/RealTimeDataHandler';
export { useDoing } from './data/useDoing';
export { type ContainedMap, drawFence, MapContainer } from './map';
export { showMapOptions } from './options';
export { DashBoardShare } from './sharing/DashBoardShare';
export type { IconMap, PointMarker } from './withIcons/IconMap';
export { MapWithIcons } from './withIcons/MapWithIcons';
