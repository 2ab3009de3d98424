/** What the application can ask of a map, and what the map tells it. */
import type { PlaybackMessage, PlaybackOperations } from './playback/types';

export * from './playback/types';

export interface Position {
  latitude: number;
  longitude: number;
}
export interface Region extends Position {
  latitudeDelta: number;
  longitudeDelta: number;
}
/** South-west, then north-east. */
export type Corners = readonly [Position, Position];
export interface ScreenPoint {
  x: number;
  y: number;
}

type MapType = 'standard' | 'satellite' | 'hybrid';

/** Any part of it may be sent; later ones change only what they carry. Times are in ms. */
export interface MapConfiguration {
  type?: MapType;
  /** Rules in the Google Maps styling format, as JSON text. */
  style?: string;
  /** The look that `type` and `style` make is a dark one. */
  isDark?: boolean;
  /** The same for maps that take no rules: with places of interest, and in quiet colours. */
  hasLabels?: boolean;
  isQuiet?: boolean;
  traffic?: boolean;
  region?: Region;
  /** With `region`. */
  bearing?: number;
  bounds?: Corners;
  /** Points around `bounds`. */
  padding?: number;
  /** Points at the lower edge that something covers: the camera looks at the middle of the rest. */
  coveredBelow?: number;
  /** Points at the upper edge that something covers: the map's credit stands below them. */
  coveredAbove?: number;
  /** How the camera looks at a marker that it follows. */
  navigationTilt?: number;
  navigationZoom?: number;
  animationDuration?: number;
  navigationDuration?: number;
  /** Where the compass stands; without it there is none. */
  compassPosition?: ScreenPoint;
  /** Draws a fence around the middle, through a point of the screen, as the user moves the map. */
  isGeofence?: boolean;
  circumferenceCoords?: ScreenPoint;
  minGfRadius?: number;
}

export interface MarkerPicture {
  /** The point of the picture that stands on the place, in parts of its width and height. */
  x?: number;
  y?: number;
  key?: string;
  /** Lies on the ground and turns with the bearing. */
  flat?: boolean;
  uri?: string;
  /** The name of the marker for those who can't see it. */
  title?: string;
  /** The frame of a vehicle's photo. */
  iconColor?: string;
  /** `uri` is the photo of a vehicle. */
  isVehPng?: boolean;
  /** The address of the picture to show when that at `uri` does not come. */
  standIn?: string;
}

/** Colours with the alpha first, as in "#100094de". */
export interface CircleStyle {
  fillColor?: string;
  strokeColor?: string;
  strokeWidth?: number;
}

export interface MarkerOptions {
  mcfg?: MarkerPicture;
  ccfg?: CircleStyle;
  /** An SVG document in place of the picture. */
  svgIc?: string;
  /** The name beside the marker of a fence. */
  nm?: string;
}

export interface InfoWindow {
  title?: string;
  snippet?: string;
  titleColor: string;
  bgColor: string;
  snippetColor: string;
  /** Shows that a press leads on. */
  showArrow?: boolean;
}

/** The key of the fence that the user draws by moving the map under it. */
export const DRAWN_FENCE = 'geofence';

/** What the camera does when a marker is set or moved. */
export const CAMERA = { STAYS: 1, SHOWS: 3, FOLLOWS: 4 } as const;
export type Camera = (typeof CAMERA)[keyof typeof CAMERA];

/** Zooms are those of a world of 256 points at 0; radii are in metres, times in ms. */
export interface DrawingOperations {
  configure(configuration: MapConfiguration): void;
  /** A marker, in a circle when the radius is above 0. */
  createMWC(
    key: string,
    options: MarkerOptions,
    position: Position,
    bearing: number,
    radius: number,
    camera: Camera,
  ): void;
  /** The circle keeps its size when the radius is 0, and goes when it is below. */
  moveMWC(
    key: string,
    position: Position,
    bearing: number,
    radius: number,
    camera: Camera,
    duration: number,
  ): void;
  /** Gives a marker another picture, or its circle another style. */
  changeMWC(key: string, changes: MarkerOptions): void;
  /** Removes a marker, or a fence. */
  clearMWC(key: string): void;
  createFence(
    key: string,
    centre: Position,
    radius: number,
    fill: string,
    stroke: string,
    strokeWidth: number,
    zIndex: number,
  ): void;
  showInfoWindow(key: string, flag: boolean, window: InfoWindow): void;
  moveCameraWithBrg(
    position: Position,
    zoom: number,
    tilt: number,
    bearing: number,
    duration: number,
  ): void;
  fitToCoordinates(corners: Corners, duration: number): void;
  coordinateForPoint(point: ScreenPoint, callback: (position: Position) => void): void;
}

export interface MapOperations extends DrawingOperations, PlaybackOperations {}

/** The same operations for all maps: each takes the handle of its map first. */
export type RNMapModule = {
  [Name in keyof MapOperations]: (
    handle: number,
    ...given: Parameters<MapOperations[Name]>
  ) => void;
};

export interface RegionChange {
  region: Region;
  /** The map is still moving. */
  continuous: boolean;
  /** Of the fence that is being drawn. */
  radius?: number;
}

/** Why the camera moves: by the user's hand, by a control of the map, or as the application asked. */
export const MOVED_BY = { GESTURE: 1, CONTROL: 2, APPLICATION: 3 } as const;

export interface MapEvents {
  onReady(): void;
  onRegionChange(change: RegionChange): void;
  onCameraMoveStarted(move: { reason: number }): void;
  onMarkerClick(click: { tag: { key: string } }): void;
  /** The tag is JSON text. */
  onInfoWindowClick(click: { tag: string; cord: [latitude: number, longitude: number] }): void;
  /** Traffic was asked for, and the map's source knows none. */
  onTrafficMissing(): void;
}

export interface MapViewProps extends Partial<MapEvents> {
  /** Playback tells what it does. */
  onCustomEvent?(message: PlaybackMessage): void;
  /** The map exists and can be configured; the other operations work once it is ready. */
  onHandle(handle: number): void;
  /** What the map itself is called. */
  mapName: string;
  /** Another page lies over the map. A browser would go on drawing it; phones take it off the screen. */
  isCovered?: boolean;
  /** The name of the button that turns the map back to the north. */
  compassName: string;
  /** Stands in the place of a map that this build doesn't have. */
  missingText: string;
}
