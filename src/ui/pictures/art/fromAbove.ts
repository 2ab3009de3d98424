/*
 * Draws four kinds of vehicle seen from above, as small pictures without props. One helper wraps a
 * fixed list of shapes, made once when the module loads, so each drawing returns the same list.
 * The fronts all point up, and each drawing is built around the vertical middle of its box. Wheels
 * and other parts that should only peek out come before the bodywork that covers the rest of them.
 */
import { picture } from '../picture';
import type { Shape } from '../shapes';

const GREY = '#C9CDD2';
/**
 * Also the colour of tyres and handlebar grips, so a change reaches further than the windows.
 */
const GLASS = '#1A1B1E';

/** A vehicle from above, with its front at the top. */
const vehicle = (size: readonly [number, number], shapes: readonly Shape[]) =>
  picture({ size, fitsBox: true, shapes: () => shapes });

/**
 * The middle is x = 13.5. The front wheel starts at y = 5 and the white cowl covers it from about
 * 8.3 on, so only its tip shows. The seat comes last, over the tail.
 */
export const TwoWheeler = vehicle(
  [27, 51],
  [
    { rect: [12.4, 5, 2.2, 5, 1], fill: GLASS },
    { rect: [10.4, 17, 6.2, 14, 1], fill: '#55585E' },
    { path: 'M9.4 12Q13.5 4.6 17.6 12L18.6 19H8.4z', fill: '#FFFFFF' },
    { path: 'M11.6 10.4H15.4L14.8 12.6H12.2z', fill: '#FFBE00' },
    {
      path: 'M13.5 14.4L5.6 15.6M13.5 14.4L21.4 15.6',
      stroke: '#8A8E95',
      strokeWidth: 1.6,
      strokeLinecap: 'round',
    },
    {
      path: 'M5.4 15.6L4.6 18M21.6 15.6L22.4 18',
      stroke: GLASS,
      strokeWidth: 1.6,
      strokeLinecap: 'round',
    },
    { ellipse: [6.2, 12.4, 1.4, 0.9], fill: '#55585E' },
    { ellipse: [20.8, 12.4, 1.4, 0.9], fill: '#55585E' },
    { path: 'M8.2 30Q8 26.6 10.4 26H16.6Q19 26.6 18.8 30L17 43Q13.5 46 10 43z', fill: '#FFFFFF' },
    { path: 'M11.4 43.6H15.6L15 45.8H12z', fill: '#F25340' },
    { path: 'M9.4 41.6h1.6v1.8h-1.6zM16 41.6h1.6v1.8h-1.6z', fill: '#FFBE00' },
    { rect: [10, 26.6, 7, 13.4, 3.2], fill: '#3A3D43', stroke: GREY, strokeWidth: 0.6 },
  ],
);

/**
 * The tyres start at x = 3.6 and the body at 4.4, which leaves 0.8 of them visible on either side.
 */
export const FourWheeler = vehicle(
  [20, 33],
  [
    { path: 'M3.6 8h2v4h-2zM14.4 8h2v4h-2zM3.6 21.4h2v4h-2zM14.4 21.4h2v4h-2z', fill: GLASS },
    { rect: [4.4, 4, 11.2, 25, 3.4], fill: '#FFFFFF' },
    { path: 'M3 12.6L4.6 12V13.6zM17 12.6L15.4 12V13.6z', fill: GREY },
    {
      path: 'M5.6 13.6Q10 10.4 14.4 13.6L13.4 16.2H6.6zM6.6 23.4H13.4L14.2 25.6Q10 27 5.8 25.6zM5.2 15V23L6 22.4V16.4zM14.8 15V23L14 22.4V16.4z',
      fill: GLASS,
    },
    { path: 'M5.2 5.4L7 4.6V5.8zM14.8 5.4L13 4.6V5.8z', fill: '#F5D278' },
    { path: 'M5 27.4L7 28.4V27.2zM15 27.4L13 28.4V27.2z', fill: '#B84652' },
    { path: 'M6.4 8.6H13.6', stroke: GREY, strokeWidth: 0.3 },
  ],
);

/**
 * One wheel in front and two at the back. The red lamps reach down to 43.6 while the body ends at
 * 42, so 1.6 of them shows behind it.
 */
export const AutoRickshaw = vehicle(
  [29, 49],
  [
    { path: 'M8 41.6h3v2h-3zM18 41.6h3v2h-3z', fill: '#B00020' },
    { rect: [12.4, 5.4, 4.2, 10, 2], fill: '#FFFFFF' },
    { path: 'M12.8 7.4Q14.5 4 16.2 7.4z', fill: '#FFBE00' },
    { path: 'M5.2 33h2.4v7H5.2zM21.4 33h2.4v7h-2.4z', fill: GLASS },
    {
      path: 'M9.4 13Q14.5 10.6 19.6 13L22.4 39Q22.4 42 19.6 42H9.4Q6.6 42 6.6 39z',
      fill: '#FFFFFF',
    },
    { path: 'M9.2 14.6Q14.5 11.6 19.8 14.6L20 17H9zM7 40.4H22V42H7z', fill: GLASS },
    { path: 'M12.4 17.4L11.6 40M16.6 17.4L17.4 40', stroke: GREY, strokeWidth: 0.4 },
  ],
);

/**
 * Cab and load are separate: the cab ends at 17, the load starts at 18 and is 0.6 wider on either
 * side. The dark strip across the end of the cab marks the joint.
 */
export const HeavyVehicle = vehicle(
  [27, 50],
  [
    { path: 'M7 6Q13.5 3 20 6V9H7z', fill: GLASS },
    { path: 'M4 8.6L7 8V10.6zM23 8.6L20 8V10.6zM6.4 36h1.6v6H6.4zM19 36h1.6v6H19z', fill: GLASS },
    { rect: [7, 6, 13, 11, 2], fill: '#FFFFFF' },
    { path: 'M8 8.6Q13.5 6.6 19 8.6V11H8zM7 16.4H20V17.8H7z', fill: GLASS },
    { rect: [6.4, 18, 14.2, 27, 1], fill: '#FFFFFF' },
    { path: 'M10.6 20V43M16.4 20V43', stroke: GREY, strokeWidth: 0.5 },
  ],
);
