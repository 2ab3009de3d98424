import { logIn, type Stories } from './hands';
import { Phone } from './Phone';
import type { View } from './views';

/** How far something in a marker is turned, in degrees. */
function turnOf({ props, children }: View): number | undefined {
  const turn = /rotate\D*(\d+)deg/.exec(JSON.stringify(props.transform ?? ''))?.[1];
  if (turn !== undefined) return Number(turn);
  return children.map(turnOf).find((found) => found !== undefined);
}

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
    const still = await phone.until('they stand still for the map', () => {
      const all = vehicles();
      return all.length === 3 && all.every(({ props }) => !props.tracksViewChanges) && all;
    });
    const turns = new Map(still.map((view) => [view.tag, turnOf(view)!]));
    const ordered = new Map(still.map((view) => [view.tag, phone.ordersTo(view).length]));

    camera.heading = 90;
    phone.tell(phone.viewsOf('RNMapsMapView').at(-1)!, 'topRegionChange', { region: {} });
    // They drive: one or the other may just go round a corner.
    const turned = await phone.until('they turn, and the map looks at them', () =>
      vehicles().find(
        (view) =>
          turnOf(view) === (turns.get(view.tag)! + 270) % 360 && view.props.tracksViewChanges,
      ),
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
      await phone.until('a map that was covered comes anew, where it was', () => {
        const map = phone.viewsOf('RNMapsMapView').at(-1);
        return map?.tag !== covered.tag && map?.props.initialCamera && vehicles().length === 3;
      });
    }
    phone.end();
  },
};
