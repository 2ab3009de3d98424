import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import type { FormFile } from '../../net';
import { Realm, type Row } from '../../store';
import { PLACEHOLDER_VEH } from '../../store/constants';
import type { Answer } from '../../users';
import { savePhoto } from './api';

type Pictured = Pick<Row<'Bikes'>, 'idx' | 'typ' | 'img'>;

const keyOf = (vid: number) => `CACHED_VEH_${vid}`;

/** Where the server keeps a photo. It tells so together with the vehicles, but after them. */
function addressOf(img: string | null): string | undefined {
  const prefix = Realm.getValueFromKeyValue<string>('VEHICLE_PREFIX');
  return img && prefix ? `${prefix}/${img}` : undefined;
}

/** Notes where the vehicle's photo is. The time in it makes whoever shows the photo fetch it anew. */
export function notePhoto({ idx, img }: Pictured): void {
  const address = addressOf(img);
  if (address) Realm.setKeyValue(keyOf(idx), `${address}?v=${Date.now()}`);
}

/** The address of the vehicle's photo, or of the picture that stands in for it. */
export function photoOf({ idx, typ, img }: Pictured): string | undefined {
  const photo = img ? Realm.getValueFromKeyValue<string>(keyOf(idx)) : null;
  return photo ?? addressOf(img) ?? PLACEHOLDER_VEH[typ];
}

/** Puts another photo in place of the vehicle's, or none. */
export async function changePhoto(vid: number, file?: FormFile): Promise<Answer> {
  const answer = await savePhoto(vid, file);
  const vehicle = answer.ok ? Realm.objectForPrimaryKey('Bikes', vid) : undefined;
  if (!answer.ok || !vehicle) return answer;
  Realm.write(() => {
    vehicle.img = answer.data?.image ?? null;
    notePhoto(vehicle);
  });
  EE.emitEvent(EVENT_TYPES.UPDATE_MWC, { noAPI: true, idx: vid });
  return answer;
}
