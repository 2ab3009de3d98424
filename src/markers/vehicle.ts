import type { Shadow, Shape } from '../ui/pictures/shapes';
import { svgText } from '../ui/pictures/svgText';
import { type Drawing, FRAME, keeping } from './drawing';
import { type Beam, beams, type Look, lookOf, unplugged, vibration } from './stateLayers';

/** A vehicle seen from above, driving upwards, some 20 wide and 40 long at the foot of the frame. */
interface Vehicle {
  /** Ends the names inside its document: no two styles share them. */
  id: string;
  /** What it throws on the map. Screens lay a shadow of their own behind its picture. */
  shadow?: Shadow;
  /** From back to front; a fill is a colour or the name of a paint. */
  body: readonly Shape[];
  beams: readonly Beam[];
  /** The marks of vibration lie below the body, not over it. */
  marksBelow?: boolean;
  /** The fill of the document's clip, of which nothing shows; the primary paint when left out. */
  clipFill?: string;
  /** The height of its picture on screens, 60 unless given. */
  previewHeight?: number;
}

/** The user chooses two paints; `trim`, for fine lines, comes from where the vehicle is shown. */
type Paints = Partial<Record<'primary' | 'secondary' | 'trim', string>>;

const TRIM_ON_MAP = '#AAAAAA';

const isPaint = (fill: Shape['fill']): fill is keyof Paints =>
  fill === 'primary' || fill === 'secondary' || fill === 'trim';

const painted = (body: readonly Shape[], paints: Paints): Shape[] =>
  body.map((part) => (isPaint(part.fill) ? { ...part, fill: paints[part.fill] } : part));

/** A vehicle's body with what its state adds. */
function shapesOf(vehicle: Vehicle, body: readonly Shape[], look: Look): Shape[] {
  const marks = look === 'shaken' ? vibration : [];
  return [
    ...(vehicle.marksBelow ? [...marks, ...body] : [...body, ...marks]),
    ...beams(vehicle.beams, look),
    ...(look === 'unplugged' ? unplugged : []),
  ];
}

export function drawVehicle(vehicle: Vehicle): Drawing {
  const { id, shadow } = vehicle;
  const kept = keeping();

  const onMap = (paints: Paints, look: Look): Shape[] => {
    const parts = painted(vehicle.body, paints);
    const fill = vehicle.clipFill ?? paints.primary;
    return [
      {
        group: shapesOf(vehicle, shadow ? [{ group: parts, shadow }] : parts, look),
        clip: [{ rect: [0, 0, 54, 37], transform: 'matrix(0 1 -1 0 37 0)', fill }],
      },
    ];
  };

  return {
    document({ primary, secondary }, state) {
      const look = lookOf(state);
      return kept(`${look}${primary}${secondary}`, () => {
        const shapes = () => onMap({ primary, secondary, trim: TRIM_ON_MAP }, look);
        return svgText({ size: FRAME, shapes }, undefined, id);
      });
    },
    preview: {
      size: [37, vehicle.previewHeight ?? 60],
      keepsScale: true,
      shapes({ primary, secondary, ignition, motion, mp }) {
        const parts = painted(vehicle.body, { primary, secondary, trim: secondary });
        return shapesOf(vehicle, [{ group: parts }], lookOf({ ignition, motion, mainPower: mp }));
      },
    },
  };
}
