/** How a glyph is drawn, on a grid of 24 by 24 units with its origin at the top left. */
export type Recipe = string | Step | (string | Step)[];

type Source =
  /**
   * One of our own shapes, an icon of Material Symbols, one of Material Design Icons ("mdi:engine")
   * or a mark of another service ("logo:android"); or a recipe within the recipe.
   */
  | { use: Recipe }
  /** An area, as SVG path data. */
  | { fill: string }
  /** A line of some width with round ends, as SVG path data. */
  | { line: string; width?: number };

export type Step = Source & {
  /** Where its middle goes. */
  at?: [x: number, y: number];
  size?: number;
  /** Degrees clockwise. */
  turn?: number;
  mirror?: boolean;
  /** Room kept free around it in what lies below. */
  gap?: number;
  /** Takes its form out of what lies below instead of adding it. */
  cut?: boolean;
};
