import type { LinkRecord, RouteParams } from '../base/bus';
import { CL } from '../base/services';
import { isRecord } from '../base/shapes';
import { openAddress } from '../platform';
import { openLinkedPage } from '../shop';
import { Realm } from '../store';
import { BILL_TYPE_IDS, DOCUMENT_TYPE_IDS } from '../store/constants';
import { isOpenToLinks, openPage } from '../ui/navigation';

/** The parameters come as a record or as its text; anything else stands for none. */
export function paramsOf(props: unknown): RouteParams | undefined {
  if (typeof props !== 'string') return isRecord(props) ? props : undefined;
  try {
    return paramsOf(JSON.parse(props));
  } catch (error) {
    console.warn('The parameters of a link cannot be read', error);
    return undefined;
  }
}

function openDocument({ type, idx }: { type?: unknown; idx?: unknown } = {}): void {
  const isOneOf = (ids: Iterable<number>) => [...ids].includes(type as number);
  const isDocument = isOneOf(DOCUMENT_TYPE_IDS);
  if (!isDocument && !isOneOf(BILL_TYPE_IDS)) {
    console.warn('Incorrect Document Type from Notification');
    return;
  }
  const table = isDocument ? 'Documents' : 'Bills';
  const row = Realm.objectForPrimaryKey(table, Number(idx));
  if (row) openPage('ViewDocument', { idx: row.idx, document: isDocument });
}

function openLinked({ path = '', props }: LinkRecord): void {
  const params = paramsOf(props);
  if (isOpenToLinks(path, params)) openPage(path, params);
  else console.warn(`A link cannot open ${path} with what it brings`);
}

/** Where each type of link leads. */
const WAYS: Readonly<Record<number, (link: LinkRecord) => void>> = {
  2: openLinked,
  3: ({ path }) => path && openAddress(path),
  4: openLinkedPage,
  5: ({ props }) => openDocument(paramsOf(props)),
};

/** Goes where a banner, a popup or a notification leads. */
export function followLink(link: LinkRecord): void {
  if (link.analyticId) CL.logCustom(link.analyticId);
  WAYS[Number(link.type)]?.(link);
}
