import type { Map as GLMap, Marker } from 'maplibre-gl';
import { changed } from '../changed';
import { Glide, type Stand } from '../glide';
import { alphaLast } from '../looks/color';
import type { CircleStyle, MarkerOptions, MarkerPicture } from '../types';
import type { Library } from './library';
import { strokePoints } from './strokes';

const element = (name: string, parent: Element): HTMLElement => {
  const made = document.createElement('div');
  made.className = name;
  parent.append(made);
  return made;
};

/** Pictures of the application have three pixels to a point. */
const PIXELS_TO_A_POINT = 3;

/** A marker of the map, with its circle. */
export class BrowserMarker {
  /** What can be pressed. */
  readonly picture: HTMLElement;
  /** Hears when another picture is there, which may have another height. */
  onDrawn?: () => void;
  /** Stands on the place without a size, so that everything turns around it. */
  private readonly element = document.createElement('div');
  private readonly marker: Marker;
  private circle?: HTMLElement;
  private options: MarkerOptions = {};
  private glide: Glide;
  private next = 0;
  private size = 0;

  constructor(
    library: Library,
    private readonly map: GLMap,
    options: MarkerOptions,
    stand: Stand,
    radius: number,
  ) {
    this.element.className = 'map-marker';
    this.picture = element('map-marker-picture', this.element);
    this.picture.setAttribute('role', 'button');
    this.picture.tabIndex = 0;
    this.glide = new Glide(stand, stand, 0, 0);
    this.marker = new library.Marker({ element: this.element, subpixelPositioning: true });
    this.change(options);
    this.resize(radius);
    this.stands(stand);
    this.marker.addTo(map);
  }

  get stand(): Stand {
    return this.glide.at(performance.now());
  }

  /** Points from the place to the upper edge of the picture. */
  get height(): number {
    return this.picture.offsetHeight * (this.options.mcfg?.y ?? 0.5);
  }

  change(changes: MarkerOptions) {
    this.options = changed(this.options, changes);
    const { mcfg = {}, ccfg, nm, svgIc } = this.options;
    this.picture.setAttribute('aria-label', mcfg.title ?? nm ?? mcfg.key ?? '');
    this.element.classList.toggle('map-marker-photo', !svgIc && !!mcfg.isVehPng);
    this.element.dataset.name = nm ?? '';
    const alignment = mcfg.flat ? 'map' : 'viewport';
    this.marker.setRotationAlignment(alignment).setPitchAlignment(alignment);
    this.draw(mcfg, svgIc);
    if (ccfg) this.paintCircle(ccfg);
  }

  private draw({ uri, standIn, x = 0.5, y = 0.5, iconColor }: MarkerPicture, svgIc?: string) {
    const address = svgIc ? `data:image/svg+xml,${encodeURIComponent(svgIc)}` : uri;
    this.picture.style.transform = `translate(${-x * 100}%, ${-y * 100}%)`;
    if (iconColor) this.element.style.setProperty('--frame', iconColor);
    if (!address || this.picture.dataset.address === address) return;
    this.picture.dataset.address = address;
    const image = new Image();
    image.alt = '';
    image.draggable = false;
    image.onload = () => {
      // A document says its size.
      if (!svgIc) image.width = image.naturalWidth / PIXELS_TO_A_POINT;
      this.onDrawn?.();
    };
    image.onerror = () => {
      image.onerror = null;
      if (standIn) image.src = standIn;
      // With the next change it is asked for again.
      if (this.picture.dataset.address === address) delete this.picture.dataset.address;
    };
    image.src = address;
    this.picture.replaceChildren(image);
  }

  /** Draws the circle anew for a radius in metres, and after the map has changed its scale. */
  resize(radius = this.size) {
    this.size = Math.max(0, radius);
    if (!this.size) {
      this.circle?.remove();
      this.circle = undefined;
      return;
    }
    if (!this.circle) {
      this.circle = element('map-marker-circle', this.element);
      this.element.prepend(this.circle);
      this.paintCircle(this.options.ccfg ?? {});
    }
    const { latitude } = this.stand;
    const metresToAPoint =
      (40_075_017 * Math.cos((latitude * Math.PI) / 180)) / (512 * 2 ** this.map.getZoom());
    this.circle.style.width = `${(2 * this.size) / metresToAPoint}px`;
    // A flat marker lies on the ground already.
    const tilt = this.options.mcfg?.flat ? 0 : this.map.getPitch();
    this.circle.style.transform = `translate(-50%, -50%) rotateX(${tilt}deg)`;
  }

  private paintCircle({ fillColor = '#100094de', strokeColor, strokeWidth }: CircleStyle) {
    if (!this.circle) return;
    this.circle.style.background = alphaLast(fillColor);
    const width = strokeWidth ? strokePoints(strokeWidth) : 1;
    this.circle.style.border = `${width}px solid ${alphaLast(strokeColor ?? fillColor)}`;
  }

  /** Starts a way to a new stand, from wherever the marker is. */
  move(to: Stand, duration: number) {
    const now = performance.now();
    this.glide = new Glide(this.glide.at(now), to, now, duration);
    this.next = 0;
  }

  /** Takes the marker along its way; true when it has arrived. */
  step(now: number, pointsToADegree: number): boolean {
    const isOver = this.glide.isOver(now);
    if (now < this.next && !isOver) return false;
    this.next = now + this.glide.stepTime(pointsToADegree, now);
    this.stands(this.glide.at(now));
    return isOver;
  }

  private stands({ latitude, longitude, bearing }: Stand) {
    const rotation = this.options.mcfg?.flat ? bearing : 0;
    if (this.marker.getRotation() !== rotation) this.marker.setRotation(rotation);
    this.marker.setLngLat([longitude, latitude]);
  }

  remove() {
    this.marker.remove();
  }
}
