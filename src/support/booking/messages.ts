import { isRecord, number, record, type Shape, text } from '../../base/shapes';
import type { PageAddress, PickedAddress } from '../address/rules';

/** What the site sets the head of the page to, by codes. */
export interface Header {
  left?: { code: number };
  title?: { code: number; text?: string };
  right?: { code: number; dealerName?: string };
}

const coded = record({ code: number }, { text, dealerName: text });

export const header: Shape<Header> = record({}, { left: coded, title: coded, right: coded });

export const isAddress = isRecord as Shape<PageAddress>;

/** An address that the user has picked, as the site takes it. */
export function answerFor(
  { address, pinCode, directions, coordinates, ...picked }: PickedAddress,
  isEdited = false,
  hasPlace = false,
) {
  const action = hasPlace ? 'getCoordinates' : isEdited ? 'editAddress' : 'saveAddress';
  const data = {
    ...picked,
    line: address,
    pincode: pinCode,
    landmark: directions,
    location: coordinates,
  };
  return { action, data };
}
