import { beforeEach, expect, it, vi } from 'vitest';

const LINK = 'https://share.example/tlshared/?tkn=demo';

let owner: { idx: number; vehicles: number[] } | undefined;
beforeEach(() => {
  owner = { idx: 1, vehicles: [] };
});

const settle = () => new Promise((resolve) => setTimeout(resolve, 20));

/** Starts the scripts in an application that was opened with the link. */
async function start(told: unknown[], link: string | null = LINK) {
  vi.resetModules();
  const { Linking } = await import('react-native');
  vi.spyOn(Linking, 'getInitialURL').mockResolvedValue(link);
  const listen = vi.spyOn(Linking, 'addEventListener');
  const { onHostEvent } = await import('../events');
  onHostEvent((_event, ...payload) => void told.push(...payload));
  const { phoneData } = await import('../phoneData');
  phoneData.plug({ owner: () => owner });
  const { acknowledgeAt } = await import('../servers');
  acknowledgeAt('http://server/latest');
  const links = await import('./openedLinks');
  links.watchLinks();
  await settle();
  const follow = listen.mock.lastCall![1] as unknown as (link: { url: string }) => void;
  return { ...links, acknowledgeAt, follow };
}

it('follows a link each time that it opens the application, and not when only the scripts begin anew', async () => {
  const told: unknown[] = [];
  for (let i = 0; i < 3; i++) (await start(told)).keepFollowed();
  expect(told).toEqual([LINK]);
  const { keepFollowed, watchLinks } = await start(told);
  // The scripts could not begin anew, and the link is opened once more.
  keepFollowed();
  watchLinks();
  await settle();
  expect(told.splice(1)).toEqual([LINK]);
  // The phone has ended the application meanwhile.
  await start(told);
  expect(told).toEqual([LINK, LINK]);
});

it('keeps a link that is opened after a sign-out for the next user', async () => {
  const told: unknown[] = [];
  const { acknowledgeAt, follow } = await start(told);
  told.length = 0;
  owner = undefined;
  follow({ url: LINK });
  await settle();
  expect(told).toEqual([]);
  acknowledgeAt('http://server/latest');
  await settle();
  expect(told).toEqual([LINK]);

  follow({ url: LINK });
  await settle();
  // The phone ends the application before somebody signs in, and forgets the link.
  for (let i = 0; i < 2; i++) await (await start(told, null)).acknowledgeAt('http://server/latest');
  await settle();
  expect(told).toEqual([LINK, LINK]);
});
