import type { Page } from 'playwright-core';

interface Fiber {
  return: Fiber | null;
  memoizedProps?: { value?: { switchTheme?: (theme: string) => void } };
}

export type Theme = 'dark' | 'light';

/** Gives the theme that the running page is in; asks for another one first if that is wanted. */
function turnTo(wanted: Theme | null): Theme | undefined {
  // What stands on a map is no part of the application's own tree.
  const drawn = [...document.querySelectorAll('[role=button]')].flatMap((element) =>
    Object.entries(element).filter(([name]) => name.startsWith('__reactFiber')),
  );
  let fiber = drawn[0]?.[1] as Fiber | null | undefined;
  // Pages outside the running application have a theme that takes no other one's name.
  while (fiber && !fiber.memoizedProps?.value?.switchTheme?.length) fiber = fiber.return;
  if (!fiber) return undefined;
  const [red = 0] = getComputedStyle(document.documentElement).backgroundColor.match(/\d+/g) ?? [];
  const shown = Number(red) < 128 ? 'dark' : 'light';
  if (!wanted || shown === wanted) return shown;
  fiber.memoizedProps?.value?.switchTheme?.(wanted);
  return undefined;
}

/** The theme of the running page; the one that comes before the application has none to change. */
export const themeOf = (page: Page): Promise<Theme | undefined> => page.evaluate(turnTo, null);

/** Shows the running page in a theme; there is no button for it before the sign-in. */
export async function showTheme(page: Page, theme: Theme): Promise<void> {
  // Again and again, as the application may still be coming.
  await page.waitForFunction(turnTo, theme);
}
