/*
 * Walks through the application as its users do, each story on a device of its own argument, with
 * phones that are started on it and ended again. What has to outlast a phone lies on the device's
 * disk, so a story starts a second phone on the same device to see what the application finds
 * again. Stories also reach behind the screen: they damage databases, send notices through the
 * service and look into its account. Most steps depend on the page that the step before has led
 * to, so their order matters.
 */
import assert from 'node:assert/strict';
import { setTimeout as sleep } from 'node:timers/promises';
import type { Service } from '../../service';
import { logIn, type Stories } from './hands';
import { DRAWN } from './modules';
import { Phone } from './Phone';

/** Lets the servers send a notice to the phone's own services. */
async function notify(phone: Phone, { control }: Service, id: number) {
  // One connected host is not enough to go on: the notice is sent once, and not repeated here.
  await phone.until('its services are connected', () => control.account().hosts.size >= 2);
  const notice = { id, title: 'Home', text: 'It has left.', notif: { vid: 2001, t: 202 } };
  control.tellHosts({ action: 'notice', data: notice });
}

/** A drive northwards at 15 m/s, from one second after a time to another. */
const drive = (begin: number, from: number, to: number) =>
  Array.from({ length: to - from }, (_, place) => ({
    timestamp: begin + (from + place) * 1000,
    coords: { latitude: 26.9 + (from + place) * 0.000135, longitude: 75.8, accuracy: 5, speed: 15 },
  }));

/** Each with something that only its page has. */
const TABS = [
  ['Rides', /^Show rides/],
  ['Statistics', 'How you ride'],
  ['Account', /^My Garage/],
  ['Home', 'Explore'],
] as const;

const WAITING = 'Processing your request. Please wait...';

/** In the list that a pressed notice leads to. */
const ALERT = /^Sawai 350 was started/;

