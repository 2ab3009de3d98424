/*
 * Makes households for accounts beside the main demonstration: vehicles and, where a case needs
 * them, their trackers, contacts, plan and warranty. `motorcycle` gives a plain vehicle, `wired`
 * fits a tracker to it, and the exported builders change the details that their case is about.
 * Dates come from the calendar passed in, so they move with it. The builders use different vehicle
 * ids, which also keeps apart the tracker ids derived from them.
 */
import type { Calendar } from './calendar';
import type { Household, Vehicle } from './records';

/**
 * `more` is spread last, so what it names wins over the defaults, and a nested object in it
 * replaces the former one whole.
 */
const motorcycle = (idx: number, uid: number, more: Partial<Vehicle> = {}): Vehicle => ({
  idx,
  uid,
  typ: 1,
  prod: 2,
  ftyp: 1,
  mk: 11,
  vmk: 'Aravalli',
  md: 111,
  mo: 'Banas 125',
  reg: `RJ14AB${idx}`,
  ctrName: 'India',
  tcap: 10,
  mlg: 55,
  did: null,
  ...more,
});

/**
 * The tracker's ids follow from the vehicle's: 2204 gives tracker 3204, IMEI 350000000003204 and a
 * MAC that ends in 3204. The MAC has its twelve digits as long as the tracker's id has four.
 */
const wired = (idx: number, uid: number, at: Calendar, more: Partial<Vehicle> = {}): Vehicle =>
  motorcycle(idx, uid, {
    prod: 1,
    hwtyp: 1,
    fs: 1,
    did: idx + 1000,
    dev: {
      idx: idx + 1000,
      vid: idx,
      imei: 350000000000000 + idx + 1000,
      mac: `02A1B2C3${idx + 1000}`,
      cyp: `5f3a9d10c7e2${idx + 1000}`,
      hwtyp: 1,
      wiredConf: 3,
      soc: 3,
      pid: 1,
      fwv: 72,
      ofwv: 72,
      clbd: true,
      unmap: true,
      rls: 0,
      rlc: 0,
      dm: at(-3, 12),
      ns: [],
    },
    ...more,
  });

const car: Partial<Vehicle> = {
  typ: 2,
  ftyp: 2,
  mk: 12,
  vmk: 'Marudhar',
  md: 121,
  mo: 'Kesar LX',
  tcap: 45,
  mlg: 17,
};

/** One vehicle each, for the branches that follow a sign-in. */
export const vehicles = {
  withoutTracker: (_at: Calendar, uid: number): Partial<Household> => ({
    bikes: [motorcycle(2201, uid)],
  }),
  withoutContacts: (at: Calendar, uid: number): Partial<Household> => ({
    userSett: [],
    bikes: [wired(2202, uid, at)],
  }),
  halfInstalled: (at: Calendar, uid: number): Partial<Household> => {
    const vehicle = wired(2203, uid, at, { instStages: [{ stage: 2 }, { stage: 3 }] });
    // Copies the tracker to change one field; a `dev` handed over in `more` would have replaced
    // all the others.
    return { bikes: [{ ...vehicle, dev: { ...vehicle.dev!, clbd: false } }] };
  },
};

/** Two trackers that speak different languages: a new one that can do everything, and an old one. */
export const oldAndNew = (at: Calendar, uid: number): Partial<Household> => {
  const newer = wired(2204, uid, at, { rly: true, reg: 'RJ14VS2204' });
  const older = wired(2205, uid, at, { ...car, rly: true, reg: 'RJ14CV2205' });
  // Spread after the tracker's own fields, so the `wiredConf` of 3 from `wired` becomes 4 on both.
  const relay = { wiredConf: 4, rls: 0, rlp: false } as const;
  return {
    bikes: [
      {
        ...newer,
        dev: { ...newer.dev!, ...relay, pid: 3, fwv: 101, ofwv: 101, clbd: false, rlc: 6 },
      },
      { ...older, dev: { ...older.dev!, ...relay, soc: 1, fwv: 58, ofwv: 58, rlc: 2 } },
    ],
    eCont: [2204, 2205].map((vid, i) => ({
      idx: 4021 + i,
      nm: 'Tara Shekhawat',
      cmob: '+915555510021',
      vid,
      ctrName: 'India',
    })),
  };
};

/** The car whose live location is shared with the demonstration's user. */
export const friend = (at: Calendar, uid: number): Partial<Household> => ({
  bikes: [wired(2101, uid, at, { ...car, reg: 'RJ14CM4410' })],
  eCont: [
    { idx: 4011, nm: 'Dev Joshi', cmob: '+915555510011', vid: 2101, ctrName: 'India' },
    { idx: 4012, nm: 'Aarav Sharma', cmob: '+915555500001', vid: 2101, ctrName: 'India' },
  ],
});

/** A tracker that has just been fitted, with its plan and its warranty. */
export const justFitted = (at: Calendar, uid: number): Partial<Household> => {
  const vehicle = wired(2207, uid, at);
  const did = vehicle.did!;
  // Common to the plan and the warranty: both begin three days back and end 362 days ahead, 365
  // days in all. The plan's amount is 12 months at 99, which makes 1188.
  const from = { uid, did, spd: 12, sst: at(-3, 12) };
  return {
    bikes: [vehicle],
    eCont: [{ idx: 4031, nm: 'Nandini Bhati', cmob: '+915555510031', vid: 2207, ctrName: 'India' }],
    glSubs: [
      {
        ...from,
        ...{ idx: 5004, vid: 2207, sed: at(362), promtTs: 0 },
        ...{ monthAmt: 99, subs_months: 12, months: 12, subsAmt: 1188 },
      },
    ],
    glWarranties: [{ idx: 5104, ...from, sed: at(362) }],
  };
};
