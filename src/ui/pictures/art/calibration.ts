import { Palette } from '../../theme';
import { picture } from '../picture';
import { motorcycle, phone } from './things';

/** Colours that stand out on the dark and on the light ground alike. */
const BIKE = { body: Palette.Yellow, engine: Palette.Nobel, tyre: Palette.Boulder };
const { Blue, Boulder, Green, PureWhite, Yellow } = Palette;

/** The phone looks for the tracker of a two-wheeler. */
export const BluetoothBike = picture({
  size: [243, 206],
  shapes: () => [
    { ellipse: [122, 190, 112, 8], fill: Boulder, fillOpacity: 0.25 },
    motorcycle(4, 90, 1.25, BIKE),
    phone(180, 44, 1, Boulder, PureWhite, [
      { circle: [30, 56, 19], fill: Blue },
      {
        path: 'M23 49L37 63L30 69V43L37 49L23 63',
        stroke: PureWhite,
        strokeWidth: 2.5,
        strokeLinecap: 'round',
        strokeLinejoin: 'round',
      },
    ]),
    {
      path: 'M170 66A24 24 0 0 0 170 98M159 57A38 38 0 0 0 159 107',
      stroke: Blue,
      strokeWidth: 4,
      strokeLinecap: 'round',
    },
  ],
});

interface AngleColors {
  background?: string;
  bikeIcon?: string;
  circumference?: string;
  Primary?: string;
}

/** A dial that tells how far the vehicle leans; it stands upright. */
export const AngleCalib = picture<AngleColors>({
  size: [300, 150],
  shapes: ({
    background = Boulder,
    bikeIcon = Boulder,
    circumference = Green,
    Primary = Yellow,
  }) => [
    { path: 'M30 142A120 120 0 0 1 270 142Z', fill: background, fillOpacity: 0.2 },
    {
      path: 'M30 142A120 120 0 0 1 270 142',
      stroke: background,
      strokeWidth: 8,
      strokeLinecap: 'round',
    },
    {
      path: 'M108.9 29.3A120 120 0 0 1 191.1 29.3',
      stroke: circumference,
      strokeWidth: 8,
      strokeLinecap: 'round',
    },
    { path: 'M150 40V62', stroke: Primary, strokeWidth: 5, strokeLinecap: 'round' },
    motorcycle(86, 66, 1, { body: Primary, engine: bikeIcon, tyre: bikeIcon }),
  ],
});
