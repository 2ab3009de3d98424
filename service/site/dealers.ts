import { DEALERS } from '../data/dealers';
import { digits, optional, text } from '../kit/fields';
import { openOperation } from '../kit/operation';
import { button, layout, scripted, written } from './layout';

const QUERY = {
  vid: optional(digits),
  vmk: optional(text),
  mo: optional(text),
  reg: optional(text),
};

/** The head of the page, which the application draws. */
const head = (title: string, dealerName?: string) => ({
  action: 'setHeader',
  data: {
    left: { code: 200 },
    title: { code: 101, text: title },
    right: dealerName ? { code: 300, dealerName } : { code: 0 },
  },
});

const ADDRESS = {
  idx: 41,
  type: 'Home',
  line: '12, Subhash Marg',
  pincode: '302001',
  landmark: 'Near the post office',
  location: { lat: 26.9124, long: 75.7873 },
};

const WAYS = [
  button('Where is my vehicle?', { action: 'getGeolocation' }),
  button('Pick me up here', { action: 'getCurrentLocation' }),
  button('Pick me up in Raja Park', {
    action: 'getSuggestedAddress',
    data: { address: 'Raja Park' },
  }),
  button('Change my address', { action: 'getEditedAddress', data: ADDRESS }),
  button('Show it on the map', { action: 'addCoordinates', data: ADDRESS }),
  button('Say it instead', { action: 'getMicrophone' }),
].join('');

/** What the application has answered stands below the buttons. */
const SHOW = `onSaid((name, content) => {
  if (name !== 'toggleTheme') find('answer').textContent = name + ' ' + (content ? JSON.stringify(content) : '');
});`;

/** The dealers' pages: the dealer of a vehicle, and where a service is booked. */
export const dealerPages = [
  openOperation({
    method: 'GET',
    path: '/dealerconnect',
    query: QUERY,
    answer({ world, query: { vid, reg }, reply }) {
      const dealer = DEALERS.find(({ idx }) => idx === world.vehicle(vid ?? 0)?.dealerId);
      const page = layout({
        title: dealer?.name ?? 'Find a dealer',
        body: dealer
          ? `<p class="card">${written(dealer.address.area)}, ${written(dealer.address.city)}<br>
              They look after ${written(reg)}.</p>
            <div class="ways"><button class="main" id="book">Book a service</button></div>`
          : '<p>This vehicle has no dealer yet.</p>',
        script: `
          say(${scripted(head('My dealer', dealer?.name))});
          const book = find('book');
          if (book) book.onclick = () => { location.href = '/dealerconnect/new-booking' + location.search };`,
      });
      return reply.type('text/html; charset=utf-8').send(page);
    },
  }),
  openOperation({
    method: 'GET',
    path: '/dealerconnect/new-booking',
    query: QUERY,
    answer({ query: { vmk, mo, reg }, reply }) {
      const page = layout({
        title: 'When does it suit you?',
        body: `
          <p class="card">${written([vmk, mo].filter(Boolean).join(' '))}<br>${written(reg)}</p>
          <label>What is to be done? <input id="wish"></label>
          <div class="ways">${WAYS}</div>
          <p id="answer" role="status" style="overflow-wrap: anywhere"></p>`,
        script: `say(${scripted(head('New booking'))}); ${SHOW}`,
      });
      return reply.type('text/html; charset=utf-8').send(page);
    },
  }),
];
