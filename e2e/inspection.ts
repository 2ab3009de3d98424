/**
 * Whoever can't see or hold a phone well uses the application, too: each page that a flow opens is
 * looked at by the rules of WCAG 2.1, levels A and AA, once in either theme.
 */
import axe, { type AxeResults, type NodeResult, type Result } from 'axe-core';
import type { Locator, Page } from 'playwright-core';
import { Palette } from '../src/ui/theme/colors';
import { showTheme, themeOf } from './theme';

const RULES = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'];

/** Colours that the themes lay down, which stay as they are although they lack contrast. */
const BRAND: readonly { text: string; on: readonly string[]; why: string }[] = [
  {
    text: Palette.Blue,
    on: [Palette.PureWhite, Palette.Smoke, Palette.Platinum],
    why: 'the accent of the light theme, in links and what can be chosen',
  },
  { text: Palette.PureWhite, on: [Palette.Blue], why: 'the light theme’s buttons' },
  { text: Palette.PureWhite, on: [Palette.BlueCola], why: 'the button that keeps a date' },
  { text: Palette.PureWhite, on: ['#ff7434'], why: 'the bar that tells of a lost connection' },
  { text: Palette.PureWhite, on: [Palette.CrimsonRed], why: 'the alert about a parked vehicle' },
  { text: Palette.PureWhite, on: [Palette.CarminePink], why: 'the button that calls for help' },
  {
    text: Palette.White,
    on: [Palette.Orange, Palette.CarminePink],
    why: 'the bar that tells of a tracker or its data plan',
  },
  { text: Palette.Indochine, on: [Palette.PureWhite], why: 'what needs attention soon' },
  {
    text: Palette.Green,
    on: [Palette.Smoke, Palette.LightPink, Palette.LightGreen],
    why: 'what is well, and who helps in an emergency',
  },
  {
    text: Palette.BrightRed,
    // A dialog keeps the colours that it was opened with, also when it gets dark.
    on: [Palette.Smoke, Palette.Platinum, Palette.DarkGrey],
    why: 'errors, and what can’t be undone',
  },
  {
    text: Palette.FlirtySalmon,
    on: [Palette.Platinum],
    why: 'the same in a dialog that was opened in the dark theme',
  },
  { text: Palette.CarminePink, on: [Palette.Black90], why: 'warnings in the dark theme' },
  { text: Palette.Orange, on: [Palette.Smoke], why: 'what ends a share' },
  { text: Palette.Jasper, on: [Palette.MediumDarkGrey], why: 'the same in a dark sheet' },
  { text: '#389b1f', on: [Palette.Smoke], why: 'the note beside the shield' },
  // Half-transparent black.
  { text: '#7a7a7a', on: [Palette.Smoke], why: 'what a field is for, until it is filled' },
];

interface Fiber {
  return: Fiber | null;
  memoizedProps?: { value?: { key?: unknown; name?: unknown } };
}

/** The page or overlay that a control is on: by its route, or by what it calls itself. */
function placeOf(control: Element): string {
  const overlay = control.closest('[role=dialog], [role=menu]');
  if (overlay) {
    const title = overlay.querySelector('[role=heading], h1, h2, h3')?.textContent;
    return overlay.getAttribute('aria-label') ?? title ?? overlay.textContent ?? '';
  }
  const own = Object.entries(control).find(([name]) => name.startsWith('__reactFiber'));
  let fiber = own?.[1] as Fiber | null | undefined;
  // A navigator hands each page its route, which has a key and a name.
  while (fiber && !(fiber.memoizedProps?.value?.key && fiber.memoizedProps.value.name)) {
    fiber = fiber.return;
  }
  return String(fiber?.memoizedProps?.value?.name ?? document.title);
}

const channels = (color: string) => color.match(/[\da-f]{2}/gi)?.map((part) => parseInt(part, 16));

/** A page that has just faded in may still lack a hair of its colours. */
function isSame(one: string, other = ''): boolean {
  const [wanted = [], shown = []] = [channels(one), channels(other)];
  return shown.length > 0 && wanted.every((part, i) => Math.abs(part - shown[i]!) <= 3);
}

const isBrand = (node: NodeResult) =>
  node.any.some(({ data }) =>
    BRAND.some(
      ({ text, on }) => isSame(text, data?.fgColor) && on.some((one) => isSame(one, data?.bgColor)),
    ),
  );

const describe = (where: string, { id, help }: Result, { html, any, all, none }: NodeResult) => {
  const [first] = [...any, ...all, ...none];
  return `${where}: ${help} (${id})\n    ${html.slice(0, 300)}\n    ${first?.message ?? ''}`;
};

/** What moves and fades, by scripts and by the browser itself; a map and what lies on it may do so for ever. */
const lookOf = () => {
  const drawn = document.querySelectorAll<HTMLElement>(
    ':is([style*=opacity], [style*=transform]):not(.maplibregl-map *)',
  );
  const running = document
    .getAnimations()
    .map(({ effect, currentTime }) =>
      Number.isFinite(effect?.getComputedTiming().endTime) ? currentTime : null,
    );
  return [...Array.from(drawn, ({ style }) => style.opacity + style.transform), ...running].join();
};

/** Waits until nothing moves or fades, but not for what does so for ever: texts are half transparent till then. */
async function settle(page: Page): Promise<void> {
  let before = await page.evaluate(lookOf);
  for (let looks = 0, same = 0; looks < 30 && same < 3; looks++) {
    await page.waitForTimeout(50);
    const now = await page.evaluate(lookOf);
    same = now === before ? same + 1 : 0;
    before = now;
  }
}

async function flawsOf(page: Page, where: string): Promise<string[]> {
  if (!(await page.evaluate('"axe" in window'))) await page.evaluate(axe.source);
  await settle(page);
  const { violations }: AxeResults = await page.evaluate(
    (runOnly) =>
      (window as unknown as { axe: typeof axe }).axe.run(document, {
        runOnly,
        resultTypes: ['violations'],
        iframes: false,
      }),
    RULES,
  );
  return violations.flatMap((flaw) =>
    flaw.nodes.filter((node) => !isBrand(node)).map((node) => describe(where, flaw, node)),
  );
}

const seen = new Set<string>();
const flaws = new WeakMap<Page, string[]>();

/** Has a page of the application inspected from now on, and gives the list of what is found. */
export function inspect(page: Page): readonly string[] {
  const found: string[] = [];
  flaws.set(page, found);
  return found;
}

/** Looks at the page of a control in both themes, unless it is known already. */
async function study(control: Locator): Promise<void> {
  const page = control.page();
  const found = flaws.get(page);
  if (!found) return;
  const place = await control.evaluate(placeOf);
  if (seen.has(place)) return;
  seen.add(place);
  const theme = await themeOf(page);
  if (!theme) {
    found.push(...(await flawsOf(page, place)));
    return;
  }
  for (const shown of [theme === 'dark' ? 'light' : 'dark', theme] as const) {
    await showTheme(page, shown);
    found.push(...(await flawsOf(page, `${place}, ${shown}`)));
  }
}

/** To be called with each control that is about to be used. */
export const lookAround = study;

/** Looks at the page on which a flow has ended. */
export async function lookAtLast(page: Page): Promise<void> {
  if (page.isClosed()) return;
  const controls = page.locator('[role=button]:not([inert] *)').filter({ visible: true });
  if (await controls.count()) await study(controls.first());
}
