import { HOME_VIDEOS } from '../data/homeVideos';
import { SHOWCASE_VIDEOS } from '../data/showcase';
import { written } from './layout';

interface Clip {
  title: string;
  seconds: number;
}

const short = (title: string): Clip => ({ title, seconds: 24 });
/** Parts of it are shown with the steps of an installation, the last one until 3:12. */
const whole = (title: string): Clip => ({ title, seconds: 200 });

const GUIDES: Readonly<Record<string, Clip>> = {
  guideWired01: whole('Fitting the tracker'),
  guideVoice01: short('Listening to your vehicle'),
  guideWisp001: short('Turning on the wireless tracker'),
  guideNimbo2w: short('A tracker with a SIM card, for two wheels'),
  guideNimbo4w: short('A tracker with a SIM card, for all others'),
  guideChoice1: short('By yourself or with a mechanic'),
  guideFourWir: whole('Four wires, step by step'),
};

/** The guides by the `type` of their pages, which counts from 1. */
export const guideOf = (type: number): string | undefined => Object.keys(GUIDES)[type - 1];

/** The videos that the demonstration has, by their ids. */
export const CLIPS: ReadonlyMap<string, Clip> = new Map([
  ...[...HOME_VIDEOS, ...SHOWCASE_VIDEOS].map(({ ytvid, title }) => [ytvid, short(title)] as const),
  ...Object.entries(GUIDES),
]);

/** How the clip looks: a vehicle on its way through the evening; a player moves it and the sun. */
export const scene = ({ title }: Clip): string => `
<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 480 270">
  <linearGradient id="sky" x2="0" y2="1"><stop stop-color="#2b3a67"/><stop offset="1" stop-color="#f6a15b"/></linearGradient>
  <rect width="480" height="270" fill="url(#sky)"/>
  <circle id="sun" cx="340" cy="130" r="26" fill="#ffe2a8"/>
  <path d="M0 190L70 130L130 175L220 110L310 180L380 140L480 195V270H0Z" fill="#3d2f4d"/>
  <path d="M0 205H480V270H0Z" fill="#26222c"/>
  <path d="M0 236H480" stroke="#f4f1ee" stroke-width="3" stroke-dasharray="28 22"/>
  <g id="vehicle" transform="translate(60)">
    <path d="M-46 214c0-14 8-17 20-18l14-14c4-4 8-5 14-5h18c8 0 12 3 17 9l9 10c10 1 14 5 14 13v9H-46Z" fill="#ffb400"/>
    <path d="M-9 195l11-11c2-1 4-2 7-2h4v13ZM18 182h6c5 0 8 2 11 6l5 7H18Z" fill="#26222c"/>
    <g fill="#0a0808" stroke="#cfc8c0" stroke-width="4"><circle cx="-24" cy="219" r="9"/><circle cx="36" cy="219" r="9"/></g>
  </g>
  <text x="24" y="42" fill="#fff" font-family="system-ui, sans-serif" font-size="18" font-weight="600">${written(title)}</text>
</svg>`;
