import { CL, MC, type ModalController } from '../base/services';

/** In ms; what is closed right after the overlays have come must not open later. */
const LOOK_EVERY = 20;

/** Logs a call that came before the overlays are there, and makes it again as soon as they are. */
function later(doing: string, key: string, call: () => void): void {
  CL.logException(
    `Error in ${doing} Modal`,
    new Error(`Error while ${doing.toLowerCase()} Modal with Key ${key}`),
  );
  const timer = setInterval(() => {
    if (MC === earlyModals) return;
    clearInterval(timer);
    call();
  }, LOOK_EVERY);
}

/** Stands in for the modal controller until the overlays are drawn. */
export const earlyModals: ModalController = {
  open: (record) => later('Opening', record.key, () => MC.open(record)),
  update: (record) => later('Updating', record.key, () => MC.update(record)),
  close: (key) => later('Closing', key, () => MC.close(key)),
  closeAll() {},
  setAside: () => () => {},
};
