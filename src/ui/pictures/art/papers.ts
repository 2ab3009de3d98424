/*
 * Draws a small green shield and four pale backgrounds with papers or rupee signs for the corners
 * of a card. `faint` picks a color and an opacity for the current theme, and `sheet` and `bill`
 * use them to draw one turned motif at a given place. Several motifs reach over the edge of their
 * picture on purpose of their position, so just a part is seen.
 */
import { rupee } from '../parts/rupee';
import { picture } from '../picture';
import type { Shape } from '../shapes';

/** Papers are safe here. */
export const Shield = picture({
  size: [15, 16],
  // The third path is the right half of the green field. Its closing line runs straight down the
  // middle at x 7.5, and black at 0.2 over it gives the shading.
  shapes: () => [
    {
      path: 'M7.5 0L14.2 2.3Q15 2.6 15 3.5V7.6C15 11.8 12 14.6 7.5 16C3 14.6 0 11.8 0 7.6V3.5Q0 2.6.8 2.3z',
      fill: '#16210F',
    },
    {
      path: 'M7.5 1.2L13.4 3.2Q13.9 3.4 13.9 4V7.6C13.9 11.2 11.4 13.6 7.5 14.9C3.6 13.6 1.1 11.2 1.1 7.6V4Q1.1 3.4 1.6 3.2z',
      fill: '#389B1F',
    },
    {
      path: 'M7.5 1.2L13.4 3.2Q13.9 3.4 13.9 4V7.6C13.9 11.2 11.4 13.6 7.5 14.9z',
      fill: '#000000',
      fillOpacity: 0.2,
    },
  ],
});

interface Background {
  isDarkTheme?: boolean;
}

/** How strongly a background shows: hardly, as text stands upon it. */
const faint = (isDarkTheme: boolean | undefined, dark: number, light: number) => ({
  color: isDarkTheme ? '#D9D9D9' : '#000000',
  opacity: isDarkTheme ? dark : light,
});

/** A sheet with a folded corner, lines of text and a picture, around its middle. */
const sheet = (x: number, y: number, turn: number, { isDarkTheme }: Background): Shape => {
  // The outline is twice as strong as the content: 0.1 against 0.05 in the dark, 0.06 against 0.03
  // in the light.
  const outline = faint(isDarkTheme, 0.1, 0.06);
  const content = faint(isDarkTheme, 0.05, 0.03);
  return {
    transform: `translate(${x} ${y}) rotate(${turn})`,
    group: [
      {
        path: 'M-12-35.5H22Q27-35.5 27-30.5V30.5Q27 35.5 22 35.5H-22Q-27 35.5-27 30.5V-20.5z',
        stroke: outline.color,
        strokeWidth: 3,
        strokeLinejoin: 'round',
        opacity: outline.opacity,
      },
      {
        path: 'M-13.6-33V-24Q-13.6-21.6-16-21.6H-25z',
        fill: outline.color,
        opacity: outline.opacity,
      },
      {
        path: 'M-6-23H18M-18-12H18M-18-3H18M-18 6H8',
        stroke: content.color,
        strokeWidth: 4,
        strokeLinecap: 'round',
        opacity: content.opacity,
      },
      { rect: [-19, 14, 20, 14, 3], fill: content.color, opacity: content.opacity },
    ],
  };
};

export const DocumentTopBG = picture<Background>({
  // The dark picture is 18 lower in height, yet the sheets keep their places, so it ends higher up
  // on the same drawing.
  size: ({ isDarkTheme }) => [328, isDarkTheme ? 91 : 109],
  shapes: (props) => [sheet(321.5, 24, -51, props), sheet(206, -18, -51, props)],
});

export const DocumentBottomBG = picture<Background>({
  size: [328, 101],
  // The middle of the sheet lies at y 112, below the edge at 101, so its upper part is what shows.
  shapes: (props) => [sheet(312, 112, -19, props)],
});

/**
 * The transforms work from right to left: the sign's point (4.8, 6) goes to the origin, is scaled
 * and turned there, and then lands on (x, y). In another order the sign would swing away from its
 * place.
 */
const bill = (x: number, y: number, { color, opacity }: ReturnType<typeof faint>): Shape => ({
  transform: `translate(${x} ${y}) rotate(15) scale(4.3) translate(-4.8 -6)`,
  opacity,
  group: [rupee(color, 1.7)],
});

export const BillTopBG = picture<Background>({
  size: ({ isDarkTheme }) => [328, isDarkTheme ? 99 : 109],
  // The later spread wins, so the dark theme gets pure white instead of the gray from `faint`. In
  // the light theme a false or undefined value is spread, which adds nothing.
  shapes: ({ isDarkTheme }) => [
    bill(265, 24, { ...faint(isDarkTheme, 0.04, 0.06), ...(isDarkTheme && { color: '#FFFFFF' }) }),
  ],
});

export const BillBottomBG = picture<Background>({
  size: [328, 94],
  shapes: ({ isDarkTheme }) => [bill(315, 84, faint(isDarkTheme, 0.04, 0.06))],
});
