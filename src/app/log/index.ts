export { analyticsEvents } from './analyticsEvents';
export { Debug } from './Debug';
export { Fabric } from './Fabric';
export { forLog } from './forLog';
