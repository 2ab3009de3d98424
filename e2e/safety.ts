/*
 * Draws a geofence, sets a speed alert and guards a parked vehicle, while the service is told what
 * the vehicle does. Each story gets the page and the stage: it acts on the page as a user would,
 * and through the service's control it holds the vehicle at a place or in a state. The page learns
 * of such a change only some time later, so the stories wait for its words before they go on.
 * Where the page can't show enough, the account in the service is looked at directly.
 */
import type { Locator, Page } from 'playwright-core';
import { placeNamed } from '../service/streets';
import type { Stage } from './flow';
import { button, enter, eventually, fill, inBothThemes, press, read, type Stories } from './hands';

/**
 * The vehicle that the stories hold in place, start and park in the service.
 */
const MOTORCYCLE = 2001;

const choice = (on: Page | Locator, role: 'switch' | 'checkbox' | 'radio', name: string) =>
  on.getByRole(role, { name, exact: true }).filter({ visible: true }).first();

/**
 * Asks again and again, since a switch may change only some time after it was pressed.
 */
const isOn = (toggle: Locator, wanted: boolean) =>
  eventually(`it is ${wanted ? 'on' : 'off'}`, async () => (await toggle.isChecked()) === wanted);

/** Stops the vehicle where it is, until somebody starts it. */
const park = ({ service }: Stage) => service.control.hold({ vid: MOTORCYCLE });

