import type { Account } from '../accounts';
import type { DataPlan, Vehicle } from '../data/records';
import { digits, type Field, optional, text } from '../kit/fields';
import { type Operation, openOperation } from '../kit/operation';
import { refuse } from '../kit/refusal';
import { beginPayment, renew, warrant } from '../operations/purchases';
import type { World } from '../world';
import { button, layout, scripted, written } from './layout';

const DAY = 86_400_000;
/** After so many days a SIM card is blocked, and after so many it is deactivated. */
const [BLOCKED, DEACTIVATED] = [90, 180];
const WARRANTY = { payFor: 8, description: 'A warranty', price: 499 };

type Plan = Pick<DataPlan, 'vid' | 'sed'>;

interface Kind {
  title: string;
  /** The page that lists the vehicles, and the one that is about one of them. */
  list: string;
  page: string;
  planOf(account: Account, vehicle: Vehicle): Plan | undefined;
  buy(world: World, account: Account, vehicle: Vehicle): ReturnType<typeof renew>;
}

const warrantyOf = ({ household }: Account, { did }: Vehicle) =>
  household.glWarranties.find((warranty) => warranty.did === did) as Plan | undefined;

const KINDS: readonly Kind[] = [
  {
    title: 'Data plan',
    list: '/recharge/vehicle-select.html',
    page: '/recharge/subscription.html',
    planOf: ({ household }, { idx }) => household.glSubs.find(({ vid }) => vid === idx),
    buy: (world, account, { idx }) => renew(world, account, { veh: idx }),
  },
  {
    title: 'Warranty',
    list: '/recharge/warranty-summary.html',
    page: '/recharge/warranty.html',
    planOf: warrantyOf,
    buy: (world, account, { did }) => ({
      ...WARRANTY,
      deliver: () => warrant(world, account, did, 12),
    }),
  },
];

/** What comes next for the SIM card of a plan that has ended, and in how many days. */
function simNotice({ sed }: Plan, now: number) {
  const days = Math.floor((now - sed) / DAY);
  if (days < 0) return undefined;
  return days > BLOCKED
    ? { action: 'simBlocked', message: { daysLeft: Math.max(1, DEACTIVATED - days) } }
    : { action: 'simDeactivated', message: { daysLeft: Math.max(1, BLOCKED - days) } };
}

const dayOf = (time: number) =>
  new Date(time).toLocaleDateString('en-IN', { day: 'numeric', month: 'long', year: 'numeric' });

/** The address also names the tracker of the selected vehicle, after the one that is meant. */
const firstOf = <T>({ is, read }: Field<T>): Field<T> => ({
  is,
  read: (value) => read(Array.isArray(value) ? value[0] : value),
});
/** A phone's page carries its session in the address, as it has no cookies of the site. */
const QUERY = { cookie: text, did: optional(firstOf(digits)) };
const accountOf = (world: World, cookie: string) =>
  world.sessions.accountOf(cookie) ?? refuse('Please log in first.', 401);
const vehicleOf = (account: Account, did: number | undefined) =>
  account.household.bikes.find((vehicle) => did && vehicle.did === did) ??
  refuse('This tracker is not one of yours.', 403);

const listPage = ({ title, page, planOf }: Kind, account: Account) =>
  layout({
    title,
    body: account.household.bikes
      .filter(({ did }) => did)
      .map((vehicle) => {
        const plan = planOf(account, vehicle);
        return `<p class="card"><a href="${page}" data-did="${vehicle.did}">${written(vehicle.reg)}</a><br>
          ${plan ? `until ${dayOf(plan.sed)}` : 'none yet'}</p>`;
      })
      .join(''),
    script: `
      for (const link of document.querySelectorAll('a')) {
        const query = new URLSearchParams(location.search);
        query.set('did', link.dataset.did);
        link.href += '?' + query;
      }
      onSaid((name) => { if (name === 'backPressed') say('closeWV') });`,
  });

const renewalPage = ({ title, planOf }: Kind, account: Account, vehicle: Vehicle, now: number) => {
  const plan = planOf(account, vehicle);
  return layout({
    title,
    body: `
      <p class="card"><strong>${written(vehicle.reg)}</strong><br>
        ${plan ? `${plan.sed > now ? 'Runs until' : 'Ended on'} ${dayOf(plan.sed)}` : 'It has none.'}</p>
      <div class="ways">
        <button class="main" id="pay" hidden>Renew</button>
        ${button('Another vehicle', { action: 'switchVehicle', message: { veh: vehicle.idx } })}
      </div>
      <p id="failure" role="alert"></p>`,
    script: `
      const notice = ${scripted((plan && simNotice(plan, now)) ?? null)};
      if (notice) say(notice);
      let given = {};
      const take = (data) => {
        given = data;
        find('pay').hidden = !data.paymentSupported;
      };
      onData(take);
      find('pay').onclick = async () => {
        const answer = await fetch(location.href, { method: 'POST' });
        const { data } = await answer.json();
        if (answer.ok) say({ action: 'razorPayTransaction', message: data });
        else find('failure').textContent = data;
      };
      onSaid((name, content) => {
        if (name === 'switchedVehicle') {
          const query = new URLSearchParams(location.search);
          query.set('did', content.did);
          location.search = query;
        }
        if (name !== 'backPressed') return;
        if (given.closeOnBack) say('closeWV');
        // A phone steps back by itself.
        else if (isFramed) history.back();
      });`,
  });
};

/** Where data plans and warranties are renewed. */
export const renewals: readonly Operation[] = KINDS.flatMap((kind) => [
  openOperation({
    method: 'GET',
    path: kind.list,
    query: QUERY,
    answer: ({ world, query, reply }) =>
      reply.type('text/html; charset=utf-8').send(listPage(kind, accountOf(world, query.cookie))),
  }),
  openOperation({
    method: 'GET',
    path: kind.page,
    query: QUERY,
    answer({ world, query, reply }) {
      const account = accountOf(world, query.cookie);
      const page = renewalPage(kind, account, vehicleOf(account, query.did), world.now());
      return reply.type('text/html; charset=utf-8').send(page);
    },
  }),
  openOperation({
    method: 'POST',
    path: kind.page,
    query: QUERY,
    answer({ world, query }) {
      const account = accountOf(world, query.cookie);
      return beginPayment(account, kind.buy(world, account, vehicleOf(account, query.did)));
    },
  }),
]);
