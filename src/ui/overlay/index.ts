export { onBackKey, pressBackKey } from './backKey';
export { ModalContainer } from './ModalContainer';
export { WaitingOverlay } from './WaitingOverlay';
