import { getLabel, type Row, type Rows } from '../../store';
import { BILL_TYPES, documentKinds, VEHICLE_BILL_NAMES } from '../../store/constants';
import { billAddress } from '../records/pictures';
import { defaultName, documentName, pageIcon } from '../records/record';
import type { ShelfCard } from './Shelf';

type Document = Row<'Documents'>;

/** A stored document, or the place of one that is still missing. */
export function documentCard(type: number, document?: Document): ShelfCard {
  if (!document) return { type, title: defaultName(type) };
  const { idx, thumbnails, files } = document;
  const img = thumbnails[0] || undefined;
  return { type, idx, title: documentName(document), img, icon: pageIcon(files[0]) };
}

/** The kinds whose cards always have their place, also while there is nothing on them. */
const placesOn = (shelf: 'personal' | 'vehicle') =>
  documentKinds.filter((kind) => kind.shelf === shelf).map(({ code }) => code);

/** The driving licence and one other document always have their place; all others follow. */
export function personalCards(documents: Rows<'Documents'>): ShelfCard[] {
  const own = [...documents].filter(({ vid }) => !vid);
  const first = placesOn('personal').map((type) => ({
    type,
    document: own.find((document) => document.type === type),
  }));
  const others = own.filter((document) => !first.some((slot) => slot.document === document));
  return [
    ...first.map(({ type, document }) => documentCard(type, document)),
    ...others.map((document) => documentCard(document.type, document)),
  ];
}

/** The standard documents of a vehicle; of several of a kind, the last one counts. */
export const vehicleCards = (documents: Rows<'Documents'>, vid: number): ShelfCard[] =>
  placesOn('vehicle').map((type) =>
    documentCard(
      type,
      [...documents].findLast((document) => document.vid === vid && document.type === type),
    ),
  );

/** A card for each kind of bill, with the first page of the first one. */
export const billCards = (bills: Rows<'Bills'>, vid: number): ShelfCard[] =>
  Object.values(BILL_TYPES).map((type) => {
    const own = [...bills].filter((bill) => bill.vid === vid && bill.type === type);
    const [page] = own[0]?.files ?? [];
    const address = page && billAddress(page);
    return {
      type,
      title: getLabel(VEHICLE_BILL_NAMES[type]),
      // With the time in it, the picture is fetched anew.
      img: address && `${address}?${Date.now()}`,
      icon: own.length ? 'gallery' : undefined,
      count: own.length,
    };
  });
