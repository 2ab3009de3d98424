export * from '../../host/map/types';
export { Map, type MapProps, type MapRef } from './Map';
export { type ContainedMap, MapContainer } from './MapContainer';
export { MarkedMap, marginFor, userCircle } from './MarkedMap';
