export interface MarkerColor {
  idx: number;
  nm: string;
  primary: string;
  secondary: string;
  border: number;
}

/** How a vehicle is doing, as far as its marker shows it. */
export interface MarkerState {
  ignition?: boolean | null;
  mainPower?: boolean | null;
  motion?: boolean | null;
  spd?: number | null;
}

export interface MarkerStyle {
  idx: number;
  /** The marker as vector drawing text; null for the style that shows the vehicle's photo. */
  getSVG(color: MarkerColor, state: MarkerState): string | null;
}
