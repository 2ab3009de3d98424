/*
 * Draws two store badges with lettering in a colour the caller may choose, and two golden icons
 * without any options. The badges keep their own fixed colours for the emblem; the golden icons
 * share one gradient helper and differ only in the line along which it runs.
 */
import { lettering } from '../parts/lettering';
import { fade } from '../parts/paint';
import { picture } from '../picture';

interface Colored {
  /** Of the lettering. */
  color?: string;
}

export const PlayStoreIcon = picture<Colored>({
  size: [46, 10],
  // The four coloured pieces share the corner 4.6 4.54; moving it in one path means moving it in
  // all of them, or a gap opens.
  shapes: ({ color }) => [
    { path: 'M.5.4L4.6 4.54L.5 8.7Q0 8.4 0 7.8V1.3Q0 .7.5.4z', fill: '#4285F4' },
    { path: 'M.5.4Q1 .1 1.6.4L6 2.9L4.6 4.54z', fill: '#34A853' },
    { path: 'M.5 8.7Q1 9 1.6 8.7L6 6.2L4.6 4.54z', fill: '#EA4335' },
    { path: 'M6 2.9L7.3 3.7Q8.3 4.54 7.3 5.4L6 6.2L4.6 4.54z', fill: '#FBBC04' },
    lettering(11.5, 2.2, 'Google Play', { size: 4.2, color }),
  ],
});

export const AppStoreIcon = picture<Colored>({
  size: [46, 10],
  keepsScale: true,
  shapes: ({ color }) => [
    { rect: [0, 0, 9, 9, 1.5], fill: fade([4.5, 0, 4.5, 9], [0, '#00E8FF'], [1, '#3A30F1']) },
    {
      path: 'M4.9 2L2.5 6.2M4.1 2L6.9 6.9M1.6 5.6H5.2M6.6 5.6H7.4M2.1 6.9L2 7.1',
      stroke: '#FFFFFF',
      strokeWidth: 0.8,
      strokeLinecap: 'round',
    },
    lettering(13.2, 2.2, 'App Store', { size: 4.8, color }),
  ],
});

const gold = (x: number, y: number, toX: number, toY: number) =>
  fade([x, y, toX, toY], [0, '#DDBA6E'], [1, '#B88B00']);

/** A picture is asked for. */
export const ImageIcon = picture({
  size: [44, 44],
  // The hills are a second outline inside the frame, and evenodd cuts them out, so the ground
  // shows through them.
  shapes: () => [
    {
      path: 'M9.2 5.5H34.8Q38.5 5.5 38.5 9.2V34.8Q38.5 38.5 34.8 38.5H9.2Q5.5 38.5 5.5 34.8V9.2Q5.5 5.5 9.2 5.5zM11 31.2H33L25.7 21.4L20 28.8L15.9 23.9z',
      fill: gold(5.5, 5.5, 39.17, 6.2),
      fillRule: 'evenodd',
    },
  ],
});

/** A plan is on its way. */
export const DataPlanIcon = picture({
  size: [88, 88],
  shapes: () => {
    // The gradient starts at the outer corner of the frame: 7.3 and 17.2 less half the stroke of
    // 5.8 give 4.4 and 14.3.
    const paint = gold(4.4, 14.3, 85.2, 16.54);
    return [
      { rect: [7.3, 17.2, 73.4, 53.6, 5], stroke: paint, strokeWidth: 5.8 },
      {
        path: 'M21.7 31.5V31.51M21.7 43.9V43.91M21.7 56.2V56.21',
        stroke: paint,
        strokeWidth: 6,
        strokeLinecap: 'round',
      },
      {
        path: 'M31.5 31.5H66.5M31.5 43.9H66.5M31.5 56.2H66.5',
        stroke: paint,
        strokeWidth: 5,
        strokeLinecap: 'round',
      },
    ];
  },
});
