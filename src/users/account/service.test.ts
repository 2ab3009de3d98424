import { fireEvent, render } from '@testing-library/react';
import { afterAll, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { type Service, startService } from '../../../service';
import { proofOfPayment } from '../../../service/operations/purchases';
import { EVENT_TYPES, type PaymentRecord } from '../../base/bus';
import { COOKIE, EE } from '../../base/services';
import { EventBus } from '../../host';
import { request } from '../../net';
import {
  buy,
  confirmWaiting,
  initiateSubscriptionPayment,
  type PaymentGateway,
} from '../../payments';
import { NoGateway } from '../../payments/NoGateway';
import { getLabel, Realm, syncRows } from '../../store';
import { EML_VERIF_STEPS, REALM_KEY_VALUE_KEYS } from '../../store/constants';
import { alertDialog, MC, pressInAlert, record, startApplication } from '../../testing';
import { Users } from '.';
import { tableNames } from './tables';
import { signIn } from './testing';

const AARAV = ['+915555500001', 'pinkcity'] as const;
const MYRA = ['+915555500010', 'pinkcity'] as const;
const { EVALUATE_NAVIGATORS, KICK, LOGOUT, LOGOUT_DONE } = EVENT_TYPES;
let service: Service;

beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
});
afterAll(() => service.stop());

beforeEach(async () => {
  service.control.clear();
  vi.clearAllMocks();
  startApplication();
  await signIn(service, ...AARAV);
});

/** What the server has last written to somebody. */
const lastMessage = (to: string) =>
  service.control.messages.findLast((message) => message.to === to)?.text ?? '';

describe('signing out', () => {
  /** Follows whether the user is told that somebody else has ended the session. */
  const followEnd = () => {
    const bars: boolean[] = [];
    EE.addEventListener(EVENT_TYPES.TOGGLE_INFOBAR, ({ key, show }) => {
      if (key === 'session') bars.push(show);
    });
    return bars;
  };
  const storedTexts = () => {
    return JSON.stringify(tableNames().map((table) => Realm.objects(table).toJSON()));
  };
  const confirmSignOut = () => {
    EE.emitEvent(LOGOUT);
    pressInAlert(getLabel('LOGOUT_BUTTON'));
  };

  it('leaves no trace of the user, and another one can sign in', async () => {
    const { userDetails, bikes } = service.control.account().household;
    const [{ idx, fn, uh, eml }] = userDetails;
    const things = bikes.flatMap((bike) => [bike.idx, bike.reg, bike.did]);
    const traces = [idx, fn, uh, eml, '5555500001', ...things].filter(Boolean).map(String);
    const found = () => traces.filter((trace) => storedTexts().includes(trace));
    syncRows('Bikes', bikes, { context: 'test' });
    for (const key of ['otp', 'CURRENT_INST_STEP_2001', 'warranty_offer_x', 'restorePromptTs']) {
      Realm.setKeyValue(REALM_KEY_VALUE_KEYS.STATIC_LINK(key), key);
    }
    await vi.waitUntil(() => Users.instance.userIssues.length);
    expect(found()).toEqual(traces);

    const bars = followEnd();
    const steps: string[] = [];
    const note = (step: string) => () => {
      steps.push(`${step}, ${MC.closeAll.mock.calls.length} times closed`);
    };
    EE.addEventListener(EVALUATE_NAVIGATORS, note('navigators'));
    EE.addEventListener(LOGOUT_DONE, note('done'));
    confirmSignOut();
    await vi.waitUntil(() => steps.length === 2);
    expect(steps).toEqual(['navigators, 0 times closed', 'done, 1 times closed']);
    expect(bars).toEqual([]);
    expect(found()).toEqual([]);
    expect(Realm.objects('KeyValue').map(({ key }) => key)).toContain('restorePromptTs');
    expect(storedTexts()).not.toMatch(/CURRENT_INST|warranty_offer|"otp"/);
    expect([document.cookie, COOKIE]).toEqual(['', '']);

    await signIn(service, ...MYRA);
    expect(Users.instance.userInRealm?.fn).toBe('Myra');
  });

  it.each([
    ['is refused', { how: 'refuse' }, 1],
    ['gets no answer', { how: 'cut' }, 1],
    ['has already happened', { how: 'refuse', status: 401 }, 0],
  ] as const)('when it %s', async (_case, fault, usersLeft) => {
    service.control.fault({ at: '/crm/users/logout', ...fault });
    confirmSignOut();
    // The servers are looked for and what waits is settled first, which covers the window, too.
    await vi.waitUntil(() => MC.close.mock.calls.length > 2 || !Users.instance.userInRealm);
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect(Realm.objects('User')).toHaveLength(usersLeft);
  });

  it('takes nothing from the next user when the phone tells once more that it is done', async () => {
    const clean = vi.spyOn(EventBus, 'cleanAppData');
    EE.emitEvent(KICK);
    await vi.waitUntil(() => !Users.instance.userInRealm);
    await signIn(service, ...MYRA);
    clean.mock.lastCall?.[1]();
    expect(Users.instance.userInRealm?.fn).toBe('Myra');
  });

  it('follows a kick and tells of it, but not on the phone that may stay', async () => {
    const bars = followEnd();
    service.control.tell({ action: 'kick', data: { uuid: 'another phone' } });
    await vi.waitUntil(() => !Users.instance.userInRealm);
    expect(bars.at(-1)).toBe(true);
    await signIn(service, ...AARAV);
    expect(bars.at(-1)).toBe(false);
    const { AppConfig } = await import('../../host/config');
    EE.emitEvent(KICK, { uuid: AppConfig.uuid });
    await new Promise((resolve) => setTimeout(resolve, 20));
    expect(Users.instance.userInRealm?.fn).toBe('Aarav');
  });
});

