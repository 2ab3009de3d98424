export { onBackKey, pressBackKey } from './backKey';
export { ModalContainer } from './ModalContainer';
export { OverlayPage } from './OverlayPage';
export { WaitingOverlay } from './WaitingOverlay';
