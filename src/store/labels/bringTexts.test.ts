import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { bringTexts } from './bringTexts';
import { defineLabels, textOf } from './define';

const fetchFile = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  vi.stubGlobal('fetch', fetchFile);
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // As the build leaves a label whose languages it keeps apart.
  defineLabels({ SPEED: { en: 'Speed' } } as never);
  window.textFiles = { hi: '/hi.json', ta: '/ta.json' };
});
afterEach(() => {
  vi.useRealTimers();
  vi.unstubAllGlobals();
});

const send = (texts: object) => fetchFile.mockResolvedValue({ ok: true, json: async () => texts });

it('brings a language once', async () => {
  send({ SPEED: 'रफ़्तार' });
  await Promise.all([bringTexts('hi'), bringTexts('hi')]);
  expect(textOf('SPEED', 'hi')).toBe('रफ़्तार');
  expect(fetchFile).toHaveBeenCalledOnce();
});

it('goes on in English when a language cannot be had, and takes it when it comes', async () => {
  fetchFile.mockResolvedValue({ ok: false, status: 404 });
  const end = bringTexts('ta');
  await vi.advanceTimersByTimeAsync(15_000);
  await end;
  expect(textOf('SPEED', 'ta')).toBe('Speed');
  send({ SPEED: 'வேகம்' });
  await vi.advanceTimersByTimeAsync(2_000);
  expect(textOf('SPEED', 'ta')).toBe('வேகம்');
});
