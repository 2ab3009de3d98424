import type { PhoneLocation } from '../../base/bus';
import type { Position } from '../../base/geo';
import { CL } from '../../base/services';
import { platform } from '../../host';
import { androidAskLocPermission, checkLocationStatus } from '../../platform';
import { unwatchPhone, watchPhone } from '../../platform/phonePositions';
import { getLabel, Realm } from '../../store';
import { getMarkerConfig, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { CAMERA, type MapOperations, userCircle } from '../map';

const KEY = 'usr';
const IS_SHOWN = REALM_KEY_VALUE_KEYS.SHOW_USER_LOC_ON_MAP;
const GLIDE = 1000;

/** The phone's own position on the map, as long as the user wants to see it. */
export class Phone {
  place?: Position;
  /** Also before the phone has found out where it is. */
  isOn = false;
  mayTell = false;

  private asking?: Promise<boolean>;

  constructor(private readonly map: MapOperations) {}

  /** Goes on where the user has left it. */
  async resume(): Promise<void> {
    this.mayTell = !platform.isAndroid || (await checkLocationStatus());
    if (this.mayTell && Realm.getValueFromKeyValue(IS_SHOWN)) this.start();
  }

  /** False when the user does not allow it. A second tap waits for the answer to the first. */
  show(): Promise<boolean> {
    this.asking ??= this.ask().finally(() => {
      this.asking = undefined;
    });
    return this.asking;
  }

  private async ask(): Promise<boolean> {
    CL.logCustom(CL.analyticsEvents.button_click.dashboard_enable_loc);
    const asks = platform.isAndroid && !(await checkLocationStatus());
    if (asks && !(await androidAskLocPermission())) return false;
    this.mayTell = true;
    Realm.setKeyValue(IS_SHOWN, true);
    this.start();
    return true;
  }

  private start(): void {
    this.isOn = true;
    watchPhone('live map');
  }

  hide(): void {
    CL.logCustom(CL.analyticsEvents.button_click.dashboard_disable_loc);
    Realm.setKeyValue(IS_SHOWN, false);
    unwatchPhone('live map');
    this.isOn = false;
    this.place = undefined;
    this.map.clearMWC(KEY);
  }

  /** Takes a position; a number is about the phone's location service, and no position. */
  onLocation(location: PhoneLocation): void {
    if (typeof location === 'number' || !this.isOn) return;
    const { lat, lng, hepe = 0 } = location;
    const position = { latitude: lat, longitude: lng };
    if (this.place) this.map.moveMWC(KEY, position, 0, hepe, CAMERA.STAYS, GLIDE);
    else {
      const mcfg = { ...getMarkerConfig().usr, key: KEY, title: getLabel('YOU_ARE_HERE') };
      this.map.createMWC(KEY, { mcfg, ccfg: userCircle() }, position, 0, hepe, CAMERA.STAYS);
    }
    this.place = { lat, lng };
  }
}
