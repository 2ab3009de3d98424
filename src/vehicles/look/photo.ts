import { EVENT_TYPES } from '../../base/bus';
import { EE } from '../../base/services';
import type { Answer, FormFile } from '../../net';
import { Realm, type Rows } from '../../store';
import { PLACEHOLDER_VEH, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { savePhoto } from './api';
import { chosenColor, type MarkedVehicle, styleOf } from './look';

const { CACHED_VEH, VEHICLE_PREFIX } = REALM_KEY_VALUE_KEYS;

/** Where the server keeps a photo. It tells so together with the vehicles, but after them. */
function addressOf(img: string | null | undefined): string | undefined {
  const prefix = Realm.getValueFromKeyValue(VEHICLE_PREFIX);
  return img && prefix ? `${prefix}/${img}` : undefined;
}

/** Notes where the vehicle's photo is. The time in it makes whoever shows the photo fetch it anew. */
function notePhoto({ idx, img }: MarkedVehicle): void {
  const address = addressOf(img);
  if (address) Realm.setKeyValue(CACHED_VEH(idx), `${address}?v=${Date.now()}`);
}

/** A photo keeps its address until there is another, so that it is there without a connection, too. */
export function notePhotos(vehicles: Rows<'Bikes'>): void {
  const isNoted = ({ idx, img }: MarkedVehicle) =>
    Realm.getValueFromKeyValue(CACHED_VEH(idx))?.startsWith(`${addressOf(img)}?`);
  Realm.write(() => {
    for (const vehicle of vehicles) if (!isNoted(vehicle)) notePhoto(vehicle);
  });
}

/** What stands in for a photo that there isn't, or that does not come. */
const standInFor = ({ typ }: MarkedVehicle) => PLACEHOLDER_VEH[typ ?? 0];

/** The address of the vehicle's photo, or of the picture that stands in for it. */
export function photoOf({ idx, typ, img }: MarkedVehicle): string | undefined {
  const photo = img ? Realm.getValueFromKeyValue(CACHED_VEH(idx)) : null;
  return photo ?? addressOf(img) ?? standInFor({ idx, typ });
}

/** A vehicle that is shown by its photo, in a frame of its colour. */
export const photoPinOf = (vehicle: MarkedVehicle) => ({
  uri: photoOf(vehicle),
  standIn: standInFor(vehicle),
  iconColor: chosenColor(vehicle).primary,
});

/** On a new connection whoever shows a photo asks again for one that has not come. */
export function tellOfPhotos(vehicles: Rows<'Bikes'>): void {
  for (const vehicle of vehicles) {
    const isShown = vehicle.img && !styleOf(vehicle).comp;
    if (isShown) EE.emitEvent(EVENT_TYPES.UPDATE_MWC, { noAPI: true, idx: vehicle.idx });
  }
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
