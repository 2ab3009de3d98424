export { NetInfo } from './NetInfo';
export { untilOnline } from './untilOnline';
export { useOnline } from './useOnline';
export { connectionChores, WSManager } from './WSManager';