export const stories: Stories = {
  async 'sign in, home and each tab, and a pressed notice'(device) {
    let phone = new Phone(device);
    await logIn(phone, '5555500001', 'pinkcity');
    // Set before the vehicle is chosen, so that the message about room comes up, and taken back
    // before the story goes on.
    device.disk.database.isFull = true;
    await phone.press(/^RJ14AS3501/);
    await phone.read(/^There is no room left/);
    device.disk.database.isFull = false;
    await phone.read('Explore');
    await phone.changeTextSize();
    // Home comes last, so the round also shows the way back to where it began.
    for (const [tab, content] of TABS) {
      await phone.press(tab);
      await phone.read(content);
    }
    phone.push('Diya needs help', { vid: 2001, t: 911, victim: { uid: 3 } });
    await phone.read('Diya needs help');
    phone.show(false);
    // Both arrive while the application is hidden. The first is pressed while it still runs, the
    // second is kept for after its end.
    for (const id of [1, 2]) await notify(phone, device.service, id);
    await phone.pressNotice('1');
    await phone.read(ALERT);
    phone.end();
    // The phone has ended by now, so the press has to be remembered by the device, and the next
    // phone has to reach the list despite the damaged storage.
    device.disk.database.damage('ExpoSQLiteStorage');
    await phone.pressNotice('2');
    phone = new Phone(device);
    await phone.read(ALERT);
    phone.end();
  },

  async 'the application begins anew in another language'(device) {
    let phone = new Phone(device);
    await logIn(phone, '5555500001', 'pinkcity');
    await phone.press(/^RJ14AS3501/);
    await phone.press('Account');
    await phone.press(/^Settings/);
    await phone.press(/^Language/);
    await phone.press('हिंदी');
    await phone.press(/^(Yes|OK)$/);
    // The old phone is of no use after the restart; all that follows has to go to the one
    // returned.
    phone = await phone.afterRestart();
    await phone.read('सुविधाएँ');
    phone.end();
  },

  async 'the keyboard has room as long as it is there'(device) {
    const phone = new Phone(device);
    await phone.press('Let’s start');
    await phone.fill('Mobile number', '5555500001');
    await phone.press('Continue');
    await phone.read('Your password');
    // The room is measured only after the waiting message has gone, so that it belongs to the page
    // itself.
    await phone.until('nothing is waited for', () => !phone.has(WAITING));
    const room = phone.roomBelow();
    phone.showKeyboard(true);
    await phone.until('the page makes room for it', () => phone.roomBelow() > room);
    const made = phone.roomBelow() - room;
    await phone.press('Forgot your password?');
    // The page keeps its room and the sheet adds its own: with 20 at first and 300 for the
    // keyboard, at least 620 are expected.
    await phone.until('what opens makes as much', () => phone.roomBelow() >= room + 2 * made);
    await phone.press('Cancel');
    phone.showKeyboard(false);
    await phone.until('the page has all its room again', () => phone.roomBelow() === room);
    phone.end();
  },

  async 'a day is handed on with its picture'(device) {
    const phone = new Phone(device);
    await logIn(phone, '5555500001', 'pinkcity');
    await phone.press(/^RJ14AS3501/);
    await phone.until('it is connected', () => device.service.control.account().phones.size > 0);
    await phone.press('Rides');
    await phone.press(/^\d+ [A-Z][a-z]+ /);
    await phone.press('Share');
    // Shows that the tab can be found before the sheet opens; otherwise its absence later would
    // prove nothing.
    assert.ok(phone.has('Home'));
    await phone.press('Picture and link');
    await phone.fill('Name of the ride', 'To the lake');
    // What lies below a sheet is as good as gone.
    assert.ok(!phone.has('Home'));
    // What is asked for while the connection is just being made anew has no answer.
    for (let asked = 0; asked < 5 && !device.disk.handedOn; asked++) {
      // Pressed at most five times, two seconds apart, and not again once something has been
      // handed on.
      await phone.press('Share');
      await sleep(2000);
    }
    // The loop also ends when all tries were in vain, so this decides. Both platforms' ways of
    // sharing write to the same field.
    assert.ok(device.disk.handedOn);
    phone.end();
  },

  async 'a ride goes on unseen, and after the phone has ended the application'(device) {
    device.disk.database.damage('recordings.db');
    let phone = new Phone(device);
    await logIn(phone, '5555500003', ' hawa mahal ');
    await phone.press(/^To your rides/);
    // Only an iPhone's permission tells how accurate positions are, so only there can recording be
    // turned down for it.
    if (device.platform === 'ios') {
      device.disk.isImprecise = true;
      await phone.press('Start recording');
      await phone.read(/“Precise Location”/);
      // Has to come before the next attempt to record, which asks for the accuracy again.
      device.disk.isImprecise = false;
      await phone.press('OK');
    }
    await phone.press('Start recording');
    await phone.press('In your account');
    await phone.press('Start ride');
    await phone.changeNetwork();
    // All four parts of the drive count from this one moment, so their times and places fit
    // together across both phones.
    const begin = Date.now();
    await phone.travel(drive(begin, 1, 60));
    phone.show(false);
    await phone.travel(drive(begin, 60, 90));
    phone.end();
    // Nothing is heard in a tunnel.
    phone = new Phone(device, false);
    // Carries on at second 400, though the last position before was that of second 89: the ride
    // has to bridge 311 seconds, about 4.7 km.
    await phone.travel(drive(begin, 400, 430));
    phone.show(true);
    await phone.press(/^To your rides/);
    await phone.travel(drive(begin, 430, 460));
    // From second 1 to second 459 are 458 steps of about 15 m, or some 6.87 km. Without the tunnel
    // it would be only about 2.2 km, so this shows that the gap is counted and the first phone's
    // part was kept.
    await phone.read(/^6\.8\d$/);
    await phone.press('Stop recording');
    await phone.press('Cycle');
    await phone.press('Save');
    await phone.press('Past rides');
    // This is what the phone's drawing module returns for each picture, so the ride is listed with
    // the one made from its drawing.
    await phone.seePicture(DRAWN);
    phone.end();
  },

  async 'an installation speaks, and a call about it is booked on the site'(device) {
    const phone = new Phone(device);
    await logIn(phone, '5555500012', 'pinkcity');
    await phone.press('Tap here to hear a step again.');
    await phone.press('Here you choose the language in which we speak to you.');
    await phone.press('मराठी');
    await phone.press(/^That’s all/);
    await phone.press('Start');
    await phone.press('Need help?');
    await phone.press('Choose a time');
    const page = await phone.page();
    // The page is filled in by its own scripts, so the subject is waited for before a time is
    // chosen.
    await phone.until('the site knows what the call is about', () =>
      page.querySelector('#issue')?.textContent?.includes('Installation, step 4'),
    );
    page.querySelector<HTMLElement>('#times button')?.click();
    // The site goes back once it is booked.
    await phone.press('Choose a time');
    phone.end();
  },
};
