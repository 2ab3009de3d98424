export * from '../../host/map/types';
export { drawFence } from './drawFence';
export { Map, type MapProps } from './Map';
export { type ContainedMap, MapContainer } from './MapContainer';
export { MarkedMap, marginFor, USER, userCircle } from './MarkedMap';
