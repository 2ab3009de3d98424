/*
 * Shares days, rides and live locations between phones, and checks what each of them sees when a
 * share begins, ends or meets a lost connection. A link is usually made on one page, cut down to
 * its path, and then opened on another, either as the first address of a new page or handed to an
 * application that is already running. Pages of different users, or of one user on two phones,
 * share one service, so what is done on one has to arrive at the other. The account in the service
 * is asked where a page can't prove that a share exists or has ended.
 */
import assert from 'node:assert/strict';
import type { Page } from 'playwright-core';
import type { Stage } from './flow';
import {
  button,
  enter,
  eventually,
  fill,
  inBothThemes,
  logIn,
  OFFLINE,
  press,
  read,
  type Stories,
  setOffline,
} from './hands';
import { wasNoticed } from './notices';

/** Somebody else, whose phone records the rides. */
const KABIR = ['5555500003', ' hawa mahal '] as const;

/** In a browser that has no way to share. */
const LINK_COPIED = 'The link is copied.';

/** Opens the newest day of a list and sends it with a link, which is returned as a path. */
async function sendDay(page: Page, title: string): Promise<string> {
  // The newest day comes first in the list, and the list has to be open already. The steps then
  // lead through its page to the form for sharing.
  await press(page, /^\d+ [A-Z][a-z]+ /);
  await button(page, 'Play').waitFor();
  await press(page, 'Share');
  await page.getByRole('radio', { name: 'Picture and link' }).click();
  await fill(page, 'Name of the ride', title);
  await press(page, 'Share');
  const link = page.getByText(/tkn=/);
  await link.waitFor();
  // Only the path and the query are kept. The host in the link is not the one the tests are served
  // from, and both ways of opening a link put their own before the path.
  const { pathname, search } = new URL(await link.innerText());
  // Closes the form but not the day, so the caller goes on from the page of the day, where "Stop
  // sharing" can be pressed.
  await press(page, 'Cancel');
  return pathname + search;
}

async function sendYesterday(page: Page, title: string): Promise<string> {
  await press(page, 'Rides');
  return sendDay(page, title);
}

/**
 * The link is the first address of the page, before anybody has logged in. The application
 * therefore has to remember it through the login and open it afterwards.
 */
export async function openAsKabir({ open }: Stage, path: string): Promise<Page> {
  const page = await open(path);
  await press(page, 'Let’s start');
  await logIn(page, ...KABIR);
  return page;
}

/** What the phone does when its user opens a link while the application runs. */
const followLink = (page: Page, path: string) =>
  page.evaluate((url) => window.tarvoHost!.send('su', url), `https://tarvo.example${path}`);

