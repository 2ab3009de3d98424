import type { Map as GLMap } from 'maplibre-gl';
import type { ScreenPoint } from '../types';

const NEEDLE = `<svg width="22" height="22" viewBox="0 0 22 22">
<path d="M11 1.5 14.5 11h-7z" fill="#e0483e"/><path d="M11 20.5 7.5 11h7z" fill="#b4bcc6"/></svg>`;

/** Shows where north is while the map is turned or tilted, and turns it back. */
export class Compass {
  private readonly button = document.createElement('button');
  private isPlaced = false;

  constructor(
    private readonly map: GLMap,
    frame: HTMLElement,
    name: string,
  ) {
    this.button.className = 'map-compass';
    this.button.innerHTML = NEEDLE;
    this.button.hidden = true;
    this.button.setAttribute('aria-label', name);
    this.button.addEventListener('click', (originalEvent) =>
      map.easeTo({ bearing: 0, pitch: 0, duration: 500 }, { originalEvent }),
    );
    frame.append(this.button);
    map.on('rotate', () => this.turn());
    map.on('pitch', () => this.turn());
  }

  place({ x, y }: ScreenPoint) {
    Object.assign(this.button.style, { left: `${x}px`, top: `${y}px` });
    this.isPlaced = true;
    this.turn();
  }

  private turn() {
    const [bearing, pitch] = [this.map.getBearing(), this.map.getPitch()];
    const isNorthUp = Math.abs(bearing) < 0.5 && pitch < 0.5;
    this.button.hidden = isNorthUp || !this.isPlaced;
    const needle = this.button.firstElementChild as SVGElement;
    needle.style.transform = `rotateX(${pitch}deg) rotateZ(${-bearing}deg)`;
  }
}
