/** The moving picture of what is new: a ride that is played back. */

const SIZE = 450;
/**
 * Twelve steps need 13 frames, as the start counts too. One round lasts 12 × 110 + 1800 = 3120 ms.
 */
const STEPS = 12;
/** In ms; the whole ride is looked at for a while. */
const [STEP, REST] = [110, 1800];

/**
 * In units of the 600 wide view box. The faint road, the ridden part and the moving dot share it;
 * the white circle repeats its first point, 90 420, by hand.
 */
const ROAD = 'M90 420L190 420L240 300L370 300L430 180L520 180';

/**
 * `done` runs from 0 to 1. With `pathLength` 100 the dash is a percentage: 0.25 paints 25, and the
 * gap of 200 keeps a second dash from showing. The dot's offset of 25% puts it at the dash's end.
 */
const frame = (done: number) => `
<svg xmlns="http://www.w3.org/2000/svg" width="${SIZE}" height="${SIZE}" viewBox="0 0 600 600">
  <rect width="600" height="600" fill="#1f2a3a"/>
  <g stroke="#33435a" stroke-width="12" fill="none">
    <path d="M0 420H600M0 300H600M0 180H600M0 60H600M110 0L190 520M330 0L370 520M520 0V520"/>
  </g>
  <path d="M440 330h70v70h-70ZM210 90h90v60h-90ZM30 210h80v60H30Z" fill="#28374b"/>
  <path d="${ROAD}" stroke="#ffbe00" stroke-opacity=".25" stroke-width="14" fill="none" stroke-linecap="round" stroke-linejoin="round"/>
  <path d="${ROAD}" pathLength="100" stroke="#ffbe00" stroke-width="14" fill="none" stroke-linecap="round" stroke-linejoin="round" stroke-dasharray="${done * 100} 200"/>
  <circle cx="90" cy="420" r="13" fill="#fff" stroke="#1f2a3a" stroke-width="5"/>
  <g style="offset-path: path('${ROAD}'); offset-distance: ${done * 100}%; offset-rotate: 0deg">
    <circle r="30" fill="#ffbe00" opacity=".25"/><circle r="17" fill="#ffbe00" stroke="#fff" stroke-width="5"/>
  </g>
  <rect y="480" width="600" height="120" fill="#14110f"/>
  <g fill="#fff" font-family="'Nunito Sans', system-ui, sans-serif" text-anchor="middle">
    <text x="300" y="532" font-size="34" font-weight="800">Play your rides back</text>
    <text x="300" y="572" font-size="24" opacity=".85">Open a day, and press play</text>
  </g>
</svg>`;

/**
 * Both lists must stay equally long, as they are paired by index.
 */
export const INTRODUCTION = {
  frames: Array.from({ length: STEPS + 1 }, (_, step) => frame(step / STEPS)),
  delays: Array.from({ length: STEPS + 1 }, (_, step) => (step < STEPS ? STEP : REST)),
};
