import { getLabel } from '../../store';
import { TARVO_PRODUCT_TYPES_LABELS } from '../../store/constants';
import { hasPlug, trackerOf } from '../../store/trackers';
import { counted } from '../../texts/counted';
import type { Product as Picture } from '../../ui/pictures';
import type { Devices } from '../../vehicles';

/** A tracker as the label on its box names it. */
export interface BoxCode {
  imei: string;
  uuid: string;
}

const IMEI_LENGTH = 15;
const UID_LENGTH = 24;
const KINDS: readonly string[] = ['QR_CODE', 'CODE_128'];

/** Other codes on a box are for the trade. */
export const isBoxCode = (kind: string): boolean => KINDS.includes(kind);

/** Which of the two codes has the wrong length, if either. */
export function wrongCode({ imei, uuid }: BoxCode): 'imei' | 'uuid' | undefined {
  if (imei.length !== IMEI_LENGTH) return 'imei';
  return uuid.length === UID_LENGTH ? undefined : 'uuid';
}

/** Reads "IMEI UID"; whatever follows after another blank is passed over. */
export function readBoxCode(text: string): BoxCode | undefined {
  const [imei = '', uuid = ''] = text.split(' ');
  return wrongCode({ imei, uuid }) ? undefined : { imei, uuid: uuid.toLowerCase() };
}

/** After so long out of sight, in ms, a code counts as shown again. */
const OUT_OF_SIGHT = 1500;

/** A camera reports a code for as long as it sees it; true only for the first time. */
export function createSight(): (text: string, now?: number) => boolean {
  let last: string | undefined;
  let seen = 0;
  return (text, now = Date.now()) => {
    const isNew = text !== last || now - seen > OUT_OF_SIGHT;
    last = text;
    seen = now;
    return isNew;
  };
}

export type Product = Extract<Awaited<ReturnType<Devices['getProductDets']>>, { ok: true }>['data'];

function modelName(product: Product): string {
  const { way, name } = trackerOf(product);
  if (way !== 'wires') return name;
  // The wired one comes as several products.
  const { wiredConf, prodType } = product;
  if (hasPlug(wiredConf)) return 'Tarvo OBD';
  return `Tarvo ${(prodType && TARVO_PRODUCT_TYPES_LABELS[prodType]) || 'Demo'}`;
}

/** What the box says that it holds: "Tarvo Brask 4G". A model may be called by its variant. */
export function productName(product: Product): string {
  const name = modelName(product);
  const { variant } = product;
  return !variant || name.endsWith(variant) ? name : `${name} ${variant}`;
}

export const planLength = ({ subs_months: months }: Product): string =>
  months ? counted(months, 'month') : getLabel('DEMO_PLAN');

export function pictureOf(product: Product): Picture {
  const { picture } = trackerOf(product);
  if (picture === 'sim' && product.variant === '4G') return 'sim4g';
  return hasPlug(product.wiredConf) ? 'obd' : picture;
}
