import type { Page } from 'playwright-core';
import { photoOf } from './files';
import type { Stage } from './flow';
import {
  button,
  connected,
  eventually,
  fill,
  inBothThemes,
  logIn,
  OFFLINE,
  press,
  read,
} from './hands';

const openHelp = async (page: Page) => {
  await press(page, 'Account');
  await press(page, /^Help/);
};

/** What a field holds now. */
const textIn = (page: Page, name: string) =>
  page.getByRole('textbox', { name, exact: true }).filter({ visible: true }).inputValue();

async function raiseAndCloseIssue(page: Page, { service }: Stage): Promise<void> {
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await openHelp(page);
  await press(page, 'Choose a time');
  await read(page, 'Please fill in both fields.');
  await fill(page, 'Subject', 'Wrong place');
  await fill(page, 'What happened?', 'The map shows my car in the lake.');
  await press(page, 'Choose a time');
  await read(page, /already an issue about this vehicle/);
  await page.getByRole('combobox', { name: 'Which vehicle is it about?' }).click();
  await page.getByRole('menuitem', { name: /RJ14CK2207/ }).click();

  await press(page, 'Choose a time');
  const site = page.frameLocator('iframe');
  await site.getByText('Wrong place: The map shows my car in the lake.').waitFor();
  await page.keyboard.press('Escape');
  await site.getByRole('button', { name: 'Tomorrow, 14:00' }).click();
  await eventually('the form is empty', async () => !(await textIn(page, 'Subject')));

  await press(page, /^My issues/);
  await press(page, /Wrong place/);
  await read(page, /We are looking into it/);
  await press(page, 'It is resolved');
  await press(page, 'Yes');
  await press(page, 'Close issue');
  await read(page, 'Please add a comment.');
  await fill(page, 'Add a comment', 'It has dried.');
  await service.control.leave();
  await press(page, 'Close issue');
  await read(page, /We couldn’t close this issue|We can’t reach/);
  await service.control.comeBack();
  await connected(service);
  await press(page, 'Close issue');

  await read(page, 'How did we deal with your issue?');
  await press(page, 'Send');
  await read(page, 'Choose one to five stars.');
  await page.getByRole('radio', { name: 'Rating: 4 of 5' }).click();
  await press(page, 'Send');
  await read(page, 'Thank you for your feedback!');
  await press(page, 'Close');
  await read(page, /No alert at night/);
  await button(page, /Wrong place/).waitFor({ state: 'hidden' });
}

const DAY = 86_400_000;

/** Opens the application anew on a phone whose calendar is so many days behind. */
async function openDaysAgo(page: Page, days: number): Promise<void> {
  await page.clock.setSystemTime(Date.now() - days * DAY);
  await page.reload();
  await button(page, 'Account').waitFor();
}

async function reviewTracker(page: Page, { service }: Stage): Promise<void> {
  service.control.account().issues = [];
  const question = page.getByText('Thank you for riding with us!');
  const isAsked = () =>
    question.waitFor({ timeout: 3000 }).then(
      () => true,
      () => false,
    );
  await page.clock.install({ time: Date.now() - 40 * DAY });
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await button(page, 'Account').waitFor();
  if (await isAsked()) throw new Error('A new user is asked at once.');

  await openDaysAgo(page, 25);
  await question.waitFor();
  await press(page, 'Somewhat');
  await press(page, 'Not now');
  await openDaysAgo(page, 19);
  if (await isAsked()) throw new Error('The user is asked again within a week.');

  await openDaysAgo(page, 10);
  await question.waitFor();
  await press(page, 'Absolutely');
  const shop = page.context().waitForEvent('page');
  await press(page, /^Drop a Review on Bazaar/);
  await (await shop).close();
  await openDaysAgo(page, 0);
  const chooser = page.waitForEvent('filechooser');
  await press(page, 'Upload screenshot');
  await (await chooser).setFiles(await photoOf(page));
  const stop = service.control.fault({ at: '/crm/gl/userUploads/deviceReview', how: 'refuse' });
  await press(page, 'Claim your reward');
  await read(page, 'Out of order.');
  stop();
  await press(page, 'Claim your reward');
  await read(page, /3 months of warranty/);
  await press(page, 'Awesome!');

  await openDaysAgo(page, 0);
  await read(page, 'A big thank you for your review on Bazaar!');
  await press(page, 'Somewhat');
  await press(page, 'Not now');
  const account = service.control.account();
  const { review } = account.household.devReview!;
  account.household.devReview = { review: { ...review, rdt: Date.now(), isApproved: true } };
  account.changed = Date.now();
  await openDaysAgo(page, 0);
  await read(page, /belongs to your vehicle RJ14AS3501/);
  await press(page, 'Awesome!');
}

async function giveFeedback(page: Page, { service }: Stage): Promise<void> {
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await press(page, 'Account');
  await press(page, /^Settings/);
  await press(page, /^Rate us in the Play Store/);
  await press(page, 'Somewhat');
  await press(page, 'Tell us');
  await fill(page, 'Write it here', 'The night theme is too bright.');
  await page.getByRole('checkbox', { name: 'I would like a call about it' }).click();
  await service.control.leave();
  await press(page, 'Continue');
  await read(page, OFFLINE);
  await service.control.comeBack();
  await connected(service);
  await press(page, 'Continue');
  await read(page, 'Thank you! You help us to become better.');
  await page.getByText('You help us to become better.').waitFor({ state: 'detached' });
  const said = service.control.messages.some(({ text }) => text.includes('night theme'));
  if (!said) throw new Error('The feedback has not arrived.');
}

async function playTutorial(page: Page): Promise<void> {
  await logIn(page);
  await press(page, /^RJ14AS3501/);
  await press(page, /Video guides/);
  await press(page, /Every day/);
  await press(page, 'Play: A geofence around your home');
  await page.locator('iframe').first().waitFor();
  await press(page, 'Play: Share a ride with your family');
  await button(page, 'Play: A geofence around your home').waitFor();
}

export const flows = inBothThemes({
  'an issue is raised, followed, closed and rated': raiseAndCloseIssue,
  'a review is asked for when it is due': reviewTracker,
  'feedback reaches us': giveFeedback,
  'a tutorial plays': playTutorial,
});
