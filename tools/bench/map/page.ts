/** Runs in the browser: the same vehicles on our map, and as bare markers of its library. */
import { BrowserMap } from '../../../src/host/map/browser/BrowserMap';
import { loadLibrary } from '../../../src/host/map/browser/library';
import { laySheet } from '../../../src/host/map/browser/sheet';
import { styleOf } from '../../../src/host/map/browser/style';
import { CAMERA, type MapEvents, type Position } from '../../../src/host/map/types';

const VEHICLES = 200;
const SECOND = 1000;
const MIDDLE = { latitude: 26.9, longitude: 75.806 };
const REGION = { ...MIDDLE, latitudeDelta: 0.03, longitudeDelta: 0.02 };

const PICTURE = `<svg xmlns="http://www.w3.org/2000/svg" width="37" height="54">
<rect x="10" y="9" width="17" height="36" rx="6" fill="#1677d2" stroke="#fff" stroke-width="2"/></svg>`;

interface Vehicle extends Position {
  bearing: number;
}

/** Drives some 50 km/h, a little to the left or right of where it was going. */
function drive(vehicle: Vehicle): Vehicle {
  // Turns by up to 15 degrees either way. Adding 360 before the remainder keeps the result from
  // being negative: 5 - 15 + 360 gives 350.
  const bearing = (vehicle.bearing + (Math.random() - 0.5) * 30 + 360) % 360;
  const angle = (bearing * Math.PI) / 180;
  // 14 metres in degrees of latitude, of which one has about 111,195 metres. Once a second that is
  // 50.4 km/h.
  const step = 14 / 111_195;
  return {
    latitude: vehicle.latitude + step * Math.cos(angle),
    longitude: vehicle.longitude + step * Math.sin(angle),
    bearing,
  };
}

/**
 * The spread is smaller than `REGION`, so that all vehicles begin in view.
 */
const anywhere = (): Vehicle => ({
  latitude: MIDDLE.latitude + (Math.random() - 0.5) * 0.02,
  longitude: MIDDLE.longitude + (Math.random() - 0.5) * 0.014,
  bearing: Math.random() * 360,
});

/** A message a second for each vehicle, spread over the second. */
function report(onMessage: (index: number, vehicle: Vehicle) => void) {
  const vehicles = Array.from({ length: VEHICLES }, anywhere);
  vehicles.forEach((vehicle, index) => {
    // The first message comes at once, so all markers exist from the start. The random delay then
    // keeps 200 messages from falling into the same frame each second.
    onMessage(index, vehicle);
    setTimeout(() => {
      setInterval(() => {
        vehicles[index] = drive(vehicles[index]!);
        onMessage(index, vehicles[index]!);
      }, SECOND);
    }, Math.random() * SECOND);
  });
}

const nothing = () => {};
const quiet: MapEvents = {
  onReady: nothing,
  onRegionChange: nothing,
  onCameraMoveStarted: nothing,
  onMarkerClick: nothing,
  onInfoWindowClick: nothing,
  onTrafficMissing: nothing,
};

function onOurMap(frame: HTMLElement) {
  const shown = new Set<number>();
  // `map` gets its value only when the constructor has returned, and `report` calls back
  // immediately. So `onReady` must not come while the map is still being constructed.
  const onReady = () =>
    report((index, { bearing, ...position }) => {
      const key = String(index);
      // Only the first message of a vehicle creates its marker; later ones move it under the same
      // key.
      if (shown.has(index)) map.moveMWC(key, position, bearing, 0, CAMERA.STAYS, SECOND);
      else {
        const options = { svgIc: PICTURE, mcfg: { x: 0.5, y: 0.5, flat: true } };
        map.createMWC(key, options, position, bearing, 0, CAMERA.STAYS);
      }
      shown.add(index);
    });
  const map = new BrowserMap({ frame, mapName: '', compassName: '', tell: { ...quiet, onReady } });
  map.configure({ region: REGION });
}

async function asBareMarkers(container: HTMLElement) {
  const { Map: GLMap, Marker } = await loadLibrary();
  const center: [number, number] = [MIDDLE.longitude, MIDDLE.latitude];
  const map = new GLMap({ container, style: styleOf({}, []), center, zoom: 13 });
  // Listens once, as a second `report` would set another 200 vehicles going.
  map.once('style.load', () => {
    const ways: {
      marker: InstanceType<typeof Marker>;
      from: Vehicle;
      to: Vehicle;
      start: number;
    }[] = [];
    report((index, to) => {
      const way = ways[index];
      if (way) {
        // The new stretch begins at the last target, which the marker has about reached, since
        // messages are a second apart. The marker itself is kept.
        ways[index] = { ...way, from: way.to, to, start: performance.now() };
        return;
      }
      const element = new Image();
      element.src = `data:image/svg+xml,${encodeURIComponent(PICTURE)}`;
      const marker = new Marker({ element, rotationAlignment: 'map', subpixelPositioning: true });
      marker.setLngLat([to.longitude, to.latitude]).setRotation(to.bearing).addTo(map);
      // With both ends the same, the marker rests until the second message.
      ways[index] = { marker, from: to, to, start: performance.now() };
    });
    const step = () => {
      const now = performance.now();
      for (const { marker, from, to, start } of ways) {
        // After 250 ms a marker is a quarter of the way along. The limit of 1 lets it wait at its
        // target when a message is late, instead of driving past it. The bearing is not spread
        // over time but set at once.
        const part = Math.min(1, (now - start) / SECOND);
        marker.setRotation(to.bearing);
        marker.setLngLat([
          from.longitude + (to.longitude - from.longitude) * part,
          from.latitude + (to.latitude - from.latitude) * part,
        ]);
      }
      requestAnimationFrame(step);
    };
    step();
  });
}

/** Tells how many frames the browser draws in a time. */
const countFrames = (duration: number) =>
  new Promise<number>((resolve) => {
    const start = performance.now();
    let count = 0;
    const next = (now: number) => {
      // The frame that reaches the end of the time is counted too, so the result is never 0.
      count++;
      if (now - start < duration) requestAnimationFrame(next);
      else resolve(count);
    };
    requestAnimationFrame(next);
  });
Object.assign(window, { countFrames });

laySheet();
const frame = document.getElementById('map')!;
// The comparison is with the whole query, so any further parameter would bring up our map instead.
if (location.search === '?bare') asBareMarkers(frame);
else onOurMap(frame);
