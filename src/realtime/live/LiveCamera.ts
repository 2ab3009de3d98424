import type { Position } from '../../base/geo';
import { CAMERA, type Camera, type MapOperations, MOVED_BY } from '../map';
import { boxAround } from './framing';

/** How the camera looks at a single vehicle. */
export const CLOSE_UP = { navigationZoom: 17, navigationTilt: 0 } as const;
const FLIGHT = 2000;
const FRAMING = 1050;
/** In degrees. */
const MARGIN = 0.002;

/** Follows what is selected until the user moves the map, and again when asked to. */
export class LiveCamera {
  isFollowing = true;
  /** The phone stays in the picture with the vehicle. */
  showsPhone = false;

  constructor(
    private readonly map: MapOperations,
    private readonly onChange: () => void,
  ) {}

  /** What the camera does when the selected vehicle moves. */
  get withSelection(): Camera {
    return this.isFollowing && !this.showsPhone ? CAMERA.FOLLOWS : CAMERA.STAYS;
  }

  follow(place: Position | undefined, bearing: number | null = 0): void {
    this.set({ isFollowing: true, showsPhone: false });
    if (!place) return;
    const { navigationZoom, navigationTilt } = CLOSE_UP;
    const target = { latitude: place.lat, longitude: place.lng };
    this.map.moveCameraWithBrg(target, navigationZoom, navigationTilt, bearing ?? 0, FLIGHT);
  }

  /** Shows the vehicle and the phone together, and goes on to do so. */
  followBoth(vehicle: Position, phone: Position): void {
    this.set({ isFollowing: true, showsPhone: true });
    this.frame([vehicle, phone]);
  }

  /** Shows all the places, and follows none of them. */
  survey(places: readonly Position[]): void {
    this.release();
    if (places.length) this.frame(places);
  }

  onMoveStarted(reason: number): boolean {
    const isByUser = reason === MOVED_BY.GESTURE || reason === MOVED_BY.CONTROL;
    if (isByUser) this.release();
    return isByUser;
  }

  private release(): void {
    if (this.isFollowing) this.set({ isFollowing: false, showsPhone: this.showsPhone });
  }

  private frame(places: readonly Position[]): void {
    this.map.fitToCoordinates(boxAround(places, MARGIN), FRAMING);
  }

  private set(state: Pick<LiveCamera, 'isFollowing' | 'showsPhone'>): void {
    Object.assign(this, state);
    this.onChange();
  }
}
