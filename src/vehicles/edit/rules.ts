import { type LabelKey, Realm, type Values } from '../../store';
import {
  FUEL_TYPES,
  featuresMap,
  type GlyphName,
  HW_TYPE,
  kindOf,
  vehConventions,
} from '../../store/constants';
import { hasPlug, trackerOf } from '../../store/trackers';
import { regNumIn, regNumVal } from '../../texts/validation';

type Vehicle = Values<'Bikes'>;

/** What the page was opened with. */
export interface Opening {
  /** The page that has led here. */
  from?: string;
  addingFirstVeh?: boolean;
  /** The vehicle to change; without one a new vehicle is added. */
  selectedVehicle?: Vehicle;
  /** The codes of a scanned tracker, which goes into the new vehicle. */
  uuid?: string;
  imei?: string;
  isWireless?: boolean;
  wiredConf?: number;
}

interface Choice {
  icon: GlyphName;
  label: LabelKey | 'CNG';
}
const { PETROL, DIESEL, ELECTRIC, CNG } = FUEL_TYPES;

export const FUELS: Readonly<Record<number, Choice>> = {
  [PETROL]: { icon: 'petrol', label: 'PETROL' },
  [DIESEL]: { icon: 'diesel', label: 'DIESEL' },
  [ELECTRIC]: { icon: 'electric', label: 'ELECTRIC' },
  [CNG]: { icon: 'cng', label: 'CNG' },
};

export const isObject = ({ typ }: Pick<Details, 'typ'>): boolean => typ === vehConventions.other;

/** What the servers keep as the registration: the name of an object is written as its owner likes. */
const regOf = (details: Details): string =>
  isObject(details) ? details.reg.replace(/\s/g, '') : regNumIn(details.reg);

function harnessOf({ selectedVehicle, wiredConf }: Opening): number | null | undefined {
  const device =
    selectedVehicle?.did &&
    Realm.objects('Device').filtered('vid == $0', selectedVehicle.idx).at(0);
  return device ? device.wiredConf : wiredConf;
}

/** The types to choose from. Only a wireless tracker can follow any object. */
export function typesOffered(opening: Opening): readonly number[] {
  const { selectedVehicle, isWireless, addingFirstVeh } = opening;
  const followsObjects = selectedVehicle
    ? trackerOf(selectedVehicle).followsAnything
    : isWireless && !addingFirstVeh;
  return featuresMap
    .addVehicle(harnessOf(opening))
    .filter((typ) => followsObjects || !isObject({ typ }));
}

/** A make or a model by its id. */
export interface Named {
  idx: number;
  nm: string;
}
/** With the litres that its tank holds, and its mileage in km per litre. */
export interface Model extends Named {
  tcap?: number;
  mlg?: number;
}

/** What the user says of a vehicle. */
export interface Details {
  typ: number;
  ftyp: number | null;
  make?: Named;
  model?: Model;
  /** The registration number; of an object, its name. */
  reg: string;
}

const named = (idx: number | null, nm: string | null): Named | undefined =>
  idx === null ? undefined : { idx, nm: nm ?? '' };

/** What the page begins with: a stored vehicle as it is, and a new one as most are. */
export function detailsAtFirst(opening: Opening): Details {
  const { selectedVehicle: vehicle } = opening;
  if (!vehicle) {
    const isObd = hasPlug(harnessOf(opening));
    return { typ: isObd ? vehConventions.car : vehConventions.bike, ftyp: PETROL, reg: '' };
  }
  const { typ, ftyp, mk, vmk, md, mo, reg } = vehicle;
  return { typ, ftyp, make: named(mk, vmk), model: named(md, mo), reg: reg ?? '' };
}

export type Field = 'make' | 'model' | 'reg';
export interface Mistake {
  field?: Field;
  message: LabelKey;
}

interface Lists {
  makes?: readonly Named[];
  models?: readonly Model[];
}

/** The first thing that is missing or wrong. What can't be chosen from a list need not be. */
export function findMistake(
  details: Details,
  { makes, models }: Lists,
  stored?: Pick<Vehicle, 'typ' | 'reg'>,
): Mistake | undefined {
  if (isObject(details)) return undefined;
  const { typ, ftyp, make, model, reg } = details;
  if (kindOf(typ).fuels && !ftyp) return { message: 'SELECT_FUEL_TYPE' };
  if (makes?.length && !make) return { field: 'make', message: 'INCORRECT_BIKE_MAKE_MSG' };
  if (models?.length && !model) return { field: 'model', message: 'INCORRECT_BIKE_MODEL_MSG' };
  // A cycle has no number plate, and need not get one when something else about it changes.
  const isAsStored = stored?.typ === typ && regNumIn(stored.reg ?? '') === regNumIn(reg);
  if (isAsStored || regNumVal(reg)) return undefined;
  return { field: 'reg', message: 'INCORRECT_REG_NO' };
}

interface NewVehicle extends Pick<Model, 'tcap' | 'mlg'> {
  typ: number;
  ftyp: number;
  reg?: string;
  mk?: number;
  vmk?: string;
  md?: number;
  mo?: string;
  hwtyp?: number;
}

/** A new vehicle as the servers take it; what is not known is left out. */
export function recordOf(details: Details, isWireless = false): NewVehicle {
  const { typ, make, model } = details;
  const ftyp = details.ftyp ?? PETROL;
  const reg = regOf(details) || undefined;
  if (isObject(details)) {
    const hwtyp = isWireless ? HW_TYPE.TARVO_WIRELESS : HW_TYPE.TARVO_WIRED;
    return { typ, ftyp, reg, mo: '', hwtyp };
  }
  return {
    typ,
    ftyp,
    reg,
    mk: make?.idx,
    vmk: make?.nm,
    md: model?.idx,
    mo: model?.nm,
    tcap: model?.tcap,
    mlg: model?.mlg,
  };
}

/** What the servers have to hear of a changed vehicle. An object has neither make nor model. */
export function changesOf(details: Details, vehicle: Pick<Vehicle, 'idx' | 'reg' | 'ftyp'>) {
  const { typ, ftyp } = details;
  const { make, model } = isObject(details) ? {} : details;
  const reg = regOf(details);
  return {
    idx: vehicle.idx,
    typ,
    mk: make?.idx ?? null,
    vmk: make?.nm ?? null,
    md: model?.idx ?? null,
    mo: model?.nm ?? null,
    ...(reg !== (vehicle.reg ?? '') && { reg }),
    ...(ftyp !== vehicle.ftyp && { ftyp }),
  };
}
