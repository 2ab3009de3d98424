import { CL, MC, type ModalController } from '../base/services';

const RETRY = 1000;

/** Logs a call that came before the overlays are there, and makes it again until they are. */
function later(doing: string, key: string, call: () => void): void {
  CL.logException(
    `Error in ${doing} Modal`,
    new Error(`Error while ${doing.toLowerCase()} Modal with Key ${key}`),
  );
  setTimeout(call, RETRY);
}

/** Stands in for the modal controller until the overlays are drawn. */
export const earlyModals: ModalController = {
  open: (record) => later('Opening', record.key, () => MC.open(record)),
  update: (record) => later('Updating', record.key, () => MC.update(record)),
  close: (key) => later('Closing', key, () => MC.close(key)),
  closeAll() {},
  setAside: () => () => {},
};
