export { useIsAside, useIsClosing, useOverlayBackKey } from './aside';
export { onBackKey, pressBackKey } from './backKey';
export { ModalContainer } from './ModalContainer';
export { OverlayPage } from './OverlayPage';
export { useBackKey } from './useBackKey';
export { WaitingOverlay } from './WaitingOverlay';
