import { button, layout } from './layout';

type Texts = readonly [title: string, text: string];

const CLOSE = button('Close', { action: 'go-back' });

/** Pages in the window that the application opens like any other of its pages. */
const IN_WINDOW: Readonly<Record<string, Texts>> = {
  '/app-updates': ['Updates', 'What changed in the application, newest first.'],
  '/app-update-slide': ['A new version is here', 'Rides open faster, and the map turns with you.'],
  '/network-booster/tnc.html': ['Network booster', 'What we promise, and what we ask of you.'],
  '/tlshared/': ['A shared location', 'Open this link in the application to follow it live.'],
  '/shared/': ['A shared ride', 'Open this link in the application to see the ride.'],
};

const windowPage = ([title, text]: Texts) =>
  layout({
    title,
    body: `
      <p>${text}</p>
      <p id="data"></p>
      <div class="ways" id="ways" hidden>
        ${CLOSE}
        ${button('My profile', { action: 'explore-feature', data: { path: 'Profile' } })}
        ${button('Update', { action: 'update-app', data: { msg: 'Get the new version.', url: 'https://store.example/' } })}
      </div>`,
    script: `
      const show = (data) => { find('data').textContent = data ? JSON.stringify(data) : '' };
      find('ways').hidden = !phone && !isFramed;
      onSaid((name, content) => {
        if (name === 'backPressed') say({ action: 'go-back' });
        if (name === 'data') show(content);
      });
      if (window.data) show(window.data);`,
  });

/** Pages that lie over the application until they are closed. */
const OVERLAYS: Readonly<Record<string, Texts>> = {
  '/changelog/': ['Changes', 'Version 18.3.1: small repairs all over.'],
  '/userprofile/': ['Your plan', 'All that your data plan brings, and how long it lasts.'],
  '/vehicleInsurance': ['Vehicle insurance', 'Compare offers for your vehicle.'],
  '/tarvosos/': ['Emergency', 'How help reaches you, step by step.'],
  '/upgradeToBrindor': ['A better tracker', 'Hear what goes on around your vehicle.'],
  '/tarvo:name/': ['Our trackers', 'See what each of them can do.'],
};

/** A second step, to which the page itself knows the way back. */
const overlayPage = ([title, text]: Texts) =>
  layout({
    title,
    body: `
      <p id="text" style="margin-right: 3rem">${text}</p>
      <div class="ways">
        <button id="more">Read more</button>
        ${button('Hide the cross', 'hideCloseIcon')}
        ${button('Show the cross', 'showCloseIcon')}
        ${button('Log in', 'load-login')}
        ${button('Close', 'closeWV')}
      </div>`,
    script: `
      const first = find('text').textContent;
      const show = () => {
        find('text').textContent = history.state ? 'There is more to say, and here it stands.' : first;
        find('more').hidden = !!history.state;
      };
      find('more').onclick = () => { history.pushState('more', ''); show() };
      onpopstate = show;
      onSaid((name) => {
        if (name !== 'backPressed') return;
        if (!history.state) say('closeWV');
        // A phone steps back by itself.
        else if (isFramed) history.back();
      });`,
  });

const pagesOf = (texts: Readonly<Record<string, Texts>>, draw: (texts: Texts) => string) =>
  Object.entries(texts).map(([path, own]) => [path, draw(own)] as const);

/** The pages that are the same for everybody, by their paths. */
export const PLAIN_PAGES = new Map([
  ...pagesOf(IN_WINDOW, windowPage),
  ...pagesOf(OVERLAYS, overlayPage),
]);
