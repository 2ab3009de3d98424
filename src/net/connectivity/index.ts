export { NetInfo } from './NetInfo';
export { connectionChores, WSManager } from './WSManager';
