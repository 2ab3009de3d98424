import { NOTIF_TYPE_WL } from '../constants/notifications';
import { HW_TYPE, NIMBO_FS, WIRELESS_FS } from '../constants/trackers';
import type { WayName } from './ways';

/** What a model of tracker is, and what it can do. */
export interface Tracker {
  /** The same in every language. */
  name: string;
  /** Which picture shows it. */
  picture: 'wired' | 'wireless' | 'sim';
  /** How it is installed, unless its harness has a way of its own. */
  way?: WayName;

  /** Tells whether the engine runs: rides begin and end with that, and it can raise an alarm. */
  knowsIgnition?: boolean;
  /** Tells of hard braking and the like, from which the riding score is made. */
  tellsEvents?: boolean;
  /** What its user can be told of, as codes of `NOTIF_TYPE`; everything where nothing is said. */
  notifTypes?: readonly number[];
  /** Reports so seldom that the average speeds it tells say more than its way does. */
  tellsAverage?: boolean;
  /** Feels a fall of the vehicle that it is wired to. */
  feelsFalls?: boolean;
  /** Lives on the vehicle's battery, and tells when it is cut off from that. */
  tellsPowerCut?: boolean;
  /** Has a battery that its user charges, and a switch. */
  isCharged?: boolean;
  /** Also follows what is no vehicle, and what nobody rides on. */
  followsAnything?: boolean;
  /** Can be called, to hear what is said around it. */
  canBeCalled?: boolean;
  hasBluetooth?: boolean;
  /** Tells nothing before its own SIM card has been activated. */
  hasOwnSim?: boolean;
  /** That card is paid for apart from the use of the application. */
  sellsSim?: boolean;
  /** Can lock the engine with any harness; others need four wires for that. */
  locksEngine?: boolean;
  /** Sleeps while the vehicle rests, and hears an order for the engine lock later. */
  sleeps?: boolean;
  /** Takes its time with such an order, so that nothing follows from silence. */
  isSlow?: boolean;
}

/** Every model by its `hwtyp`. A new one needs its number in `constants/trackers`, and a row here. */
const TRACKERS: Readonly<Record<(typeof HW_TYPE)[keyof typeof HW_TYPE], Tracker>> = {
  [HW_TYPE.TARVO_WIRED]: {
    name: 'Brask',
    picture: 'wired',
    way: 'wires',
    knowsIgnition: true,
    tellsEvents: true,
    feelsFalls: true,
    tellsPowerCut: true,
    hasBluetooth: true,
  },
  [HW_TYPE.TARVO_WIRELESS]: {
    name: WIRELESS_FS,
    picture: 'wireless',
    way: 'wireless',
    notifTypes: Object.values(NOTIF_TYPE_WL),
    tellsAverage: true,
    isCharged: true,
    followsAnything: true,
    canBeCalled: true,
    hasOwnSim: true,
    sleeps: true,
  },
  [HW_TYPE.TARVO_NIMBO]: {
    name: NIMBO_FS,
    picture: 'sim',
    way: 'sim',
    knowsIgnition: true,
    tellsEvents: true,
    hasOwnSim: true,
    sellsSim: true,
    locksEngine: true,
    sleeps: true,
    isSlow: true,
  },
};

/** Somebody else's tracker, or a model that is newer than this version of the application. */
export const UNKNOWN: Tracker = {
  name: '',
  picture: 'wired',
  knowsIgnition: true,
  tellsEvents: true,
};

export const HW_TYPE_NAMES: Readonly<Record<number, string>> = Object.fromEntries(
  Object.entries(TRACKERS).map(([model, { name }]) => [model, name]),
);

type Model = number | null | undefined;
/** Whatever names its model: a vehicle, a tracker, or a product. */
interface Named {
  hwtyp?: Model;
}

/** The `hwtyp` by which servers know a tracker. A vehicle that names none has the wired one. */
export const modelOf = ({ hwtyp }: Named): number => hwtyp || HW_TYPE.TARVO_WIRED;

export const trackerOf = (named: Named): Tracker =>
  (TRACKERS as Readonly<Record<number, Tracker>>)[modelOf(named)] ?? UNKNOWN;
