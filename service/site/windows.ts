import { CATALOGUE } from '../data/catalogue';
import { button, layout, scripted, written } from './layout';

interface Content {
  title: string;
  body: string;
}

const card = (title: string, text: string, more = '') =>
  `<section class="card"><h2>${written(title)}</h2><p>${written(text)}</p>${more}</section>`;

const steps = (...texts: readonly string[]) =>
  `<ol>${texts.map((text) => `<li>${written(text)}</li>`).join('')}</ol>`;

/** Something that the application can do, and the way there. */
const feature = (title: string, text: string, path: string) =>
  card(title, text, button('Open', { action: 'explore-feature', data: { path } }));

const FEATURES = [
  feature(
    'Geofences',
    'Draw a place on the map, and hear when your vehicle leaves it.',
    'Geofencing',
  ),
  feature('Documents', 'The papers of all your vehicles, also without a connection.', 'Documents'),
  feature('Fuel log', 'Note what you fill up, and see how far each litre takes you.', 'FuelLog'),
  feature('Video guides', 'See in half a minute how something works.', 'VideoTutorial'),
].join('');

const inApplication = (what: string) => `
  <p>Somebody shares ${what} with you. Open the link on a phone with the application to see it on the map.</p>`;

/** Pages in the window that the application opens like any other of its pages. */
const IN_WINDOW: Readonly<Record<string, Content>> = {
  '/app-updates': {
    title: 'What the app can do',
    body: `<p class="quiet">Have you tried these?</p>${FEATURES}`,
  },
  '/app-update-slide': {
    title: 'A new version is here',
    body: `
      <p>Get it now, so that all of the app goes on working with our servers.</p>
      <div class="ways">
        ${button('Update', { action: 'update-app', data: { msg: 'Get the new version.', url: 'https://store.example/' } }, 'main')}
        ${button('Close', { action: 'go-back' })}
      </div>`,
  },
  '/network-booster/tnc.html': {
    title: 'Sharing your internet',
    body: `
      <p>Where your tracker’s own network is weak, it uses your phone’s internet over Bluetooth.</p>
      ${card('What we promise', 'The tracker only sends where your vehicle is and how it runs. That takes very little of your data.')}
      ${card('What we ask of you', 'Your provider may charge you for the data. You can stop sharing at any time.')}`,
  },
  '/tlshared/': { title: 'A shared location', body: inApplication('a live location') },
  '/shared/': { title: 'A shared ride', body: inApplication('a ride') },
};

const TRACKERS = CATALOGUE.variants
  .map(({ nm, idealFor, footer }) =>
    card(`Tarvo ${nm}`, `${footer} For ${idealFor.join(' and ').toLowerCase()}.`),
  )
  .join('');

/** Pages that lie over the application until they are closed. */
const OVERLAYS: Readonly<Record<string, Content>> = {
  '/changelog/': {
    title: 'What’s new',
    body: `
      ${card('Safer payments', 'A payment counts once our servers have confirmed it, and nobody is asked to pay twice.')}
      ${card('Engine lock', 'An order that has not reached the vehicle can be taken back.')}
      ${card('Clearer words', 'Many texts are shorter and easier to read, in all five languages.')}`,
  },
  '/userprofile/': {
    title: 'What a data plan brings',
    body: `
      ${card('Live location', 'Your tracker tells you at any time where your vehicle is.')}
      ${card('Alerts', 'Your phone rings when somebody moves your parked vehicle, or cuts the tracker’s wires.')}
      ${card('Rides and fuel', 'Every ride is kept, with its route, its speeds and what it cost.')}`,
  },
  '/vehicleInsurance': {
    title: 'Insure your vehicle',
    body: `
      <p>Here you will compare the offers of several insurers.</p>
      ${card('No offers yet', 'The demonstration works with no insurer. You can keep your present policy among your documents.')}`,
  },
  '/tarvosos/': {
    title: 'Help in an emergency',
    body: steps(
      'Press Emergency. You have some seconds to cancel, should it have been a mistake.',
      'We tell your emergency contacts where you are, and people nearby who can help.',
      'You see on the map who is coming, and can call them.',
      'Once you are safe, end the call for help.',
    ),
  },
  '/upgradeToBrindor': {
    title: 'A better tracker',
    body: `<p>All our trackers know where your vehicle is. They differ in what else they do.</p>${TRACKERS}`,
  },
  '/tarvo:name/': { title: 'Our trackers', body: TRACKERS },
};

const pagesOf = (
  contents: Readonly<Record<string, Content>>,
  wayOut: 'arrow' | 'cross',
  leaving: unknown,
) => {
  const script = `onSaid((name) => { if (name === 'backPressed') say(${scripted(leaving)}) });`;
  return Object.entries(contents).map(
    ([path, own]) => [path, layout({ ...own, wayOut, script })] as const,
  );
};

/** The pages that are the same for everybody, by their paths. */
export const PLAIN_PAGES = new Map([
  ...pagesOf(IN_WINDOW, 'arrow', { action: 'go-back' }),
  ...pagesOf(OVERLAYS, 'cross', 'closeWV'),
]);
