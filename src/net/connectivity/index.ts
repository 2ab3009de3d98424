export { NetInfo } from './NetInfo';
export { useOnline } from './useOnline';
export { connectionChores, WSManager } from './WSManager';
