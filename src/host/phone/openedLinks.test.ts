import { expect, it, vi } from 'vitest';

const LINK = 'https://share.example/tlshared/?tkn=demo';

/** Starts the scripts in an application that was opened with the link. */
async function start(told: unknown[]) {
  vi.resetModules();
  const { Linking } = await import('react-native');
  vi.spyOn(Linking, 'getInitialURL').mockResolvedValue(LINK);
  const { onHostEvent } = await import('../events');
  onHostEvent((_event, ...payload) => void told.push(...payload));
  const { acknowledgeAt } = await import('../servers');
  acknowledgeAt('http://server/latest');
  const links = await import('./openedLinks');
  links.watchLinks();
  await new Promise((resolve) => setTimeout(resolve, 20));
  return links;
}

it('follows a link each time that it opens the application, and not when only the scripts begin anew', async () => {
  const told: unknown[] = [];
  for (let i = 0; i < 3; i++) (await start(told)).keepFollowed();
  expect(told).toEqual([LINK]);
  await start(told);
  // The phone has ended the application meanwhile.
  await start(told);
  expect(told).toEqual([LINK, LINK]);
});
