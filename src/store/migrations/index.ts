import type { Step } from '../engine';
import type { Schema } from '../engine/schema';
import { schema, type TableName } from '../tables';
import { Events, LastSeenOfDevice, numbersWithoutCode, sharesOfOneRide } from './oldTables';
import * as steps from './steps';

/** The present version. Whoever changes a table raises the revision, by which older builds know. */
export const schemas = { version: 69, revision: 3, schema };

interface Change {
  /** Tables that have had their present form since this version. */
  present?: readonly TableName[];
  /** Tables in the form that they had for some versions. */
  old?: Schema;
  dropped?: string;
  migrate?: Step['migrate'];
}

/** What the versions changed; those that are not here changed nothing. */
const changes: Record<number, Change> = {
  1: {
    present: ['Rides', 'Bikes', 'Notification', 'Device', 'Stats', 'NSopt', 'NS', 'Insurance'],
    old: { Events, ...numbersWithoutCode },
    migrate: steps.computeSpeeds,
  },
  2: { present: ['KeyValue'], migrate: steps.moveToVehicle },
  3: { migrate: steps.fitDevice },
  7: { old: sharesOfOneRide, migrate: steps.showAllRides },
  9: { old: { LastSeen: LastSeenOfDevice }, migrate: steps.moveLastSeen },
  10: { present: ['FuelLogs', 'User', 'EmergencyContact'], migrate: steps.addCountry },
  14: { present: ['UserSettings', 'LocalRides'] },
  18: { present: ['Mileages'] },
  20: { present: ['DevSubscriptions', 'LastSeen'], migrate: steps.markCalibrated },
  21: { present: ['DailyRides'] },
  22: { present: ['OfflineData'] },
  25: { present: ['RideShare', 'SharedWithMe'], migrate: steps.listSharedRides },
  29: { dropped: 'Events' },
  31: { present: ['TlLocationShare'] },
  33: { present: ['DealerCustConversations', 'DealerCustMsgs', 'ChatAttachments'] },
  38: { present: ['Triggers'], migrate: steps.shortenPictures },
  39: { present: ['CityFuelPrices'] },
  43: { present: ['DevWarranties'] },
  48: { present: ['PairedDevices'] },
  53: { present: ['SharedWithUsers'] },
  54: { present: ['LastPing'] },
  56: { present: ['Documents', 'Bills'] },
  57: { present: ['UserIssues'] },
  61: { present: ['AccidentInsurance'] },
  62: { present: ['RideStats', 'DrivingEvents'] },
  69: { present: ['VehicleNotifs'] },
};

function tablesAfter(before: Schema, { present = [], old, dropped }: Change): Schema {
  const tables = { ...before, ...old };
  for (const name of present) tables[name] = schema[name];
  return Object.fromEntries(Object.entries(tables).filter(([name]) => name !== dropped));
}

function allVersions(): Step[] {
  const versions: Step[] = [];
  let tables: Schema = {};
  for (let version = 1; version <= schemas.version; version++) {
    const change = changes[version];
    if (change) tables = tablesAfter(tables, change);
    versions.push({ version, schema: tables, migrate: change?.migrate });
  }
  return versions;
}

/** Every version of the main database, the oldest first. */
export const configurations: readonly Step[] = allVersions();

/** The versions that an older file has to go through; between them nothing changed. */
export const upgrades = configurations.filter(({ version }) => changes[version]);
