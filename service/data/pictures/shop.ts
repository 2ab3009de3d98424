/** The trackers on sale, and what is on offer for them. */

/** A tracker by its case: where it blinks, and what hangs on it. */
const tracker = (face: string, light: string, more: string) => `
<svg xmlns="http://www.w3.org/2000/svg" width="640" height="384" viewBox="0 0 320 192">
  <linearGradient id="ground" x2="0" y2="1"><stop stop-color="#f6f3ee"/><stop offset="1" stop-color="#dcd6cc"/></linearGradient>
  <linearGradient id="face" x2="0" y2="1"><stop stop-color="${face}"/><stop offset="1" stop-color="#15171c"/></linearGradient>
  <rect width="320" height="192" fill="url(#ground)"/>
  <ellipse cx="160" cy="158" rx="92" ry="9" fill="#000" opacity=".18"/>
  ${more}
  <rect x="92" y="52" width="136" height="98" rx="16" fill="url(#face)"/>
  <rect x="92" y="52" width="136" height="98" rx="16" fill="none" stroke="#fff" stroke-opacity=".16" stroke-width="2"/>
  <circle cx="206" cy="74" r="5" fill="${light}"/>
  <circle cx="206" cy="74" r="11" fill="${light}" opacity=".25"/>
  <path d="M126 118l14-24h22l10 10 18 2v12Z" fill="#fff" opacity=".9"/>
  <g fill="#15171c" stroke="#fff" stroke-width="3"><circle cx="138" cy="120" r="7"/><circle cx="178" cy="120" r="7"/></g>
</svg>`;

/**
 * Painted before the case, which hides their first 2 units: they start at 226, and the case ends
 * at 228.
 */
const wires = ['#d0342c', '#1f1f1f', '#f0b400']
  .map((color, i) => {
    // The wires leave the case 14 apart and draw together to 6 apart. The first goes from 84 to 84
    // + 30 = 114, the last from 112 to 112 + 14 = 126.
    const y = 84 + i * 14;
    return `<path d="M226 ${y}c44 0 34 ${40 - i * 12} 84 ${30 - i * 8}" fill="none" stroke="${color}" stroke-width="5"/>`;
  })
  .join('');
/**
 * Reaches down to 64, while the case begins at 52, so the lower 12 units vanish behind it and the
 * battery seems to stick out at the top.
 */
const battery = `
  <rect x="112" y="34" width="96" height="30" rx="9" fill="#2e7d4f"/>
  <rect x="140" y="28" width="40" height="10" rx="4" fill="#1d5535"/>`;
/**
 * Begins at 222, so its left 6 units lie behind the case.
 */
const card = `
  <path d="M222 96h38l12 12v48h-50Z" fill="#f1d39a"/>
  <rect x="234" y="116" width="26" height="22" rx="4" fill="#d09b00"/>`;

/**
 * The months and the price are plain words in the picture, tied to no plan data; when an offer
 * changes, they must be changed here by hand and the picture drawn again.
 */
const planOffer = `
<svg xmlns="http://www.w3.org/2000/svg" width="800" height="400" viewBox="0 0 800 400">
  <linearGradient id="sky" x2="1" y2="1"><stop stop-color="#2b3f8f"/><stop offset="1" stop-color="#141021"/></linearGradient>
  <rect width="800" height="400" fill="url(#sky)"/>
  <g fill="#ffbe00"><circle cx="640" cy="150" r="92" opacity=".25"/><circle cx="640" cy="150" r="66"/></g>
  <g font-family="'Nunito Sans', system-ui, sans-serif" fill="#fff">
    <text x="640" y="168" font-size="52" font-weight="800" text-anchor="middle" fill="#141021">+1</text>
    <text x="52" y="150" font-size="48" font-weight="800">A month on top</text>
    <text x="52" y="214" font-size="34" opacity=".9">13 months of data for ₹1999</text>
  </g>
  <path d="M0 330H800V400H0Z" fill="#000" opacity=".45"/>
  <path d="M0 365H800" stroke="#f4f1ee" stroke-width="4" stroke-dasharray="44 32" opacity=".8"/>
</svg>`;

/**
 * The tracker pictures share the gradient ids `ground` and `face` with different colours for
 * `face`, so two of them in one page would clash. The drawing script shows one at a time. The keys
 * are file names that the showcase also uses.
 */
export const SHOP_PICTURES: Readonly<Record<string, string>> = {
  'tracker-brask': tracker('#4a5468', '#39d98a', wires),
  'tracker-wisp': tracker('#35606b', '#5bc8ff', battery),
  'tracker-nimbo': tracker('#5f4a72', '#ffbe00', card),
  'banner-plan': planOffer,
};
