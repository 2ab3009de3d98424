import type { Page } from 'playwright-core';

interface Fiber {
  return: Fiber | null;
  memoizedProps?: { value?: { switchTheme?: (theme: string) => void } };
}

/** Shows the running page in a theme; there is no button for it before the sign-in. */
export async function showTheme(page: Page, theme: 'dark' | 'light'): Promise<void> {
  const anything = page.getByRole('button').first();
  await anything.waitFor();
  await anything.evaluate((element, wanted) => {
    const key = Object.keys(element).find((name) => name.startsWith('__reactFiber'));
    let fiber = (element as unknown as Record<string, Fiber | null>)[key ?? ''];
    while (fiber && !fiber.memoizedProps?.value?.switchTheme) fiber = fiber.return;
    if (!fiber) throw new Error('The page has no theme.');
    fiber.memoizedProps?.value?.switchTheme?.(wanted);
  }, theme);
}