it('changes the e-mail address and hears when it is verified', async () => {
  const reminder = { showReminderModal: vi.fn(), updateStats: vi.fn() };
  const remind = () =>
    Users.instance.remindEmailVerification(
      class {
        showReminderModal = reminder.showReminderModal;
        updateStats = reminder.updateStats;
      },
    );
  remind();
  expect(reminder.showReminderModal).not.toHaveBeenCalled();
  expect(await Users.instance.updateEmail('myra@mail.example')).toBe(false);
  expect(await Users.instance.updateEmail('aarav@post.example')).toBe(true);
  await vi.waitUntil(() => Users.instance.userInRealm?.emv === false);
  remind();
  expect(reminder.showReminderModal).toHaveBeenCalledWith(EML_VERIF_STEPS.VERIFY_EMAIL);
  expect(await Users.instance.sendVerifEmail('aarav@post.example')).toBe(true);
  await fetch(/http\S+/.exec(lastMessage('aarav@post.example'))![0]);
  await vi.waitUntil(() => reminder.updateStats.mock.calls.length);
  expect(Users.instance.userInRealm).toMatchObject({ eml: 'aarav@post.example', emv: true });
});

it('keeps the profile picture that the server has stored', async () => {
  const dot =
    'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';
  expect(await Users.instance.updateDP({ name: 'me.txt', base64Str: 'none' })).toMatchObject({
    text: expect.stringContaining('not accepted'),
  });
  await Users.instance.updateDP({ name: 'me.png', base64Str: dot });
  expect(Users.instance.userInRealm?.dp).toMatch(/^\/pictures\/.+png$/);
  await Users.instance.removeDp('me.png');
  expect(Users.instance.userInRealm?.dp).toBeNull();
});

it('follows the issues of the user', async () => {
  await vi.waitUntil(() => Users.instance.userIssues.length);
  const [issue] = Users.instance.userIssues;
  await Users.instance.scheduleIssueCallback(issue!.idx);
  expect(Users.instance.userIssues[0]?.cbRequested).toBe(true);
  expect(await Users.instance.scheduleIssueCallback(1)).toMatchObject({ ok: false });
  await Users.instance.reportIssue({ title: 'Where is my car?' });
  expect(Users.instance.userIssues).toHaveLength(2);
  expect(await Users.instance.markIssueResolved(issue!.idx, 'It works again.')).toMatchObject({
    ok: true,
  });
  await Users.instance.getIssues();
  expect(Users.instance.userIssues.map(({ closed }) => closed)).toEqual([true, false]);
  expect(Realm.objects('UserIssues')).toHaveLength(2);
});

it('lets support look into a table of the phone', async () => {
  const answers = [
    ['Insurance', 'A phone has sent its "Insurance".'],
    ['toString', 'A phone has sent its "toString".'],
  ];
  for (const [key, text] of answers) {
    service.control.tell({ action: 'reqRlmDta', data: { key } });
    await vi.waitUntil(() => lastMessage('support') === text);
  }
});

