export { MapView } from './MapView';
export { RNMap } from './module';
export * from './types';
