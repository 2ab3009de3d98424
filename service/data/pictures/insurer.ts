/**
 * Builds the insurer's pictures as SVG text, keyed by the names under which the drawing script
 * saves them. The view box here equals the size, so content is placed in pixels from the upper
 * left corner. The sign is written once: it stands alone at 72 by 72, and in the wide name plate,
 * where a shift of 14 down centres it in the height of 100.
 */
const svg = (width: number, height: number, content: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${content}</svg>`;

/** The insurer's sign: a leaf in a shield. */
const SIGN = `
  <path d="M36 4L64 14V36C64 52 52 63 36 68C20 63 8 52 8 36V14Z" fill="#1f8a5b"/>
  <path d="M22 46C20 28 32 20 52 20C52 38 42 50 26 48L38 32" fill="#fff" stroke="#1f8a5b" stroke-width="2.5"/>`;

/**
 * The group sets no stroke colour, so a path without its own would stay invisible. A path may
 * override the missing fill, as in `benefit-test`.
 */
const icon = (content: string) =>
  svg(
    90,
    120,
    `<g fill="none" stroke-width="6" stroke-linecap="round" stroke-linejoin="round">${content}</g>`,
  );

/** The insurer's name, and what stands for its services. */
export const INSURER_PICTURES: Readonly<Record<string, string>> = {
  insurer: svg(
    850,
    100,
    `<rect width="850" height="100" rx="14" fill="#fff"/><g transform="translate(190 14)">${SIGN}</g>
     <text x="280" y="67" font-family="'Nunito Sans', system-ui, sans-serif" font-size="50" font-weight="800" fill="#1f8a5b">Suraksha General</text>`,
  ),
  'insurer-mark': svg(72, 72, SIGN),
  'benefit-doctor': icon(
    '<path stroke="#0b5a7d" d="M18 20V44A22 22 0 0 0 62 44V20M18 20H26M62 20H54M40 66V80A18 18 0 0 0 76 80V70"/><circle cx="76" cy="62" r="8" stroke="#0b5a7d"/>',
  ),
  'benefit-test': icon(
    '<path stroke="#8e2a22" d="M30 16H60M36 16V86A9 9 0 0 0 54 86V16"/><path stroke="#8e2a22" d="M37 58H53V86A8 8 0 0 1 37 86Z" fill="#8e2a22"/>',
  ),
  'benefit-checkup': icon(
    '<path stroke="#285f1c" d="M45 98C16 78 8 62 8 46A19 19 0 0 1 45 36A19 19 0 0 1 82 46C82 62 74 78 45 98Z"/><path stroke="#285f1c" d="M18 60H34L42 46L52 72L58 60H72"/>',
  ),
};
