export * from '../../host/map/types';
export { Map, type MapProps, type MapRef } from './Map';
