import { setTimeout as sleep } from 'node:timers/promises';
import { logIn, type Stories } from './hands';
import { turnOf } from './map';
import { Phone } from './Phone';

export const mapStories: Stories = {
  async 'what is on the live map turns with it, and says what it is'(device) {
    const camera = { heading: 0 };
    const RNMapsAirModule = { getCamera: async () => camera };
    const phone = new Phone({ ...device, modules: { RNMapsAirModule } });
    await logIn(phone, '5555500001', 'pinkcity');
    await phone.press(/^RJ14AS3501/);
    await phone.press('Open the live map');
    await phone.press('Show all vehicles');
    /** The user's own: their markers bear their numbers. */
    const vehicles = () =>
      phone.viewsOf('RNMapsMarker').filter(({ props }) => /^200\d$/.test(String(props.identifier)));
    const standStill = () =>
      phone.until('they stand still for the map', () => {
        const all = vehicles();
        return all.length === 3 && all.every(({ props }) => !props.tracksViewChanges) && all;
      });
    const turnMap = (heading: number) => {
      camera.heading = heading;
      phone.tell(phone.viewsOf('RNMapsMapView').at(-1)!, 'topRegionChange', { region: {} });
    };
    await standStill();
    // It may have turned with a vehicle that it followed. Nothing tells when that is undone.
    turnMap(0);
    await sleep(200);
    const still = await standStill();
    const turns = new Map(still.map((view) => [view.tag, turnOf(view)!]));
    const ordered = new Map(still.map((view) => [view.tag, phone.ordersTo(view).length]));

    turnMap(90);
    // They drive: one or the other may just go round a corner.
    const turned = await phone.until('they turn', () =>
      vehicles().find((view) => turnOf(view) === (turns.get(view.tag)! + 270) % 360),
    );
    await phone.until('the map takes a new copy', () =>
      phone.ordersTo(turned).slice(ordered.get(turned.tag)).includes('redraw'),
    );

    const fence = phone
      .viewsOf('RNMapsMarker')
      .find(({ props }) => /^fence/.test(String(props.identifier)))!;
    phone.tell(fence, 'topPress');
    await phone.until('its first tap opens a window', () =>
      phone.ordersTo(fence).includes('showCallout'),
    );

    if (device.platform === 'android') {
      const covered = phone.viewsOf('RNMapsMapView').at(-1)!;
      phone.tell(covered, 'topMapReady');
      const map = () => phone.viewsOf('RNMapsMapView').at(-1)!;
      const below = () => (map().props.mapPadding as { bottom: number }).bottom;
      await phone.until(
        'a map that was covered comes anew, where it was',
        () => map().tag !== covered.tag && map().props.initialCamera,
      );
      const before = below();
      await phone.press('Show more');
      // Nothing tells when the dashboard has come to rest.
      await sleep(200);
      phone.tell(map(), 'topMapReady');
      await phone.until('once it is ready it hears what covers it now', () => below() > before);
      await phone.until('it shows what was on it', () => vehicles().length === 3);
    } else {
      const shows = (mapType: string, showsPointsOfInterests: boolean) => () => {
        const { props } = phone.viewsOf('RNMapsMapView').at(-1)!;
        return props.mapType === mapType && props.showsPointsOfInterests === showsPointsOfInterests;
      };
      await phone.press('Show more');
      await phone.press('Map style');
      await phone.press('Simple');
      await phone.until('Apple’s map is quiet', shows('mutedStandard', true));
      await phone.press('Labels');
      await phone.until('it leaves out places of interest', shows('mutedStandard', false));
    }
    phone.end();
  },
};
