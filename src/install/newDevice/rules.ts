import type { LabelKey } from '../../store';
import { regNumIn } from '../../texts/validation';
import type { ScannedCode } from '../../ui/camera';
import type { Model, Named } from '../../vehicles';
import { type BoxCode, readBoxCode } from '../box/rules';

/** What the user says of a tracker, and of the vehicle that it goes into. */
export interface Form extends BoxCode {
  country?: { nm: string };
  typ?: number;
  /** The tracker goes into a vehicle that the user has already. */
  isKnown: boolean;
  known?: number;
  make?: Named;
  model?: Model;
  reg: string;
  isTemporary: boolean;
}

export interface Mistake {
  field?: 'imei' | 'uuid';
  message: LabelKey;
}

const isSet = (id: number | undefined): id is number => id !== undefined && id !== -1;

/** The first thing that is missing or wrong; `vehicle` is the one that the page was opened for. */
export function findMistake(form: Form, vehicle?: { idx: number }): Mistake | undefined {
  const { imei, uuid, country, typ, isKnown, known, make, model, reg } = form;
  if (!/^\d{15}$/.test(imei)) return { field: 'imei', message: 'PLS_ENTER_VAL_IMEI' };
  if (uuid.length !== 24) return { field: 'uuid', message: 'PLS_ENTER_VAL_UUID' };
  if (vehicle || isKnown) {
    return isSet(vehicle ? vehicle.idx : known) ? undefined : { message: 'CHOOSE_VEHICLE' };
  }
  // Nothing else of a vehicle can be entered before its type.
  if (!typ) return { message: 'SELECT_VEH_TYPE' };
  if (!/^.{8,11}$/.test(reg.replace(/\s/g, ''))) return { message: 'INCORRECT_REG_MSG' };
  if (!make) return { message: 'INCORRECT_BIKE_MAKE_MSG' };
  if (!model) return { message: 'INCORRECT_BIKE_MODEL_MSG' };
  return country ? undefined : { message: 'COUNTRY_ERROR' };
}

/** What the server has to hear. */
export function mappingOf(form: Form, vehicle?: { idx: number }) {
  const { country, typ, isKnown, known, make, model, reg, isTemporary } = form;
  const box = { imei: form.imei, uuid: form.uuid.trim().toLowerCase() };
  if (vehicle) return { ...box, vid: vehicle.idx };
  if (isKnown) return { ...box, vid: known };
  return {
    ...box,
    mo: model?.nm,
    vmk: make?.nm,
    tcap: model?.tcap,
    mlg: model?.mlg,
    ctrName: country?.nm,
    mk: make?.idx,
    md: model?.idx,
    reg: regNumIn(reg),
    typ,
    ...(isTemporary && { temp: true }),
  };
}

/**
 * What a scanned code says of a tracker: the bars only the IMEI, perhaps with a 0 behind it. Undefined
 * when it is another QR code, whose owner has to type.
 */
export function readCode({ type, data }: ScannedCode): Partial<BoxCode> | undefined {
  if (type === 'QR_CODE') return readBoxCode(data);
  const [, imei] = (type === 'CODE_128' && /^(.{15})0?$/.exec(data)) || [];
  return imei ? { imei } : {};
}
