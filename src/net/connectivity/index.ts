export { NetInfo } from './NetInfo';
export { onNewConnection, WSManager } from './WSManager';
