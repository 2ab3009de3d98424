import type { Page } from 'playwright-core';

interface Fiber {
  return: Fiber | null;
  alternate: Fiber | null;
  memoizedProps?: { value?: { isDarkTheme?: boolean; switchTheme?: (theme: string) => void } };
}

/** Shows the running page in a theme; there is no button for it before the sign-in. */
export async function showTheme(page: Page, theme: 'dark' | 'light'): Promise<void> {
  // Again and again, as the page that comes before the application has a theme of its own.
  await page.waitForFunction((wanted) => {
    const anything = document.querySelector('[role=button]');
    const key = Object.keys(anything ?? {}).find((name) => name.startsWith('__reactFiber'));
    let fiber = (anything as unknown as Record<string, Fiber | null> | null)?.[key ?? ''];
    while (fiber && !fiber.memoizedProps?.value?.switchTheme) fiber = fiber.return;
    const isShown = [fiber, fiber?.alternate].some(
      (drawn) => drawn?.memoizedProps?.value?.isDarkTheme === (wanted === 'dark'),
    );
    if (!isShown) fiber?.memoizedProps?.value?.switchTheme?.(wanted);
    return isShown;
  }, theme);
}
