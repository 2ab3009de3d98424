/*
 * Draws four pictures about SIM cards and plans: a plan that ran out, a blocked card, a card that
 * does not work, and one card replaced by another. They combine ready parts such as phones, cards,
 * plants and persons with a few paths. Small helpers repeat list entries, captions and the walking
 * woman, who appears in two pictures with different clothes. Colours come in three ways: as a
 * single colour, as a palette, or from a theme name that selects a fixed set.
 */
import { THEMES, type ThemeName, type ThemePalette } from '../../theme';
import { lettering } from '../parts/lettering';
import { type Clothes, person } from '../parts/person';
import { phone } from '../parts/phone';
import { plant, simCard } from '../parts/things';
import { picture } from '../picture';
import type { Shape } from '../shapes';

/**
 * Shared by the people of the first two pictures; the walking woman has a skin colour of her own.
 */
const SKIN = '#F0A8AC';
const SLATE = '#2F3542';

/** A short tag over two lines of text. */
const entry = (x: number, y: number, tag?: string): Shape[] => [
  { rect: [x, y, 14, 4.6, 1], fill: tag },
  {
    path: `M${x + 0.6} ${y + 9}H${x + 48}M${x + 0.6} ${y + 13.4}H${x + 36}`,
    stroke: '#DADCE0',
    strokeWidth: 1.8,
    strokeLinecap: 'round',
  },
];

/** A plan has run out: one of several is pulled out of a list. */
export const SubscriptionExp = picture<{ colorPrimary?: string }>({
  size: [191, 170],
  keepsScale: true,
  // The entries at y 40 and 104 leave a gap, and the highlighted entry fills it from 62 to 92. It
  // starts at x 50 while the phone starts at 72, so it sticks out 22 to the left, and it must come
  // after the phone to be seen whole. Its faint shadow is the same rectangle moved by 1 and 1.6.
  // The given colour goes to the tags and to this entry.
  shapes: ({ colorPrimary }) => [
    plant(162, 169, 1.5, '#E3E5E8'),
    plant(176, 169, 0.9, '#D5D8DC'),
    ...phone(72, 1, 84, 168, { frame: '#1F2126', screen: '#FFFFFF' }),
    {
      path: 'M83 21H91M83 24H91M83 27H91M143.4 26.6L146 29.4',
      stroke: SLATE,
      strokeWidth: 1.4,
      strokeLinecap: 'round',
    },
    { circle: [141, 24, 3.2], stroke: SLATE, strokeWidth: 1.4 },
    ...entry(84, 40, colorPrimary),
    ...entry(84, 104, colorPrimary),
    ...entry(84, 130, colorPrimary),
    // What is pulled out stands in front of the rest
    { rect: [51, 63.6, 86, 30, 5], fill: '#000000', fillOpacity: 0.12 },
    { rect: [50, 62, 86, 30, 5], fill: colorPrimary },
    { rect: [59, 69, 18, 5.4, 1.4], fill: '#FFFFFF' },
    {
      path: 'M60 80H126M60 85.6H110',
      stroke: '#F1F3F5',
      strokeWidth: 2.2,
      strokeLinecap: 'round',
    },
    { rect: [0, 168.7, 191, 0.8], fill: SLATE },
    person(
      24,
      68,
      7.7,
      {
        nearArm: [
          [-1.5, 3.9],
          [-1, 6.3],
        ],
        farArm: [
          [1.6, 3.5],
          [3.4, 2.2],
        ],
        nearLeg: [[-0.9, 8.9], [-2.2, 11.9], 28],
        farLeg: [
          [1, 9],
          [1.4, 12.4],
        ],
      },
      {
        skin: SKIN,
        hair: '#24262E',
        hairStyle: 'ponytail',
        top: '#D5D9DE',
        trousers: '#2B2E36',
        shoes: '#2B2E36',
      },
    ),
  ],
});

/** A SIM card is blocked, and somebody wonders why. */
export const BlockedSim = picture<{ theme?: ThemePalette }>({
  size: [272, 165],
  keepsScale: true,
  // Only the woman's top follows the palette. The white cross is centred on the red disc: its
  // strokes run 9.5 each way from (128, 26), so disc and cross must be moved together. The
  // contacts have the colour of the card, which makes them look like gaps in the chip.
  shapes: ({ theme = THEMES.AMBER.palette }) => [
    simCard(22, 14, 4.6, { card: '#E9DFC8', chip: '#E0A82E', contacts: '#E9DFC8' }),
    { circle: [128, 26, 25], fill: '#D0021B' },
    {
      path: 'M118.5 16.5L137.5 35.5M137.5 16.5L118.5 35.5',
      stroke: '#FFFFFF',
      strokeWidth: 5.4,
      strokeLinecap: 'round',
    },
    { ellipse: [205, 160.5, 34, 3.6], fill: '#000000', fillOpacity: 0.3 },
    { ellipse: [255, 160.5, 14, 2.6], fill: '#000000', fillOpacity: 0.3 },
    plant(255, 160, 0.56, '#9DB08F'),
    person(
      200,
      34,
      9.6,
      {
        facesLeft: true,
        breadth: 0.5,
        nearArm: [
          [1.9, 3.9],
          [0.5, 5],
        ],
        farArm: [
          [-1.5, 4.2],
          [-1, 1.7],
        ],
      },
      {
        skin: SKIN,
        hair: '#1D1E24',
        hairStyle: 'long',
        top: theme.Primary,
        trousers: '#26272D',
        shoes: '#9AA0A8',
      },
    ),
  ],
});

