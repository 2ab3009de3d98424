/*
 * Checks the rules of `path.ts` against twelve kinds of vehicle and tracker. One helper walks
 * through a whole installation and writes it down as a line of text, which a table compares with
 * the expected way. The other tests look at single decisions: where an interrupted installation
 * goes on, which number a page has in the header, and where a tap on a step leads. The vehicles
 * are looked up by name, so a name in a test has to match its key in the shared table.
 */
import { expect, it } from 'vitest';
import { FUEL_TYPES, HARNESS_TYPE, HW_TYPE, vehConventions } from '../../store/constants';
import { type Fitting, stepsOf } from '../../store/trackers';
import { jumpTo, numberOf, pageAt, type RecordingPage, wayFrom } from './path';

const { bike, car } = vehConventions;
const VEHICLES: Readonly<Record<string, Fitting>> = {
  'bike, two wires': { typ: bike, wiredConf: 2 },
  'bike, unknown harness': { typ: bike },
  'bike, three wires': { typ: bike, wiredConf: HARNESS_TYPE.THREE_WIRED },
  'bike, four wires': { typ: bike, wiredConf: HARNESS_TYPE.FOUR_WIRED },
  'bike, five wires': { typ: bike, wiredConf: 5 },
  'electric bike': { typ: bike, ftyp: FUEL_TYPES.ELECTRIC },
  'electric car, three wires': { typ: car, ftyp: FUEL_TYPES.ELECTRIC, wiredConf: 3 },
  'car, two wires': { typ: car, wiredConf: 2 },
  'car, three wires': { typ: car, wiredConf: HARNESS_TYPE.THREE_WIRED },
  'car, plug': { typ: car, wiredConf: HARNESS_TYPE.OBD },
  'bike, wireless': { typ: bike, hwtyp: HW_TYPE.TARVO_WIRELESS },
  'car, SIM tracker': { typ: car, hwtyp: HW_TYPE.TARVO_NIMBO, wiredConf: 4 },
};

/** Every page that follows, each with the stage that it records, and why a calibration is skipped. */
function wholeWay(fitting: Fitting): string {
  // The walk starts at step 2, when the SIM card is already active. That is why a stage is present
  // at each turn: `wayFrom` leaves it out only for wires that are connected at an earlier step.
  const way: string[] = [];
  let step = 2;
  let page = pageAt(step, fitting) as string;
  while (page !== 'end' && page !== 'DeviceInstalled') {
    // The photo comes after the mounting.
    const recording = (page === 'MountDevice' ? 'UploadDevImage' : page) as RecordingPage;
    const { stage, calibSkipTyp, next } = wayFrom(recording, step, fitting);
    // A skipped calibration is added after a slash: 'BluetoothConnection 5/2' means stage 5 with
    // skip type 2.
    way.push(`${page} ${stage}${calibSkipTyp ? `/${calibSkipTyp}` : ''}`);
    // The stored step is the one after the recorded stage. With two wires the link records 4, so
    // the engine is calibrated at step 5; with three it records 5 at once, and the angle follows
    // at step 6.
    step = stage! + 1;
    page = next;
  }
  return [...way, page].join(' > ');
}

/**
 * Ends without a stage, as what the link records depends on the vehicle; each row adds its own.
 */
const FITTED = 'ConnectWires 2 > MountDevice 3 > BluetoothConnection';
/**
 * With four wires or more the photo records 4 instead of 3, and no link by Bluetooth follows.
 */
const FOUR_WIRES = 'ConnectWires 2 > MountDevice 4 > DeviceInstalled';