describe('a payment', () => {
  const { OPEN_PAYMENTS } = REALM_KEY_VALUE_KEYS;
  const kept = () => Realm.getValueFromKeyValue(OPEN_PAYMENTS) ?? [];
  const forge = (order_id: string) => ({ ...proofOfPayment(order_id), razorpay_signature: 'x' });
  const ARRIVED = { msg: 'Your payment has arrived.' };
  const openOrder = async () => {
    const outcome = await request<PaymentRecord>({
      role: 'qemHost',
      method: 'POST',
      path: '/payments/razorPay/initiateMobileTransaction',
      body: { veh: 2001 },
      context: 'test',
    });
    return outcome.data as PaymentRecord;
  };
  /** Takes the user through a payment, and resolves with what its maker hears. */
  const pay = async (open?: PaymentGateway['open']) => {
    globalThis.paymentGateway = open && { open };
    const close = vi.fn();
    EE.emitEvent(EVENT_TYPES.RAZORPAY_INIT, { ...(await openOrder()), close });
    await vi.waitUntil(() => close.mock.calls.length);
    return close.mock.calls;
  };

  it('counts once the server has seen it', async () => {
    const open = vi.fn(async ({ order_id }) => proofOfPayment(order_id));
    expect(await pay(open)).toEqual([[null, ARRIVED, 'paid']]);
    expect(open.mock.lastCall?.[0]).toMatchObject({
      key: 'key_of_the_demonstration',
      amount: 118_800,
      prefill: { name: 'Aarav', contact: AARAV[0] },
      config: { display: { language: 'en' } },
    });
  });

  it('ends at once when the server has sent no order', async () => {
    const close = vi.fn();
    await Users.instance.startRazorPayTransaction({ close } as unknown as PaymentRecord);
    expect(close).toHaveBeenCalledWith(getLabel('SOMETHING_WRONG'), undefined, 'broken off');
  });

  it('is never called unpaid when only its proof fails', async () => {
    const [end] = await pay(async ({ order_id }) => forge(order_id));
    expect(end).toEqual([expect.stringContaining('not been confirmed'), undefined, 'unconfirmed']);
    expect(alertDialog).toHaveBeenCalledOnce();
  });

  it('is the only one at a time: another one is called off, and its maker told', async () => {
    let leave = (_reason: Error) => {};
    const open = vi.fn(
      () =>
        new Promise((_resolve, reject) => {
          leave = reject;
        }),
    );
    globalThis.paymentGateway = { open };
    const [first, second] = [await openOrder(), await openOrder()];
    const ends = [vi.fn(), vi.fn(), vi.fn()];
    EE.emitEvent(EVENT_TYPES.RAZORPAY_INIT, { ...first, close: ends[0] });
    await vi.waitUntil(() => open.mock.calls.length);
    EE.emitEvent(EVENT_TYPES.RAZORPAY_INIT, { ...second, close: ends[1] });
    // Announced twice, the first one goes on.
    EE.emitEvent(EVENT_TYPES.RAZORPAY_INIT, { ...first, close: ends[2] });
    const { payments } = service.control.account();
    await vi.waitUntil(() => !payments.has(String(second.tr.tr_id)));
    expect([open.mock.calls.length, payments.has(String(first.tr.tr_id))]).toEqual([1, true]);
    leave(new Error('closed'));
    await vi.waitUntil(() => ends[0]?.mock.calls.length);
    expect(ends.map((end) => end.mock.lastCall?.[2])).toEqual(['broken off', 'busy', 'busy']);
  });

  /** Renews the motorcycle's plan, and resolves with how that ends. */
  const renew = async () => {
    const close = vi.fn();
    await initiateSubscriptionPayment({ idx: 2001, did: 3001 }, { src: 'test' }, close);
    await vi.waitUntil(() => close.mock.calls.length);
    return close.mock.lastCall;
  };

  /** The same when an earlier payment is in doubt; something may happen before the user answers. */
  const renewWhenAsked = async (
    earlier: string | number,
    answer: 'YES_MSG' | 'NO_MSG',
    meanwhile?: () => Promise<void>,
    begin = renew,
  ) => {
    MC.open.mockClear();
    const renewal = begin();
    await vi.waitUntil(() => MC.open.mock.calls.some(([{ key }]) => key === 'payAgain'));
    const question = render(MC.open.mock.lastCall![0].content);
    question.getByText(new RegExp(String(earlier)));
    await meanwhile?.();
    fireEvent.click(question.getByRole('button', { name: getLabel(answer) }));
    question.unmount();
    return renewal;
  };

  it('is not made twice while its money may be on the way, and its proof gets there', async () => {
    const open = vi.fn(async ({ order_id }) => proofOfPayment(order_id));
    globalThis.paymentGateway = { open };
    const plan = service.control.account().household.glSubs.find(({ vid }) => vid === 2001)!;
    const end = plan.sed;
    service.control.fault({ at: '/payments/razorpay/verifyTransaction', how: 'cut', times: 2 });
    expect((await renew())?.[2]).toBe('unconfirmed');
    expect((await renew())?.[2]).toBe('unconfirmed');
    expect([open.mock.calls.length, plan.sed]).toEqual([1, end]);
    expect(kept()).toHaveLength(1);

    await confirmWaiting();
    expect([plan.sed > end, kept()]).toEqual([true, []]);
    expect((await renew())?.[2]).toBe('paid');
    expect(open).toHaveBeenCalledTimes(2);
  });

  it('is looked for until its money comes or a day has gone by, and only then made anew', async () => {
    const open = vi.fn(async ({ order_id }) => forge(order_id));
    globalThis.paymentGateway = { open };
    const confirmed = record('PAYMENT_CONFIRMED');
    expect((await renew())?.[2]).toBe('unconfirmed');
    await confirmWaiting();
    expect([(await renew())?.[2], open.mock.calls.length]).toEqual(['unconfirmed', 1]);

    const [proof] = kept();
    EE.emitEvent(LOGOUT);
    expect(alertDialog.mock.lastCall?.[0].body?.text).toContain(proof!.tr_id);
    Realm.setKeyValue(OPEN_PAYMENTS, [{ ...proof!, since: Date.now() - 25 * 3_600_000 }]);
    expect(await renew()).toEqual([expect.stringContaining('pay again'), undefined, 'broken off']);
    expect(kept()).toEqual([]);
    open.mockImplementation(async ({ order_id }) => proofOfPayment(order_id));
    expect([(await renew())?.[2], open.mock.calls.length]).toEqual(['paid', 2]);
    expect(confirmed).toEqual([['PAYMENT_CONFIRMED', 'data plan of 2001']]);
  });

  /** Lets a day go by for the payments that are kept. */
  const age = () => {
    const since = Date.now() - 25 * 3_600_000;
    Realm.setKeyValue(
      OPEN_PAYMENTS,
      kept().map((payment) => ({ ...payment, since })),
    );
  };

  it('can be made anew after a day that the servers could not judge, and no proof is lost', async () => {
    const open = vi.fn(async ({ order_id }) => proofOfPayment(order_id));
    globalThis.paymentGateway = { open };
    service.control.fault({ at: '/payments/razorpay/verifyTransaction', how: 'refuse' });
    expect((await renew())?.[2]).toBe('unconfirmed');
    age();
    const { tr_id: first } = kept()[0]!;
    expect((await renewWhenAsked(first, 'NO_MSG'))?.[2]).toBe('broken off');
    expect((await renewWhenAsked(first, 'YES_MSG'))?.[2]).toBe('unconfirmed');
    const { tr_id: second } = kept()[1]!;
    // The latest one is young, and nobody is asked about the other one again.
    expect((await renew())?.[2]).toBe('unconfirmed');
    expect([open.mock.calls.length, kept().map(({ tr_id }) => tr_id)]).toEqual([
      2,
      [first, second],
    ]);

    age();
    const confirmed = record('PAYMENT_CONFIRMED');
    const end = await renewWhenAsked(second, 'YES_MSG', async () => {
      service.control.clear();
      await confirmWaiting();
    });
    expect([end?.[2], open.mock.calls.length, kept()]).toEqual(['broken off', 2, []]);
    expect(confirmed).toHaveLength(2);
  });

  it('for a tracker is not made twice unasked, as its order may be listed late', async () => {
    const open = vi.fn(async ({ order_id }) => proofOfPayment(order_id));
    globalThis.paymentGateway = { open };
    const buyTracker = async () => {
      const close = vi.fn();
      await buy({ about: 'tracker', body: { prodId: 1, planId: 'year' } }, { close });
      await vi.waitUntil(() => close.mock.calls.length);
      return close.mock.lastCall;
    };
    expect((await buyTracker())?.[2]).toBe('paid');
    const arrived = getLabel('PAYMENT_ARRIVED');
    const end = await renewWhenAsked(arrived, 'NO_MSG', undefined, buyTracker);
    expect([end?.[2], open.mock.calls.length]).toEqual(['broken off', 1]);

    // Nor when the money of another one comes while the user is asked.
    service.control.fault({ at: '/payments/razorpay/verifyTransaction', how: 'refuse' });
    const another = await renewWhenAsked(arrived, 'YES_MSG', undefined, buyTracker);
    expect(another?.[2]).toBe('unconfirmed');
    age();
    const comes = async () => {
      service.control.clear();
      await confirmWaiting();
    };
    const last = await renewWhenAsked(kept()[0]!.tr_id, 'YES_MSG', comes, buyTracker);
    expect([last?.[2], open.mock.calls.length]).toEqual(['broken off', 2]);
    EE.emitEvent(LOGOUT);
    expect(alertDialog.mock.lastCall?.[0].body?.text).not.toContain(kept()[0]!.tr_id);
  });

  it('is its payer’s alone, also when the session has ended before the proof got through', async () => {
    const plan = service.control.account().household.glSubs.find(({ vid }) => vid === 2001)!;
    const end = plan.sed;
    const open = vi.fn(async ({ order_id }) => {
      EE.emitEvent(KICK);
      await vi.waitUntil(() => !Users.instance.userInRealm);
      return proofOfPayment(order_id);
    });
    globalThis.paymentGateway = { open };
    expect((await renew())?.[2]).toBe('unconfirmed');
    await signIn(service, ...MYRA);
    await confirmWaiting();
    EE.emitEvent(LOGOUT);
    expect(alertDialog.mock.lastCall?.[0].body?.text).not.toContain(kept()[0]!.tr_id);
    expect([plan.sed, kept().length]).toEqual([end, 1]);
    EE.emitEvent(KICK);
    await vi.waitUntil(() => !Users.instance.userInRealm);
    await signIn(service, ...AARAV);
    await vi.waitUntil(() => !kept().length);
    expect(plan.sed).toBeGreaterThan(end);
  });

  it('is made after one that may still arrive only if the user is sure', async () => {
    const open = vi.fn(async ({ order_id }) => {
      expect(kept().at(-1)).toMatchObject({ payFor: 2, about: 'data plan of 2001' });
      return proofOfPayment(order_id);
    });
    globalThis.paymentGateway = { open };
    // The gateway fails after the money has come, so that the server does not call the payment off.
    const plansAskedFor = record('GET_SUBS_DETAILS');
    open.mockImplementationOnce(async () => {
      for (const payment of service.control.account().payments.values()) payment.isPaid = true;
      throw new Error('closed');
    });
    const end = await renew();
    const { tr_id } = kept()[0]!;
    expect(end).toEqual([expect.stringContaining(String(tr_id)), undefined, 'unconfirmed']);
    expect([alertDialog.mock.lastCall?.[0].body?.text, plansAskedFor.length]).toEqual([
      end?.[0],
      1,
    ]);
    alertDialog.mockClear();
    EE.emitEvent(LOGOUT);
    expect(alertDialog.mock.lastCall?.[0].body?.text).toContain(tr_id);
    for (const [answer, end] of [
      ['NO_MSG', 'broken off'],
      ['YES_MSG', 'paid'],
    ] as const) {
      expect((await renewWhenAsked(tr_id, answer))?.[2]).toBe(end);
    }
    expect([open.mock.calls.length, kept()]).toEqual([2, []]);
  });

  it.each([
    ['the user leaves', () => Promise.reject(new Error('closed')), undefined],
    [
      'the user leaves, and the servers know nothing of it any more',
      () => Promise.reject(new Error('closed')),
      '/payments/razorpay/cancelTransaction',
    ],
    ['there is no key', vi.fn(), '/payments/razorpay/get_key'],
    ['there is no gateway', () => Promise.reject(new NoGateway('NO_PAYMENT_HERE')), undefined],
  ])('is cancelled when %s', async (_case, open, broken) => {
    if (broken) service.control.fault({ at: broken, how: 'refuse', status: 404 });
    expect(await pay(open)).toEqual([['Payment Cancelled by User', undefined, 'broken off']]);
    expect([alertDialog.mock.calls, kept()]).toEqual([[], []]);
  });
});
