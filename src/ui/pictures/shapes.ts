/**
 * A picture is a list of shapes, from back to front. Shapes are plain records, so that the same
 * picture can be drawn on a screen and written as text for the map.
 */
export interface Gradient {
  type: 'linear' | 'radial';
  /** Linear: x1, y1, x2, y2. Radial: cx, cy, r. All in units of the drawing. */
  at: readonly number[];
  /** A transform of the gradient, as SVG writes it. */
  transform?: string;
  stops: readonly { offset: number; color: string; opacity?: number }[];
}
export type Paint = string | Gradient;

/** What a group throws on the ground: one or more soft black shadows, all within an area. */
export interface Shadow {
  area: readonly [x: number, y: number, width: number, height: number];
  drops: readonly { dx: number; dy: number; blur: number; opacity: number }[];
}

interface Look {
  fill?: Paint;
  fillOpacity?: number;
  /** Where outlines cross: which parts are inside. */
  fillRule?: 'nonzero' | 'evenodd';
  clipRule?: 'nonzero' | 'evenodd';
  stroke?: Paint;
  strokeWidth?: number;
  strokeOpacity?: number;
  strokeLinecap?: 'butt' | 'round' | 'square';
  strokeLinejoin?: 'miter' | 'round' | 'bevel';
  strokeMiterlimit?: number;
  strokeDasharray?: string;
  opacity?: number;
  transform?: string;
}

export type Shape =
  | ({ path: string } & Look)
  | ({ circle: readonly [cx: number, cy: number, r: number] } & Look)
  | ({ ellipse: readonly [cx: number, cy: number, rx: number, ry: number] } & Look)
  | ({
      rect: readonly [x: number, y: number, width: number, height: number, radius?: number];
    } & Look)
  /** Shapes that share a look; `clip` lets them show only within other shapes. */
  | ({ group: readonly Shape[]; clip?: readonly Shape[]; shadow?: Shadow } & Look);

export interface Picture<Props> {
  /** The drawing's own width and height, which the caller's take the place of. */
  size: readonly [width: number, height: number] | ((props: Props) => readonly [number, number]);
  /** Has no size on screens but that of the box it stands in. */
  fitsBox?: boolean;
  /** In a box of another size the drawing keeps its scale: the box shows more or less of it. */
  keepsScale?: boolean;
  /** In a box of another shape the drawing takes on that shape. */
  stretches?: boolean;
  shapes: (props: Props) => readonly Shape[];
}

export const sizeOf = <Props>({ size }: Picture<Props>, props: Props) =>
  typeof size === 'function' ? size(props) : size;
