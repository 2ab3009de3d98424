/*
 * Draws a credit with three lines of lettering on the left and a seated figure on the right who
 * reaches up to a heart. Everything is fixed, with no theme or properties.
 */
import { lettering } from '../parts/lettering';
import { person } from '../parts/person';
import { heart, plant } from '../parts/things';
import { picture } from '../picture';

const PINK = '#E79090';
/**
 * Used for the lettering at half opacity and for the figure's top at full strength, so the same
 * value looks paler in the text.
 */
const GREY_BLUE = '#808EA8';

/** Where the application comes from. */
export const MadeWithLove = picture({
  size: [260, 113],
  // The lettering is grouped to fade as one. The raised hand ends at about 214 - 1.4 * 7.4 = 203.6
  // and 55 - 2.4 * 7.4 = 37.2, just below the heart, so moving one calls for moving the other.
  shapes: () => [
    {
      opacity: 0.5,
      group: [
        lettering(4, 22, 'Made with', { size: 11, color: GREY_BLUE, weight: 1.3 }),
        lettering(5, 43, 'Love', { size: 30, color: PINK, weight: 1.7 }),
        lettering(4, 84, 'In India', { size: 11, color: GREY_BLUE, weight: 1.3 }),
      ],
    },
    plant(246, 110, 0.75, '#7C8A45'),
    { rect: [122, 110, 138, 1], fill: '#3A3F4A' },
    person(
      214,
      55,
      7.4,
      {
        facesLeft: true,
        hips: [0.4, 6.4],
        nearArm: [
          [1.9, 4],
          [2.4, 6.6],
        ],
        farArm: [
          [-1.6, 0.6],
          [-1.4, -2.4],
        ],
        nearLeg: [[-3, 5], [-6.2, 6.7], -62],
        farLeg: [[-3.6, 6], [-7.4, 6.8], -62],
      },
      {
        skin: '#F2B8A2',
        hair: '#2B2230',
        hairStyle: 'bun',
        top: GREY_BLUE,
        trousers: '#333A4A',
        shoes: '#D5D9DF',
      },
    ),
    heart(191, 14, 1.15, PINK),
  ],
});