/** A woman who walks to the left, 14 sizes high. */
const walking = (x: number, y: number, size: number, look: Partial<Clothes>): Shape =>
  person(
    x,
    y,
    size,
    {
      facesLeft: true,
      nearArm: [
        [-0.8, 4.3],
        [-2.2, 6.2],
      ],
      farArm: [
        [0.9, 4.4],
        [1.4, 6.8],
      ],
      nearLeg: [[1.5, 8.8], [3.2, 11.7], 24],
      farLeg: [
        [-1, 9],
        [-1.5, 12.4],
      ],
    },
    {
      skin: '#FFB8B8',
      hair: '#111111',
      hairStyle: 'long',
      top: '#CEB56D',
      trousers: '#222222',
      shoes: '#F3F3F3',
      ...look,
    },
  );

/**
 * Both may be left out, which gives the dark colours and a visible cross.
 */
interface SimStatus {
  theme?: ThemeName;
  /** The card stands for one that will work soon. */
  hideCross?: boolean;
}

/** The SIM card of a tracker does not work. */
export const SimDisable = picture<SimStatus>({
  size: [189, 115],
  shapes({ theme, hideCross }) {
    // Six colours are read by position, and since each is a string, the compiler would not notice
    // two that were swapped. Both lists must keep the order of the names on the left. The shadow
    // is white in the dark set so that it still shows on a dark ground.
    const [hair, top, shoes, shadow, chip, card] =
      theme === 'Ocean' || theme === 'VerdiLight'
        ? ['#000000', '#8FD7FF', '#777777', '#000000', '#D09B00', '#F1D39A']
        : ['#222222', '#CEB56D', '#F3F3F3', '#FFFFFF', '#CEB56D', '#3D3D3D'];
    // Hair, top and shoes replace the defaults of the walking woman; her skin and trousers stay.
    // When the cross is hidden, an empty list is spread and adds no shapes. Ring and cross share
    // the centre (87.8, 22.8), so they have to move as a pair.
    return [
      { ellipse: [134, 111, 22, 1.6], fill: shadow, fillOpacity: 0.3 },
      { ellipse: [172.7, 111, 7, 1.2], fill: shadow, fillOpacity: 0.3 },
      plant(172.7, 111, 0.42, '#A1BF93'),
      walking(133, 13, 7.4, { hair, top, shoes }),
      simCard(20, 19, 2.92, { card, chip, contacts: card }),
      ...(hideCross
        ? []
        : ([
            { circle: [87.8, 22.8, 15.5], stroke: '#E74141', strokeWidth: 0.8 },
            {
              path: 'M83 18L92.6 27.6M92.6 18L83 27.6',
              stroke: '#E74141',
              strokeWidth: 3.2,
              strokeLinecap: 'round',
            },
          ] as const)),
    ];
  },
});

/**
 * Each text is set 11 below the one before and centred on x. Two lines at the default height stand
 * at 151.6 and 162.6; an empty list gives no shapes.
 */
const caption = (x: number, lines: readonly string[], y = 151.6): Shape[] =>
  lines.map((text, i) =>
    lettering(x, y + i * 11, text, { size: 6.2, color: '#999999', weight: 1.1, align: 'middle' }),
  );

/** To listen to a vehicle, its SIM card is replaced by one for calls. */
export const VMIntroImage = picture({
  size: [286, 196],
  // The captions below the cards are centred 32 to the right of each card's own x: 0 gives 32 and
  // 122 gives 154. The two arrows span x 79.6 to 106.4, whose middle is the 93 used for the word
  // between the cards. Move a card or the arrows and the matching caption has to follow. Only the
  // shoes of the woman differ from her defaults here.
  shapes: () => [
    { ellipse: [215, 185.4, 14, 1.7], fill: '#888888', fillOpacity: 0.3 },
    { ellipse: [270, 185.4, 14, 1.7], fill: '#888888', fillOpacity: 0.3 },
    walking(240, 21, 12.4, { shoes: '#DDDDDD' }),
    simCard(0, 59, 2.64, { card: '#C09600', chip: '#B97714', contacts: '#CEAA2A' }),
    simCard(122, 59, 2.64, { card: '#841919', chip: '#B97714', contacts: '#841919' }),
    {
      path: 'M79.6 92V87.4Q79.6 85 82 85H105M100.6 80.4L105.4 85L100.6 89.6M106.4 95V99.6Q106.4 102 104 102H81M85.4 97.4L80.6 102L85.4 106.6',
      stroke: '#FFBE00',
      strokeWidth: 2.6,
      strokeLinecap: 'round',
      strokeLinejoin: 'round',
    },
    ...caption(93, ['Replace'], 117),
    ...caption(32, ['Tarvo Provided', 'Data SIM']),
    ...caption(154, ['Your Calling +', 'Data SIM']),
  ],
});
