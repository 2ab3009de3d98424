/** Makes and models that can be chosen for each type of vehicle; tank in litres, mileage in km per litre. */
interface Model {
  idx: number;
  nm: string;
  tcap?: number;
  mlg?: number;
}
interface Make {
  idx: number;
  nm: string;
  models: Readonly<Record<number, readonly Model[]>>;
}

const MOTORCYCLE = 1;
const CAR = 2;
const RICKSHAW = 3;
const HEAVY = 4;
const CYCLE = 7;

export const MAKES: readonly Make[] = [
  {
    idx: 11,
    nm: 'Aravalli',
    models: {
      [MOTORCYCLE]: [
        { idx: 111, nm: 'Banas 125', tcap: 10, mlg: 55 },
        { idx: 112, nm: 'Sawai 350', tcap: 13, mlg: 36 },
        { idx: 113, nm: 'Luni 200', tcap: 12, mlg: 42 },
      ],
      [HEAVY]: [{ idx: 114, nm: 'Bhim 1616', tcap: 220, mlg: 5 }],
    },
  },
  {
    idx: 12,
    nm: 'Marudhar',
    models: {
      [CAR]: [
        { idx: 121, nm: 'Kesar LX', tcap: 45, mlg: 17 },
        { idx: 122, nm: 'Thar Prime', tcap: 57, mlg: 14 },
      ],
      [HEAVY]: [{ idx: 123, nm: 'Carry 709', tcap: 90, mlg: 9 }],
    },
  },
  {
    idx: 13,
    nm: 'Gangaur',
    models: {
      [MOTORCYCLE]: [
        { idx: 131, nm: 'Titli E' },
        { idx: 132, nm: 'Titli 110', tcap: 5, mlg: 48 },
      ],
      [RICKSHAW]: [{ idx: 133, nm: 'Tripti 3W', tcap: 8, mlg: 30 }],
    },
  },
  { idx: 14, nm: 'Chandpole', models: { [CYCLE]: [{ idx: 141, nm: 'Nahargarh 21' }] } },
];

/** Trackers in their boxes, by the IMEI on the label; `uid` is the longer code beside it. */
interface Boxed {
  imei: string;
  uid: string;
  hwtyp: number;
  prodType: number;
  wiredConf?: number;
  variant?: string;
  subs_months: number;
  /** Its SIM card is paid for by the month. */
  hasSimPlan?: true;
}

const boxed = (number: number, more: Omit<Boxed, 'imei' | 'uid' | 'subs_months'>): Boxed => ({
  imei: `35900000000${number}`,
  uid: `tarvo0000000000000${number}ab`,
  subs_months: 12,
  ...more,
});

export const BOXED: readonly Boxed[] = [
  boxed(5001, { hwtyp: 1, prodType: 1, wiredConf: 1, variant: 'OBD' }),
  boxed(5002, { hwtyp: 1, prodType: 1, wiredConf: 2, variant: 'Two-wire' }),
  boxed(5003, { hwtyp: 1, prodType: 1, wiredConf: 3, variant: 'Three-wire' }),
  boxed(5004, { hwtyp: 1, prodType: 1, wiredConf: 4, variant: 'Four-wire' }),
  boxed(5005, { hwtyp: 2, prodType: 5 }),
  boxed(5006, { hwtyp: 3, prodType: 5, variant: '4G', hasSimPlan: true }),
];
