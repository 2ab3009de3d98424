/*
 * Draws a person holding up a phone beside a much larger phone with a bell in a speech bubble. A
 * factory that isn't exported takes a palette and returns a finished picture, and it is called
 * twice while the module loads. The results take no theme themselves, so whoever shows one has to
 * choose between the dark and the light version.
 */
import { person } from '../parts/person';
import { ringingBell } from '../parts/signs';
import { plant } from '../parts/things';
import { picture } from '../picture';

interface Colors {
  /**
   * The names in the tuple are labels and aren't checked, so frame, pane and light must be given
   * in this order. Light is painted at half opacity over the pane.
   */
  window: readonly [frame: string, pane: string, light: string];
  shadow: string;
  pot: string;
  /**
   * Used for the large phone's edge, for the bubble and, at 20 percent, for the bubble's shadow.
   */
  accent: string;
  /**
   * Also draws the bell on the bubble, so it has to contrast with the accent.
   */
  screen: string;
}

/** Somebody holds up a phone, as nothing rings yet. */
const noNotification = ({ window: [frame, pane, light], shadow, pot, accent, screen }: Colors) =>
  picture({
    size: [285, 235],
    // The large phone is two nearly equal outlines: the accent one reaches 284.6 and the one over
    // it 282, which leaves a thin coloured edge at the right. The bubble's shadow is set so that 7
    // units show at the right and below. The small phone comes after the person, whose hand ends
    // at about 156.4, 46. Both of its rectangles turn around 158, 39, the centre of the outer one,
    // and would drift apart with different centres.
    shapes: () => [
      { rect: [48, 43, 179, 126], fill: frame },
      { rect: [59, 54, 157, 105], fill: pane },
      { path: 'M88 54H101L137 159H124zM108 54H142L178 159H144z', fill: light, fillOpacity: 0.5 },
      { ellipse: [138, 226, 137.5, 8], fill: shadow },
      plant(53, 212, 1.9, '#C7DFC6'),
      { path: 'M34 207H72V213.4H34zM37 213H69L66 224H40z', fill: pot },
      {
        path: 'M195.4 0H277Q285 0 284.6 8L273 175Q272.4 183 264.4 183H183Q175 183 175.4 175L187.4 8Q188 0 195.4 0z',
        fill: accent,
      },
      {
        path: 'M195.4 0H274.4Q282.4 0 282 8L270.4 175Q269.8 183 261.8 183H183Q175 183 175.4 175L187.4 8Q188 0 195.4 0z',
        fill: screen,
        fillOpacity: 0.7,
      },
      {
        path: 'M190.6 15H277.6Q279.8 15 279.6 17L269 168Q268.8 170 266.6 170H179.4Q177 170 177.2 168L188 17Q188.2 15 190.6 15z',
        fill: screen,
      },
      { rect: [215, 7, 35, 3, 1.5], fill: screen },
      { circle: [220, 176.4, 3.2], fill: screen },
      { rect: [179, 57, 87, 74, 8], fill: accent, fillOpacity: 0.2 },
      { path: 'M213 120H241V145z', fill: accent },
      { rect: [150, 50, 109, 74, 8], fill: accent },
      {
        path: 'M147 54L144.6 51.6M150.6 49L149 45.4M144.4 60H141.4',
        stroke: accent,
        strokeWidth: 1.6,
        strokeLinecap: 'round',
      },
      ringingBell(204.6, 86, 2.9, screen),
      person(
        108,
        21,
        15.6,
        {
          nearArm: [
            [-1.7, 3.8],
            [-0.6, 5.2],
          ],
          farArm: [
            [1.9, 2.9],
            [3.1, 1.6],
          ],
          nearLeg: [[-0.9, 9], [-1.5, 12.1], 26],
          farLeg: [
            [1.1, 9.1],
            [1.5, 12.7],
          ],
        },
        {
          skin: '#FF8C7B',
          hair: '#222222',
          hairStyle: 'short',
          top: '#205B75',
          trousers: '#1B1B1E',
          shoes: '#EEEEEE',
        },
      ),
      { rect: [155, 33, 6, 12, 1.2], fill: '#111111', transform: 'rotate(14 158 39)' },
      { rect: [155.6, 33.8, 4.4, 10, 0.8], fill: '#777777', transform: 'rotate(14 158 39)' },
    ],
  });

/**
 * The dark version: a near-black screen under a bright accent.
 */
export const WirelessNoNotif = noNotification({
  window: ['#666666', '#333333', '#888888'],
  shadow: '#666666',
  pot: '#555555',
  accent: '#FFBE00',
  screen: '#111111',
});

/**
 * The light version, with the same drawing and other colours; a change to the shapes in the
 * factory reaches both.
 */
export const WirelessNoNotifOcean = noNotification({
  window: ['#999999', '#CCCCCC', '#AAAAAA'],
  shadow: '#AAAAAA',
  pot: '#999999',
  accent: '#00A8E2',
  screen: '#EEEEEE',
});
