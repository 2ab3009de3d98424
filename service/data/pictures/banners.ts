/*
 * Draws an SVG for each banner from its colour and its two lines of text, and files it under the
 * banner's image name without the `.png`.
 */
import { BANNERS } from '../banners';

/**
 * Later shapes cover earlier ones, so the road comes before the car. The wheels end at 196 + 1.5 ×
 * 72 = 304, about on the road's middle line at 303. Title and text go into the markup as they are,
 * so a `&` or `<` in them must already be written as an entity.
 */
const picture = ({ color, title, text }: (typeof BANNERS)[number]) => `
<svg xmlns="http://www.w3.org/2000/svg" width="800" height="320" viewBox="0 0 800 320">
  <linearGradient id="sky" x2="1" y2="1"><stop stop-color="${color}"/><stop offset="1" stop-color="#14110f"/></linearGradient>
  <rect width="800" height="320" fill="url(#sky)"/>
  <circle cx="716" cy="76" r="44" fill="#ffbe00" opacity=".9"/>
  <path d="M430 250L540 150L610 215L700 120L800 215V320H400Z" fill="#000" opacity=".28"/>
  <path d="M0 286H800V320H0Z" fill="#000" opacity=".45"/>
  <path d="M0 303H800" stroke="#f4f1ee" stroke-width="4" stroke-dasharray="44 32" opacity=".8"/>
  <g transform="translate(560 196) scale(1.5)">
    <path d="M-46 56c0-14 8-17 20-18l14-14c4-4 8-5 14-5h18c8 0 12 3 17 9l9 10c10 1 14 5 14 13v9H-46Z" fill="#f4f1ee"/>
    <path d="M-9 37l11-11c2-1 4-2 7-2h4v13ZM18 24h6c5 0 8 2 11 6l5 7H18Z" fill="${color}"/>
    <g fill="#14110f" stroke="#cfc8c0" stroke-width="4"><circle cx="-24" cy="61" r="9"/><circle cx="36" cy="61" r="9"/></g>
  </g>
  <g fill="#fff" font-family="'Nunito Sans', system-ui, sans-serif">
    <text x="44" y="130" font-size="42" font-weight="800">${title}</text>
    <text x="44" y="182" font-size="30" opacity=".9">${text}</text>
  </g>
</svg>`;

export const BANNER_PICTURES: Readonly<Record<string, string>> = Object.fromEntries(
  BANNERS.map((banner) => [banner.img.replace('.png', ''), picture(banner)]),
);
