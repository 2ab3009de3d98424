/*
 * Composes the tour's scenes as SVG text from a few helpers that place icons, discs, cards and
 * rings. Each scene is a function of a set of colours, so its layout is written once and drawn for
 * each theme. The videos reuse three of the scenes with the amber colours and a lighter `quiet`,
 * on a ground of their own. Their square view box, 630 wide from 85 -90, keeps the scene's middle,
 * 400 225, in its centre.
 */
import icons from '@iconify-json/mdi/icons.json' with { type: 'json' };

/** The pictures of the tour: a few large signs around a phone, in the colours of each theme. */

const WIDTH = 800;
const HEIGHT = 450;

interface Colours {
  accent: string;
  /** On the accent. */
  ink: string;
  card: string;
  line: string;
  quiet: string;
}

/**
 * The keys end the file names of the tour's pictures. `amber` must stay, since the videos take
 * their colours from it.
 */
const THEMES: Readonly<Record<string, Colours>> = {
  amber: { accent: '#ffbe00', ink: '#0a0808', card: '#222222', line: '#3d3d3d', quiet: '#777777' },
  ocean: { accent: '#00a8e2', ink: '#ffffff', card: '#ffffff', line: '#dce2ea', quiet: '#9fb3c6' },
};

type Name = keyof typeof icons.icons;

/**
 * `x` and `y` are the middle, not the corner. The icons are drawn in a field of 24, so a size of
 * 76 at 560 100 moves the corner to 522 62 and scales by 76 / 24. Their shapes use the current
 * colour, which is why `color` is set on the group.
 */
const sign = (name: Name, x: number, y: number, size: number, colour: string) =>
  `<g transform="translate(${x - size / 2} ${y - size / 2}) scale(${size / 24})" color="${colour}">${icons.icons[name].body}</g>`;