// The electric car with three wires would meet both reasons for a skip. It expects 1, not 2,
// because the fuel is checked before the harness.
it.each([
  ['bike, two wires', `${FITTED} 4 > EngineCalib 5 > AngleCalib 6 > DeviceInstalled`],
  ['bike, unknown harness', `${FITTED} 4 > EngineCalib 5 > AngleCalib 6 > DeviceInstalled`],
  ['bike, three wires', `${FITTED} 5/2 > AngleCalib 6 > DeviceInstalled`],
  ['bike, four wires', FOUR_WIRES],
  ['bike, five wires', FOUR_WIRES],
  ['electric bike', `${FITTED} 5/1 > AngleCalib 6 > DeviceInstalled`],
  ['electric car, three wires', `${FITTED} 5/1 > DeviceInstalled`],
  ['car, two wires', `${FITTED} 4 > EngineCalib 5 > DeviceInstalled`],
  ['car, three wires', `${FITTED} 5/2 > DeviceInstalled`],
  ['car, plug', 'ObdInstallation 2 > end'],
  ['bike, wireless', 'WirelessInst 2 > end'],
  ['car, SIM tracker', 'NimboInstallation 2 > end'],
])('leads through the installation: %s', (name, way) => {
  expect(wholeWay(VEHICLES[name]!)).toBe(way);
});

it('goes on after a break where the installation was left', () => {
  const wired = VEHICLES['bike, two wires']!;
  // From step 4 on, and also when the step is null, the answer is the link to the tracker,
  // whichever calibration is still open.
  expect([0, 1, 2, 3, 4, 5, 6, null].map((step) => pageAt(step, wired))).toEqual([
    undefined,
    'SimActivation',
    'ConnectWires',
    'MountDevice',
    ...Array(4).fill('BluetoothConnection'),
  ]);
  for (const fitting of Object.values(VEHICLES)) expect(pageAt(1, fitting)).toBe('SimActivation');

  // The link is made anew first; then comes what was still to be done.
  const after = (name: string, step: number) =>
    wayFrom('BluetoothConnection', step, VEHICLES[name]!).next;
  // Step 5 isn't beyond the calibration of the engine, so that comes next. Step 6 is, so the way
  // goes on behind it: to the angle for a bike, to the end for a car.
  expect(after('bike, two wires', 5)).toBe('EngineCalib');
  expect(after('bike, two wires', 6)).toBe('AngleCalib');
  expect(after('car, two wires', 6)).toBe('DeviceInstalled');
  // Wires that are connected before the SIM card works don't hide that it is still to be paid for.
  expect(wayFrom('ConnectWires', 1, wired)).toEqual({ stage: undefined, next: 'MountDevice' });
});

it('counts the photo as a part of the mounting, unless it is the last thing to do', () => {
  const pages = ['MountDevice', 'UploadImage', 'BluetoothConnection', 'DeviceInstalled'] as const;
  const numbers = (name: string) => pages.map((page) => numberOf(page, VEHICLES[name]!));
  // With two wires the photo has no place of its own and takes that of the mounting, 2. The final
  // page counts one more than the five steps, which gives 6.
  expect(numbers('bike, two wires')).toEqual([2, 2, 3, 6]);
  // The link isn't among the steps of this harness, so just the first two numbers are compared.
  expect(numbers('bike, four wires').slice(0, 2)).toEqual([2, 3]);
});

it('jumps back to what is done and on to what is due, never further', () => {
  const bikeWires = VEHICLES['bike, two wires']!;
  // A stored step of 4 makes number 3 the one that is due, since the header doesn't count the
  // activation of the SIM card. Numbers 1 and 2 are marked as jumped, 3 is not, and from 4 on
  // there is no target.
  expect([1, 2, 3, 4, 5, 6].map((number) => jumpTo(number, 4, bikeWires))).toEqual([
    { page: 'ConnectWires', jumped: true },
    { page: 'MountDevice', jumped: true },
    { page: 'BluetoothConnection' },
    undefined,
    undefined,
    undefined,
  ]);
  expect(jumpTo(3, 4, VEHICLES['bike, four wires']!)).toEqual({ page: 'UploadImage' });
  expect(jumpTo(1, 0, bikeWires)).toBeUndefined();
  const counts = ['bike, two wires', 'car, two wires', 'car, three wires', 'bike, five wires'];
  expect(counts.map((name) => stepsOf(VEHICLES[name]!).length)).toEqual([5, 4, 4, 3]);
});