const stories: Stories = {
  async 'shares: a day is sent as a link, which opens for others until it is shared no more'(
    page,
    stage,
  ) {
    const path = await sendYesterday(page, 'To the fort');
    const other = await openAsKabir(stage, path);
    await button(other, 'Play').waitFor({ timeout: 60_000 });
    await read(other, /^\d+\.\d km$/);

    // One step leads from the day to the list, the next to the home page. Going in again from
    // there shows that the day was kept and not only opened once.
    await press(other, 'Back');
    await press(other, 'Back');
    await press(other, 'Shared rides');
    await press(other, 'Shared with me');
    await press(other, /To the fort/);
    await button(other, 'Play').waitFor();
    await press(other, 'Back');
    await press(other, 'Delete');
    await read(other, 'What others share with you appears here.');

    // The receiver has deleted the day for himself, which does not end the share. The sender ends
    // it here, and only after that is the same link refused.
    await press(page, 'Stop sharing');
    await button(page, 'Stop sharing').waitFor({ state: 'hidden' });
    await followLink(other, path);
    await read(other, 'This link is no longer valid.');
    await press(other, 'Close');
    await other.getByRole('dialog').waitFor({ state: 'hidden' });
  },

  async 'shares: what the user shares is listed, opens, and ends'(page, { service }) {
    const path = await sendYesterday(page, 'To the lake');
    await page.keyboard.press('Escape');
    await press(page, 'Back');
    await press(page, 'More');
    await page.getByText('Shared rides').last().click();
    // The phone has the day of its own vehicle.
    await setOffline(page, true);
    // Without a network the day can open only from what the phone holds already.
    await press(page, /^To the lake/);
    await button(page, 'Play').waitFor();
    await setOffline(page, false);
    await press(page, 'Back');
    await followLink(page, path);
    await read(page, 'You shared this yourself.');
    // Another dialog may be open, so the button is looked for in the one with this text.
    await press(page.getByRole('dialog').filter({ hasText: 'You shared this yourself.' }), 'Close');
    await press(page, 'Shared by me');
    await press(page, 'Stop sharing');
    await press(page, 'Yes');
    await page.getByText('To the lake').last().waitFor({ state: 'hidden' });
    await press(page, 'Shared with me');
    await read(page, 'What others share with you appears here.');
    // The list on the page could be empty while the share still runs, so the service is asked as
    // well.
    const { active } = service.control.account().household.sharing;
    if (active.some(({ title }) => title === 'To the lake')) throw new Error('It is still shared.');
  },

  async 'shares: somebody else sees where a vehicle is, and that it is shared no more'(
    page,
    stage,
  ) {
    // A function and not a value, because the shares have to be read anew at each try.
    const shares = () =>
      stage.service.control
        .account()
        .household.sharing.active.filter(({ vid, liveSharing }) => vid === 2001 && liveSharing);
    await press(page, 'Open the live map');
    await press(page, 'Share live location');
    await press(page, 'Share link');
    // As long as there is no share this gives false, and the waiting goes on. The first token ends
    // it and is what the call returns.
    const tkn = await eventually('it is shared', async () => shares()[0]?.tkn ?? false);
    const other = await openAsKabir(stage, `/tlshared/?tkn=${tkn}`);
    await read(other, 'Last update');
    await read(other, /km\/h$/);

    // The other page is open on the vehicle when the sharing ends. It has to be told without
    // asking for anything itself.
    await press(page, 'Stop sharing');
    await read(other, /is no longer shared with you/);
    await press(other, 'OK');
    await press(other, 'Back');
    await read(other, 'What others share with you appears here.');
  },

  async 'shares: a phone shares where it is, and others have it on their live map or not'(
    page,
    stage,
  ) {
    const other = await openAsKabir(stage, '/');
    await other.evaluate(() => window.tarvoHost!.travel('oldCity', 40));
    await press(other, 'Shared rides');
    const isShared = other.getByRole('switch', { name: 'Live location' });
    await isShared.click();
    await press(other, 'Yes');
    await read(other, /^Watching now/);
    // The token comes from the account in the service. It is there by now, since the page has
    // already said how many are watching.
    const [share] = stage.service.control.account('+915555500003').phoneShares;

    await followLink(page, `/tlshared/?tkn=${share?.tkn}`);
    await read(page, /^Kabir's /);
    // The number rises to 1 on the phone that shares once the other page has opened the link.
    await read(other, /^Watching now: +1$/);
    await press(page, 'More');
    await page.getByText('Shared with me').last().click();
    // The same switch is looked for in three ways: in any state, turned off and turned on.
    const areHidden = { name: 'Hide all shared vehicles' };
    await page.getByRole('switch', areHidden).click();
    await button(page, 'Visible').waitFor({ state: 'hidden' });
    // With everything hidden, showing a single vehicle has to turn the common switch off. Hiding
    // that one again leaves none visible, so the switch has to turn itself on.
    await press(page, 'Hidden');
    await page.getByRole('switch', { ...areHidden, checked: false }).waitFor();
    await press(page, 'Visible');
    await page.getByRole('switch', { ...areHidden, checked: true }).waitFor();
    for (const name of [/^Kabir's /, /^Meera's /]) {
      await press(page, 'Stop viewing');
      // The button that opens the dialog has the same words, so the search is kept to the dialog.
      await page.getByRole('dialog').getByText('Stop viewing', { exact: true }).click();
      // Each name has to go before the next round. Otherwise the next press could hit the button
      // of a vehicle that is just leaving.
      await page.getByText(name).last().waitFor({ state: 'hidden' });
    }
    await read(page, 'Nobody shares a location with you');

    await isShared.click();
    await press(other, 'Yes');
    await other.getByText(/^Watching now/).waitFor({ state: 'hidden' });
  },

  async 'shares: rides that a phone has recorded open for somebody with a tracker'(page, stage) {
    const other = await openAsKabir(stage, '/');
    await press(other, /^To your rides/);
    await press(other, 'Past rides');
    // The rides of a phone are already listed, so the day is sent from here without the way
    // through "Rides". The link is complete before the other page follows it.
    await followLink(page, await sendDay(other, 'To the market'));
    await button(page, 'Play').waitFor();
    await press(page, 'Back');
    await press(page, /^K To the market/);
    await button(page, 'Play').waitFor();
    await press(page, 'Back');
    await press(page, 'Delete');
    await read(page, 'What others share with you appears here.');
  },

  async 'shares: a day that one phone has stopped to share goes from another that heard nothing'(
    page,
    { open },
  ) {
    await sendYesterday(page, 'To the hill');
    const other = await open();
    await enter(other);
    await press(other, 'Rides');
    await press(other, 'More');
    await other.getByText('Shared rides').last().click();
    await read(other, 'To the hill');
    // This phone has read the share and is then cut off, so it can't hear that it ends. Only after
    // the end is certain on the first phone does it get its network back, and must find out by
    // itself.
    await setOffline(other, true);
    await press(page, 'Stop sharing');
    await button(page, 'Stop sharing').waitFor({ state: 'hidden' });
    await setOffline(other, false);
    await other.getByText('To the hill').last().waitFor({ state: 'hidden' });
  },

  async 'shares: the link of a new share is handed on by the phone that has asked for it'(
    page,
    { open },
  ) {
    const other = await open();
    await enter(other);
    for (const phone of [page, other]) await press(phone, 'Open the live map');
    await press(page, 'Share live location');
    await press(page, 'Share link');
    await read(page, LINK_COPIED);
    // The first phone has shown its notice by now, so the second has had the same time to show one
    // by mistake.
    assert.equal(await wasNoticed(other, LINK_COPIED), false);
    // It has the share, too, once somebody looks.
    for (let i = 0; i < 3; i++) await press(other, 'Show more');
    await button(other, 'Stop sharing').waitFor();
  },

  // The link is followed twice without a network: first when nothing has been shared with this
  // user, then when the ride is already in the list. Both times it has to open by itself as soon
  // as the network is back.
  async 'shares: a link that is opened without a connection waits for the next one'(page, stage) {
    const path = await sendYesterday(page, 'To the palace');
    const other = await openAsKabir(stage, '/');
    await button(other, 'Shared rides').waitFor();
    await setOffline(other, true);
    await followLink(other, path);
    await read(other, 'What others share with you appears here.');
    await setOffline(other, false);
    await button(other, 'Play').waitFor();
    await press(other, 'Back');

    await setOffline(other, true);
    await followLink(other, path);
    await read(other, OFFLINE);
    await setOffline(other, false);
    await button(other, 'Play').waitFor();

    // One more link does not put one more page on top.
    await followLink(other, path);
    // If the repeated link had added a page, two steps back would end on the list and not at home.
    await press(other, 'Back');
    await press(other, 'Back');
    await button(other, 'Shared rides').waitFor();
  },
};

/** Counts the positions that a phone tells the servers from now on. */
function positionsOf(phone: Page): () => number {
  let count = 0;
  phone.on('request', (request) => {
    if (request.url().includes('phoneposition')) count += 1;
  });
  // Gives back a function, so the caller can read the number at any later moment. The listener
  // belongs to the page and goes on counting after a reload.
  return () => count;
}

/**
 * The state is part of the search, so waiting for this switch also waits until it is on or off as
 * wanted.
 */
const liveSwitch = (phone: Page, checked: boolean) =>
  phone.getByRole('switch', { name: 'Live location', checked });

/**
 * Has to begin on the home page, where "Account" is. It ends the login on this phone only and
 * returns when the first page is back.
 */
async function logOut(phone: Page): Promise<void> {
  await press(phone, 'Account');
  await press(phone, /^Settings/);
  await press(phone, /On this phone only/);
  await press(phone, 'Log out');
  await button(phone, 'Let’s start').waitFor();
}

/** Two phones of one user, who shares where one of them is. */
const phoneStories: Stories = {
  async 'shares: only the phone that has asked tells where it is, and any can stop it'(
    first,
    stage,
  ) {
    const shares = () => stage.service.control.account('+915555500003').phoneShares;
    const second = await openAsKabir(stage, '/');
    for (const phone of [first, second]) {
      await phone.evaluate(() => window.tarvoHost!.travel('oldCity', 40));
      await press(phone, 'Shared rides');
    }
    // Both counters run from before the first share, so a 0 for the second phone at the end speaks
    // for the whole story.
    const [byFirst, bySecond] = [positionsOf(first), positionsOf(second)];
    // Asks for two more positions than before. With 4 counted, 5 is not enough, since one may have
    // been on its way already, and 6 shows that the phone goes on telling.
    const tellsOn = async () => {
      const before = byFirst();
      await eventually('the first phone tells where it is', async () => byFirst() > before + 1);
    };
    // The switch has to be off when this is called, or the search for it would wait in vain.
    const begin = async () => {
      await liveSwitch(first, false).click();
      await press(first, 'Yes');
      await tellsOn();
    };
    await begin();
    await liveSwitch(second, true).waitFor();
    // The phone has to remember that it was the one that asked: after the restart it tells its
    // place again without another press.
    await first.reload();
    await tellsOn();
    await press(first, 'Shared rides');

    // The second phone has never told a position, yet it can end the share. The switch on the
    // first has to follow, and the account must be without a share.
    await liveSwitch(second, true).click();
    await press(second, 'Yes');
    await liveSwitch(first, false).waitFor();
    assert.equal(shares().length, 0);

    await begin();
    await press(second, 'Back');
    await logOut(second);
    await tellsOn();
    // Logging out on the other phone leaves the share alone: one is still there, and that phone
    // has told no position at all.
    assert.deepEqual([shares().length, bySecond()], [1, 0]);
    await press(first, 'Back');
    await logOut(first);
    // When the phone that tells its place logs out, the share ends with it. Nobody would be left
    // to tell a new position.
    assert.equal(shares().length, 0);
  },
};

/**
 * The two groups differ in who uses the first page: the usual user in one, the one whose phone is
 * the source of the positions in the other.
 */
export const flows = [
  ...inBothThemes(stories, enter),
  ...inBothThemes(phoneStories, async (page) => {
    await press(page, 'Let’s start');
    await logIn(page, ...KABIR);
  }),
];
