import type { VehiclePing } from '../../base/bus';
import type { Position } from '../../base/geo';
import { Realm, type Row } from '../../store';
import { getMarkerConfig, type MarkerName } from '../../store/constants';
import { getMarkerAsset, getSelectedVehIcStyle, photoPinOf, stateNow } from '../../vehicles';
import type { Sighting } from '../data/TrackedVehicle';
import { CAMERA, type Camera, type MapOperations, type MarkerOptions } from '../map';
import { nameOf, type SharedVehicle } from '../mapVehicle';
import { glideTime, headingOf, type Shown } from './markerMoves';

const pictures = getMarkerConfig();

/** From this speed on a marker without wheels points ahead. */
const POINTS_ABOVE_KMH = 5;

/** What decides about the look of a vehicle's marker, apart from its owner's choice. */
const stateOf = (ping: VehiclePing) => {
  const { ignition, motion, mainPower, spd } = stateNow(ping.vid, ping);
  return `${ignition} ${motion} ${mainPower} ${(spd ?? 0) > POINTS_ABOVE_KMH}`;
};

/** More is told of a vehicle than where it is; meanwhile its marker glides on. */
const isThere = (marker: Shown, { ts, lat, lng }: Sighting) =>
  ts === marker.ts && lat === marker.lat && lng === marker.lng;

interface VehicleMarker extends Shown {
  state: string;
  /** A photo stands upright, whatever the vehicle does. */
  turns: boolean;
}

/** The marker of one of the user's vehicles: its drawing, or its photo on a pin. */
function ownOptions(vehicle: Row<'Bikes'>, ping: VehiclePing): MarkerOptions {
  const key = String(vehicle.idx);
  const title = vehicle.mo || vehicle.reg || undefined;
  const svgIc = getSelectedVehIcStyle(vehicle, null, null, ping);
  if (svgIc) return { svgIc, mcfg: { ...pictures.bikeIcon, key, title } };
  const photo = { ...photoPinOf(vehicle), isVehPng: true, flat: false, y: 1 };
  return { mcfg: { ...pictures.bikeIcon, ...photo, key, title } };
}

/** The vehicles on the map: the user's own, and those that others share with the user. */
export class VehicleMarkers {
  /** Another page lies over the map: a glide would be drawn frame by frame for nobody. */
  areCovered = false;
  private readonly shown = new Map<number, VehicleMarker>();

  constructor(private readonly map: MapOperations) {}

  get places(): Position[] {
    return [...this.shown.values()];
  }

  get vehicles(): number[] {
    return [...this.shown.keys()];
  }

  placeOf(vid: number): Position | undefined {
    return this.shown.get(vid);
  }

  /** Shows where one of the user's vehicles is, and how it is doing. */
  plotOwn(ping: Sighting, camera: Camera): void {
    const { vid } = ping;
    const before = this.shown.get(vid);
    const state = stateOf(ping);
    if (before?.state === state) {
      if (!isThere(before, ping)) this.move(before, ping, camera);
      return;
    }
    const vehicle = Realm.objectForPrimaryKey('Bikes', vid);
    if (!vehicle) return;
    const options = ownOptions(vehicle, ping);
    const look = { state, turns: options.svgIc !== undefined };
    if (before) {
      this.map.changeMWC(String(vid), options);
      this.move(Object.assign(before, look), ping, camera);
    } else this.create(ping, look, options);
  }

  /** Shows a vehicle of somebody else, of whose looks only the type is known. */
  plotShared(ping: Sighting, share: SharedVehicle, camera: Camera): void {
    const before = this.shown.get(ping.vid);
    if (before) {
      if (!isThere(before, ping)) this.move(before, ping, camera);
      return;
    }
    const picture = pictures[getMarkerAsset(true, share.vtyp, ping) as MarkerName];
    const mcfg = { ...picture, key: String(ping.vid), title: nameOf(share) };
    this.create(ping, { state: 'shared', turns: true }, { mcfg });
  }

  /** The vehicle has another look from its next position on. */
  refresh(vid: number): void {
    const marker = this.shown.get(vid);
    if (marker) marker.state = '';
  }

  remove(vid: number): void {
    this.shown.delete(vid);
    this.map.clearMWC(String(vid));
  }

  private create(
    { vid, ts, lat, lng, brg }: Sighting,
    look: Pick<VehicleMarker, 'state' | 'turns'>,
    options: MarkerOptions,
  ): void {
    const bearing = brg ?? 0;
    this.shown.set(vid, { ...look, lat, lng, ts, bearing });
    const place = { latitude: lat, longitude: lng };
    this.map.createMWC(String(vid), options, place, look.turns ? bearing : 0, 0, CAMERA.STAYS);
  }

  private move(marker: VehicleMarker, ping: Sighting, camera: Camera): void {
    const { vid, ts, lat, lng } = ping;
    const bearing = headingOf(marker, ping);
    const duration = this.areCovered ? 0 : glideTime(marker, ping);
    Object.assign(marker, { lat, lng, ts, bearing });
    const place = { latitude: lat, longitude: lng };
    this.map.moveMWC(String(vid), place, marker.turns ? bearing : 0, 0, camera, duration);
  }
}