/** A sign on a disc. */
const badge = (name: Name, x: number, y: number, r: number, ground: string, colour: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${ground}"/>${sign(name, x, y, r * 1.2, colour)}`;

/**
 * Unlike `sign`, this takes the upper left corner. Inside, `card` is the fill colour and hides the
 * function's own name.
 */
const card = (x: number, y: number, width: number, height: number, { card, line }: Colours) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="18" fill="${card}" stroke="${line}" stroke-width="2"/>`;

/**
 * Three rings, each 26 wider and fainter: from 52 they have radii 52, 78 and 104, with opacities
 * 0.6, 0.4 and 0.2. `from` should exceed the radius of the badge in the middle, or the badge
 * covers them.
 */
const waves = (x: number, y: number, from: number, colour: string) =>
  [0, 1, 2]
    .map(
      (step) =>
        `<circle cx="${x}" cy="${y}" r="${from + step * 26}" stroke="${colour}" stroke-width="3" fill="none" opacity="${0.6 - step * 0.2}"/>`,
    )
    .join('');

/**
 * Later elements cover earlier ones, so the order within a scene matters.
 */
const PAGES: Readonly<Record<string, (colours: Colours) => string>> = {
  // The motorcycle sits at 430 225, halfway up the route's stretch from 300 to 150. Moving the
  // route means moving the badge, the marker and the starting dot too.
  live: (colours) => `
    ${card(130, 55, 540, 340, colours)}
    <g stroke="${colours.line}" stroke-width="14" fill="none">
      <path d="M132 150H668M132 300H668M250 57V393M430 57V393M560 57V393M132 240L360 57"/>
    </g>
    <path d="M250 360V300H430V150H560V130" stroke="${colours.accent}" stroke-width="10" fill="none" stroke-linejoin="round" stroke-linecap="round"/>
    ${waves(430, 225, 52, colours.accent)}
    ${badge('motorbike', 430, 225, 44, colours.accent, colours.ink)}
    ${sign('map-marker', 560, 100, 76, colours.accent)}
    <circle cx="250" cy="360" r="12" fill="${colours.accent}"/>`,
  // The cards stand 103 apart, and each badge is 42 below its card's top, half the height of 84.
  alerts: (colours) => `
    ${waves(250, 235, 100, colours.quiet)}
    ${badge('motorbike', 250, 235, 84, colours.card, colours.accent)}
    ${card(420, 80, 270, 84, colours)}
    ${badge('bell-ring', 464, 122, 26, colours.accent, colours.ink)}
    ${card(420, 183, 270, 84, colours)}
    ${badge('engine', 464, 225, 26, colours.accent, colours.ink)}
    ${card(420, 286, 270, 84, colours)}
    ${badge('map-marker', 464, 328, 26, colours.accent, colours.ink)}
    <g stroke="${colours.quiet}" stroke-width="10" stroke-linecap="round">
      <path d="M510 110H650M510 134H600M510 213H630M510 237H660M510 316H660M510 340H590"/>
    </g>`,
  // Dashes of 2 with round ends 8 wide show as a row of dots.
  lock: (colours) => `
    ${card(110, 70, 170, 310, colours)}
    <circle cx="195" cy="355" r="9" fill="${colours.line}"/>
    ${badge('lock', 195, 200, 52, colours.accent, colours.ink)}
    <path d="M310 225H420" stroke="${colours.accent}" stroke-width="8" stroke-dasharray="2 22" stroke-linecap="round"/>
    ${sign('motorbike', 570, 225, 260, colours.quiet)}
    ${badge('engine-off', 570, 215, 44, colours.accent, colours.ink)}`,
  // Bars grow upwards from 330, so `y` is 330 less the height: the last, 180 high, starts at 150.
  // It alone has the accent.
  fuel: (colours) => `
    ${badge('gas-station', 220, 225, 100, colours.accent, colours.ink)}
    ${card(380, 80, 310, 290, colours)}
    ${[120, 90, 150, 110, 180]
      .map((height, place) => {
        const colour = place === 4 ? colours.accent : colours.quiet;
        return `<rect x="${412 + place * 52}" y="${330 - height}" width="32" height="${height}" rx="6" fill="${colour}"/>`;
      })
      .join('')}
    <path d="M404 340H666" stroke="${colours.line}" stroke-width="4"/>`,
  // The lines come first, so that the middle badge and the accounts cover their ends. The four
  // places listed must match those ends.
  help: (colours) => `
    <path d="M400 225L190 130M400 225L190 320M400 225L610 130M400 225L610 320" stroke="${colours.accent}" stroke-width="6" stroke-dasharray="2 16" stroke-linecap="round"/>
    ${waves(400, 225, 96, colours.accent)}
    ${badge('heart-pulse', 400, 225, 82, colours.accent, colours.ink)}
    ${[
      [190, 130],
      [190, 320],
      [610, 130],
      [610, 320],
    ]
      .map(([x = 0, y = 0]) => badge('account', x, y, 50, colours.card, colours.quiet))
      .join('')}`,
};

/**
 * Without a view box, a scene's units are pixels of the 800 by 450 picture.
 */
const draw = (page: (colours: Colours) => string, colours: Colours) =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${WIDTH}" height="${HEIGHT}" style="display:block">${page(colours)}</svg>`;

/**
 * Every scene in every theme, such as `tour-live-amber`: five scenes and two themes make ten
 * pictures.
 */
export const TOUR_PICTURES = Object.fromEntries(
  Object.entries(PAGES).flatMap(([name, page]) =>
    Object.entries(THEMES).map(([theme, colours]) => [
      `tour-${name}-${theme}`,
      draw(page, colours),
    ]),
  ),
);

/** The same scenes at night, for the videos about them; people see them as squares. */
export const VIDEO_PICTURES = Object.fromEntries(
  ['live', 'lock', 'help'].map((name) => [
    `video-${name}`,
    `<svg xmlns="http://www.w3.org/2000/svg" width="480" height="480" viewBox="85 -90 630 630" style="display:block">
      <rect x="85" y="-90" width="630" height="630" fill="#26345f"/>
      ${PAGES[name]?.({ ...THEMES.amber!, quiet: '#9fb3c6' })}
    </svg>`,
  ]),
);
