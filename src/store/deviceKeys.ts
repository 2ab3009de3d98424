import { CL } from '../base/services';
import { decrypt, encrypt } from './cipher';
import type { Database } from './engine/types';
import type { MainSchema, Row, Rows } from './tables';

const MARK = 'encrypted:';
/** Comes next after all texts that begin with the mark. */
const AFTER_MARK = 'encrypted;';

/** The devices whose keys stand as the server sent them. */
export const withReadableKey = (database: Database<MainSchema>): Rows<'Device'> =>
  database.objects('Device').filtered('cyp < $0 OR cyp >= $1', MARK, AFTER_MARK);

/** Better no key than a readable one: the server sends it again. */
function protectedKey(key: string): string | null {
  try {
    return MARK + encrypt(key);
  } catch (error) {
    CL?.logException('A device key could not be encrypted', error);
    return null;
  }
}

export function protectDeviceKeys(devices: Rows<'Device'>): void {
  for (const device of devices) device.cyp = protectedKey(device.cyp!);
}

/** A device's secret key; null when there is none that can be read here. Never to be logged. */
export function deviceKey({ cyp }: Pick<Row<'Device'>, 'cyp'>): string | null {
  // Only the transaction that brought a key sees it unprotected.
  if (!cyp?.startsWith(MARK)) return cyp;
  try {
    return decrypt(cyp.slice(MARK.length));
  } catch {
    return null;
  }
}

/**
 * Whether a record brings a key that its device has already, as the server does again and again.
 * Encrypted anew, the key would count as a change.
 */
export function hasKnownKey(database: Database<MainSchema>, record: object): boolean {
  const { idx, cyp } = record as Partial<Row<'Device'>>;
  const device = idx === undefined ? undefined : database.objectForPrimaryKey('Device', idx);
  return !!device?.cyp && device.cyp !== cyp && deviceKey(device) === cyp;
}
