import { CL, MC, type ModalController } from '../base/services';

const calls: (() => void)[] = [];

/** Logs a call that came before the overlays are there, and keeps it for them. */
function later(doing: string, key: string, call: () => void): void {
  CL.logException(
    `Error in ${doing} Modal`,
    new Error(`Error while ${doing.toLowerCase()} Modal with Key ${key}`),
  );
  calls.push(call);
}

/** Stands in for the modal controller until the overlays are drawn. */
export const earlyModals: ModalController = {
  open: (record) => later('Opening', record.key, () => MC.open(record)),
  update: (record) => later('Updating', record.key, () => MC.update(record)),
  close: (key) => later('Closing', key, () => MC.close(key)),
  closeAll() {},
  setAside: () => () => {},
};

/**
 * The overlays are there. What was asked of them before comes first, and in its order: an overlay that
 * opened after its own closing would stay.
 */
export function makeEarlyCalls(): void {
  for (const call of calls.splice(0)) call();
}
