export { forLog } from '../base/forLog';
export { analyticsEvents } from './analyticsEvents';
export { Debug } from './Debug';
export { Fabric } from './Fabric';
