import { describe, expect, it } from 'vitest';
import { fixFontStyle } from './fontStyle';
import { ROLES, type Role } from './roles';
import { THEMES, type ThemePalette } from './themes';

it('answers every role in every theme', () => {
  for (const { palette } of Object.values(THEMES)) {
    for (const role of Object.keys(ROLES) as Role[]) expect(palette[role]).toBeTruthy();
    // Callers add an opacity to these.
    for (const role of ['Primary', 'Warning', 'CardSelected', 'CardGradient2'] as const) {
      expect(palette[role]).toMatch(/^#[\dA-F]{6}$/i);
    }
  }
});

/** Red, green, blue and opacity, each from 0 to 1. */
function channels(color: string): number[] {
  if (color.startsWith('#')) {
    const [r = 0, g = 0, b = 0, a = 255] = (color.slice(1).match(/../g) ?? []).map((hex) =>
      Number.parseInt(hex, 16),
    );
    return [r, g, b, a].map((value) => value / 255);
  }
  const [r = 0, g = 0, b = 0, a = 1] = (color.match(/[\d.]+/g) ?? []).map(Number);
  return [r / 255, g / 255, b / 255, a];
}

const over = (color: number[], ground: number[]) => {
  const opacity = color[3] ?? 1;
  return [0, 1, 2].map((i) => (color[i] ?? 0) * opacity + (ground[i] ?? 0) * (1 - opacity));
};

const luminance = (color: number[]) =>
  color
    .map((value) => (value <= 0.03928 ? value / 12.92 : ((value + 0.055) / 1.055) ** 2.4))
    .reduce((sum, value, i) => sum + value * ([0.2126, 0.7152, 0.0722][i] ?? 0), 0);

function contrast(palette: ThemePalette, text: Role, ground: Role): number {
  const below = over(channels(palette[ground]), over(channels(palette.Background), [1, 1, 1, 1]));
  const [a, b] = [over(channels(palette[text]), below), below].map(luminance) as [number, number];
  return (Math.max(a, b) + 0.05) / (Math.min(a, b) + 0.05);
}

describe.each([THEMES.OCEAN, THEMES.AMBER])('text in $themeName is readable', ({ palette }) => {
  it.each<[Role, Role]>([
    ['TextPrimary', 'Background'],
    ['TextSecondary', 'Background'],
    ['InputTitle', 'Background'],
    ['TextPrimary', 'TooltipBackground'],
    ['TextPrimary', 'CardSecondaryGradient1'],
    ['TextPrimary', 'CardSecondaryGradient2'],
    ['TextPrimary', 'CardSeptenary'],
    ['TextSecondary', 'CardSeptenary'],
    ['TextPrimary', 'WindowGradient1'],
    ['TextPrimary', 'TextBackground'],
    ['TextPrimary', 'DemoReviewStart'],
    ['TextPrimary', 'ParkButtonGradient1'],
    ['TextPrimary', 'ParkButtonGradient2'],
    ['ConstantWhite', 'CardOctonary'],
    ['ConstantWhite', 'StatusBackgroundSec'],
    ['OfferCardText', 'OfferCard1'],
    ['OfferCardText', 'OfferCard2'],
    ['RelayText', 'Relay1'],
    ['RelayText', 'Relay2'],
    ['StatTitle', 'StatCard'],
    ['TextQuaternary', 'Background'],
    ['TextNativePrimary', 'CardPrimary'],
  ])('%s on %s', (text, ground) => {
    expect(contrast(palette, text, ground)).toBeGreaterThanOrEqual(4.5);
  });
});

it.each([
  [{ fontWeight: '600' }, 'NunitoSans-bold'],
  [{ fontWeight: 500, fontStyle: 'Italic' }, 'NunitoSans-semiBoldItalic'],
  [{ fontStyle: 'italic' }, 'NunitoSans-italic'],
  [[{ fontFamily: 'Exo2' }, { fontWeight: 'bold' }], 'Exo2-bold'],
  [undefined, 'NunitoSans-regular'],
])('draws %j with %s', (style, fontFamily) => {
  const fixed = fixFontStyle(style as never);
  expect(fixed).toMatchObject({ fontFamily, fontSize: 14 });
  expect(fixed.fontWeight).toBeUndefined();
});
