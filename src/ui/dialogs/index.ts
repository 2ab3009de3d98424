export { alertDialog, showDialog, showRadioDialog } from './dialog';
export { closeDialog, getButton, getDialogBody, showButtons } from './parts';
export { showQuestion, showWorkDialog } from './questions';
export type { ButtonConfig, DialogBody, DialogButton, DialogConfig } from './types';
export { getVehiclesList } from './VehiclesList';
