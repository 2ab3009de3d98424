import { webcrypto } from 'node:crypto';
import { vi } from 'vitest';
import '../src/start/texts';

/** What is waited for may take long on a machine with much else to do. */
const { waitFor, waitUntil } = vi;
vi.waitFor = (check, options = 30_000) => waitFor(check, options);
vi.waitUntil = (check, options = 30_000) => waitUntil(check, options);

/** What a browser has and jsdom lacks, as far as the toolkit asks for it. */
if (typeof window !== 'undefined') {
  window.matchMedia ??= (media) => ({
    media,
    matches: false,
    onchange: null,
    addListener() {},
    removeListener() {},
    addEventListener() {},
    removeEventListener() {},
    dispatchEvent: () => false,
  });
  window.ResizeObserver ??= class {
    observe() {}
    unobserve() {}
    disconnect() {}
  };
  Object.defineProperty(window.crypto, 'subtle', { value: webcrypto.subtle });
}
