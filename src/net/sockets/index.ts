export { WS } from './WS';
export { WSSharing } from './WSSharing';
