/**
 * Whoever can't see or hold a phone well uses the application, too: each page that a flow opens is
 * looked at by the rules of WCAG 2.1, levels A and AA, once in either theme.
 */
import axe, { type AxeResults, type NodeResult, type Result } from 'axe-core';
import type { Locator, Page } from 'playwright-core';
import { showTheme, themeOf } from './theme';

const RULES = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'];

/** Colours that belong to the brand, which stay as they are although they lack contrast. */
const BRAND: readonly { text: string; ground: string; why: string }[] = [];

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

const isBrand = (node: NodeResult) =>
  node.any.some(({ data }) =>
    BRAND.some(({ text, ground }) => data?.fgColor === text && data?.bgColor === ground),
  );

const describe = (where: string, { id, help }: Result, { html, any, all, none }: NodeResult) => {
  const [first] = [...any, ...all, ...none];
  return `${where}: ${help} (${id})\n    ${html.slice(0, 300)}\n    ${first?.message ?? ''}`;
};

async function flawsOf(page: Page, where: string): Promise<string[]> {
  if (!(await page.evaluate('"axe" in window'))) await page.evaluate(axe.source);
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

/** Looks at what a control stands on before it is used, unless that is known already. */
export async function lookAround(control: Locator): Promise<void> {
  const page = control.page();
  const found = flaws.get(page);
  if (!found) return;
  const place = await control.evaluate(placeOf);
  if (seen.has(place)) return;
  seen.add(place);
  // While a page still moves, its texts are half transparent.
  await control.click({ trial: true });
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

/** Looks at the page on which a flow ends, where nothing is pressed any more. */
export async function lookAtLast(page: Page): Promise<void> {
  const control = page.locator('[role=button]:not([aria-disabled])').filter({ visible: true });
  if (!page.isClosed() && (await control.count())) await lookAround(control.first());
}
