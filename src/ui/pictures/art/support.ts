/*
 * Draws a support worker at a desk behind a monitor. Shapes are painted in list order, so the list
 * runs from back to front: the figure, details on the shirt and head, the desk, the keyboard with
 * hand and sleeve, and the monitor at the end. The figure comes from a shared helper, while the
 * forearm on the desk is drawn here by hand and has to match it in colour.
 */
import { wordMark } from '../parts/brand';
import { person } from '../parts/person';
import { tube } from '../parts/tube';
import { picture } from '../picture';

/**
 * Used for the figure's clothes and for the sleeve on the desk, which have to look like one
 * garment.
 */
const SHIRT = '#1B1C1F';
/**
 * Shared by the figure and the separate hand on the keyboard.
 */
const SKIN = '#EFB0A0';

/** Somebody from support works on an issue. */
export const PendingIssueSVG = picture({
  size: [190, 93],
  // The clip ends the figure at y 86, where the desk's front begins, so no legs show below it. The
  // sleeve follows the hand and covers it from the wrist up; the hand stays bare between about x
  // 146 and 133.
  shapes: () => [
    {
      group: [
        person(
          134,
          17,
          13,
          {
            facesLeft: true,
            breadth: 0.8,
            shoulders: [0.3, 1.75],
            nearArm: [
              [2.6, 4.4],
              [1.4, 5.4],
            ],
            farArm: [
              [-1.9, 4],
              [-2.6, 5.2],
            ],
          },
          {
            skin: SKIN,
            hair: '#8A3F24',
            hairStyle: 'short',
            top: SHIRT,
            trousers: SHIRT,
            shoes: SHIRT,
          },
        ),
      ],
      clip: [{ rect: [0, 0, 190, 86] }],
    },
    // Collar and mark of the shirt
    { path: 'M131 33L138 45L145.5 32.4L149 37L138.4 50L127.4 37.6z', fill: '#3A3C41' },
    {
      transform: 'translate(139 55) rotate(4.6)',
      group: [wordMark(0, 0, 2.2, '#FFBE00')],
    },
    // Headset
    {
      path: 'M141 16C142-1 128-1 122 4',
      stroke: '#3A3C41',
      strokeWidth: 2.4,
      strokeLinecap: 'round',
    },
    { path: 'M141 24Q136 32 126 28', stroke: '#3A3C41', strokeWidth: 1.4, strokeLinecap: 'round' },
    { ellipse: [141, 19, 4.6, 6], fill: '#26272B' },
    { ellipse: [141, 19, 2.4, 3.4], fill: '#7A7D84' },
    { rect: [27.4, 80, 155, 8, 1.6], fill: '#4A4C52' },
    { path: 'M29 86H181V93H29z', fill: '#2C2D32' },
    // Keyboard with the hand on it
    { path: 'M112 78H152L155 81H109z', fill: '#8C9098' },
    {
      path: tube(
        [
          [158, 77],
          [133, 77.4],
        ],
        [3.6, 2.8],
      ),
      fill: SKIN,
    },
    {
      path: tube(
        [
          [168, 72],
          [162, 77],
          [146, 77.4],
        ],
        [6.4, 5.6, 4.4],
        true,
      ),
      fill: SHIRT,
    },
    // The monitor shows its back
    { path: 'M66 76H88L92 81H62z', fill: '#33353A' },
    { path: 'M70 68H84V78H70z', fill: '#44464C' },
    { path: 'M71.6 70H73.4V78H71.6z', fill: '#A9ACB3' },
    { rect: [35, 28, 83, 44, 3.4], fill: '#3B3D43' },
    { rect: [40, 32, 73, 36, 2.4], fill: '#2B2C31' },
    { circle: [76.5, 48, 3.4], fill: '#5A5D65' },
    {
      path: 'M55 63H63M55 60.6H63M55 58.2H63M55 55.8H63M90 63H98M90 60.6H98M90 58.2H98M90 55.8H98',
      stroke: '#4B4E55',
      strokeWidth: 0.9,
      strokeLinecap: 'round',
    },
  ],
});