const stories: Stories = {
  async 'draw a geofence, hear that the vehicle has left it, change it, and be rid of it'(
    page,
    { service },
  ) {
    const sight = placeNamed('Hawa Mahal')!;
    // The vehicle stands at the sight before the geofence is drawn around it. It has to be inside
    // first, or it could not leave later.
    service.control.hold({ vid: MOTORCYCLE, ...sight });
    await page.evaluate(() => window.tarvoHost?.travel('airport', 0));
    await press(page, 'Geofence');
    await press(page, 'Add a geofence');
    const search = page.getByRole('textbox', { name: 'Search for a place' });
    // Each try empties the field and types anew, so that the search is asked again. A place that
    // does not appear within two seconds counts as a no and not as an error, which would end the
    // waiting at once.
    await eventually('places are found', async () => {
      await fill(page, 'Search for a place', '');
      await fill(page, 'Search for a place', 'hawa');
      return button(page, 'Hawa Mahal, Jaipur')
        .waitFor({ timeout: 2000 })
        .then(
          () => true,
          () => false,
        );
    });
    await press(page, 'Hawa Mahal, Jaipur');
    // The field changes from what was typed to the name of the area once the map has taken over
    // the place. Only then is the rest of the form filled in.
    await eventually('the map is there', async () => (await search.inputValue()) === 'Walled City');
    await choice(page, 'radio', 'Family').click();
    await fill(page, 'Name of the geofence', 'Grandma');
    await press(page, 'Save');
    await read(page, 'The geofence is saved.');

    const tile = page.getByRole('group', { name: 'Grandma', exact: true });
    // One digit and two more: a radius from 100 to 199 metres.
    await read(tile, /^Radius: +1\d\dm$/);
    // 0.02 degrees of latitude are about 2.2 kilometres, far beyond a radius of less than 200
    // metres, so the vehicle is surely outside.
    service.control.hold({ vid: MOTORCYCLE, lat: sight.lat + 0.02, lng: sight.lng });
    await press(page, /^Grandma Sawai 350 has left “Grandma”\.$/);
    await read(page, 'Notifications');
    await press(page, 'Back');

    // Only the name is edited afterwards, so the radius must read the same on the renamed tile.
    const before = await tile.getByText(/^Radius/).innerText();
    await press(page, 'Edit or delete Grandma');
    await page.getByRole('menuitem', { name: 'Edit' }).click();
    await fill(page, 'Name of the geofence', 'Granny');
    await press(page, 'Save');
    await read(page, 'The geofence is changed.');
    // The first locator goes by the old name and finds nothing any more, so the tile is looked up
    // by the new one.
    const renamed = page.getByRole('group', { name: 'Granny', exact: true });
    if ((await renamed.getByText(/^Radius/).innerText()) !== before) {
      throw new Error('The geofence has another size than before.');
    }
    const state = choice(page, 'switch', 'Granny');
    // The click alone does not turn it off: the page asks first, and the state is checked after
    // the answer.
    await state.click();
    await press(page, 'Turn off');
    await isOn(state, false);
    await press(page, 'Edit or delete Granny');
    await page.getByRole('menuitem', { name: 'Delete' }).click();
    await press(page, 'Delete');
    await read(page, 'The geofence is deleted.');
    await renamed.waitFor({ state: 'detached' });
  },

  async 'a speed alert for two vehicles'(page, { service }) {
    await press(page, 'Account');
    await press(page, /^Your alerts/);
    await press(page, /^Speed alerts/);
    await read(page, 'Steady on Tonk Road');
    await press(page, 'Add');
    // One below the lowest limit of 30, so saving has to be refused. The form stays open with the
    // vehicles chosen, and 40 is then accepted.
    await fill(page, 'Speed limit (km/h)', '29');
    await press(page, '0 selected');
    for (const name of [/Sawai 350/, /Kesar LX/]) {
      await page.getByRole('checkbox', { name }).click();
    }
    await press(page, 'Close');
    await press(page, 'Save alert');
    await read(page, 'The speed limit has to be at least 30 km/h.');
    await fill(page, 'Speed limit (km/h)', '40');
    await press(page, '10 sec');
    await page.getByRole('menuitem', { name: '60 sec' }).click();
    await press(page, 'Save alert');
    const card = page.getByRole('group', { name: 'My alert 1' });
    await read(card, '40 km/h');
    await read(card, '60 sec');
    await read(card, /Sawai 350.*, .*Kesar LX/);
    service.control.hold({ vid: MOTORCYCLE, ignition: true, spd: 90 });
    await press(card, 'Delete');
    // The card has a button of the same name, so the one that confirms is looked for in the dialog
    // only.
    await press(page.getByRole('dialog'), 'Delete');
    await card.waitFor({ state: 'detached' });
  },

  async 'park safely, hear that somebody starts the vehicle, and want no call'(page, stage) {
    const { service } = stage;
    await press(page, 'Safe parking');
    await press(page, 'Start');
    // The vehicle is not parked yet, so the first start must be refused. Parking it earlier would
    // leave this message unseen.
    await read(page, 'The vehicle is on the road. Park it first.');
    park(stage);
    // The application knows it with the next message of the tracker.
    await eventually('it is parked', async () => {
      // A click that fails is let go: once the parking has begun, there may be no start button
      // left. What counts is whether "Safely parked" is seen, and otherwise the next try presses
      // again.
      await button(page, 'Start')
        .click({ timeout: 1000 })
        .catch(() => {});
      return page.getByText('Safely parked').isVisible();
    });
    await read(page, /^Since: \d\d:\d\d [AP]M$/);
    // The refusal from the first try must have gone by now, or the page would say two things at
    // once.
    if (await page.getByText('The vehicle is on the road').count()) {
      throw new Error('It is parked, and said to be on the road.');
    }
    // Only the ignition changes. That is enough for the warning and for the countdown to the call.
    service.control.hold({ vid: MOTORCYCLE, ignition: true });
    await read(page, 'The engine is on');
    await read(page, /^We’ll call you in \d+ seconds\.$/);
    await press(page, 'Don’t call me');
    await page.getByText('The engine is on').waitFor({ state: 'detached' });
    await press(page, 'Stop safe parking');
    await read(page, 'Safe parking is off.');
    await button(page, 'Start').waitFor();
  },

  async 'a schedule that runs over midnight, and no guard tonight'(page, stage) {
    park(stage);
    await press(page, 'Safe parking');
    await press(page, 'Schedule');
    await read(page, '11:00 PM - 06:00 AM (07h 00m)');
    await press(page, /^Every night/);
    await press(page, 'Edit');
    await press(page, /^End/);
    // The end is 06:00 AM, and one step up on this slider makes it 06:00 PM. Focus has to be on
    // it, since the key goes to whatever has the focus.
    await page.getByRole('slider', { name: 'AM / PM' }).focus();
    await page.keyboard.press('ArrowUp');
    // Saving before the slider says PM could still store the old end.
    await page.locator(':focus[aria-valuetext="PM"]').waitFor();
    await press(page, 'Save');
    await press(page, 'Start');
    // From 11 PM to 6 PM are 1 + 18 = 19 hours. So long a night also covers most of the day, which
    // lets the story find the guard at work when it is played in daytime.
    await read(page, '11:00 PM - 06:00 PM (19h 00m)');
    await read(page, 'Safe parking is on');
    await press(page, 'Back');
    await read(page, 'Safely parked');
    await press(page, 'Turn off for today');
    await read(page, 'Safe parking is off for today.');
    await button(page, 'Start').waitFor();
    const { triggersData } = stage.service.control.account().household;
    // Gives 6 PM of today in milliseconds, the end of the night that is running. The schedule may
    // be skipped until exactly then: a later time would leave out the next night as well.
    const end = new Date().setHours(18, 0, 0, 0);
    if (triggersData.find(({ title }) => title === 'Every night')?.skipTill !== end) {
      throw new Error('The next night is left out, too.');
    }
  },
};

/**
 * Waits for the home page to show its content, so that no story presses anything before it is
 * there.
 */
export const flows = inBothThemes(stories, async (page) => {
  await enter(page);
  await read(page, 'Explore');
});
