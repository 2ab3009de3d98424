import type { Page } from 'playwright-core';

/**
 * Notices go after two seconds, and a busy machine may look later. This runs in a page before its own
 * scripts, and keeps what they have said.
 */
export const keepNotices = `
  window.notices = [];
  let last = '';
  new MutationObserver(() => {
    const text = document.querySelector('[role=status]')?.textContent ?? '';
    if (text && text !== last) window.notices.push(text);
    last = text;
  }).observe(document, { subtree: true, childList: true, characterData: true });
`;

declare global {
  interface Window {
    notices?: string[];
  }
}

// A page that is just being replaced has said nothing.
const nothing = () => {};

export const forgetNotices = (page: Page): Promise<void> =>
  page
    .evaluate(() => {
      window.notices = [];
    })
    .catch(nothing);

/** Whether something has been said since the last press. */
export async function wasNoticed(page: Page, text: string | RegExp): Promise<boolean> {
  const notices = await page.evaluate(() => window.notices ?? []).catch(nothing);
  return !!notices?.some((notice) =>
    typeof text === 'string'
      ? notice.toLowerCase().includes(text.toLowerCase())
      : text.test(notice),
  );
}
