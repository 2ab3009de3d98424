/*
 * Runs DealerCustomer against a test service and compares the messages in the store with those the
 * service holds for each dealer. The control of the service plays the dealers and causes faults
 * and delays. All tests share one connection, one store and one account, and they build on each
 * other: the counts and places expected in the second test come from the messages written in the
 * first. They have to run in the order given.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { WS } from '../../base/services';
import { request, StaticData } from '../../net';
import { connectToService, reconnect } from '../../net/testing';
import { localFile } from '../../platform';
import { Realm } from '../../store';
import { Common, Users } from '../../users';
import { Devices, EmergencyContacts, Vehicles } from '../../vehicles';
import { chatWith, conversationWith, waitingMessages } from './conversations';
import { DealerCustomer } from './DealerCustomer';
import { forgetChats } from './leaving';

/**
 * The CYCLE is there for the case without a dealer: a message written for it is expected to be
 * turned down.
 */
const [MOTORCYCLE, CAR, CYCLE] = [2001, 2002, 2004];
/** The dealers of the motorcycle and of the car. */
const [ARAVALLI, PINK_CITY] = [501, 502];
const CONTACT = JSON.stringify({ fullName: 'Sunita', number: '5555510001' });

/**
 * Set in beforeAll, which is why control is a function: it looks the service up at the time of
 * each call.
 */
let connection: Awaited<ReturnType<typeof connectToService>>;
const control = () => connection.service.control;

beforeAll(async () => {
  connection = await connectToService();
  // Plain requests take the session from the browser, which gets it here.
  await request({
    role: 'qemHost',
    method: 'POST',
    path: '/crm/users/login/',
    road: 'plain',
    body: { cmob: '+915555500001', pwd: 'pinkcity', alang: 1 },
    context: 'sign in',
  });
  const managers = [
    Common,
    Users,
    Devices,
    Vehicles,
    EmergencyContacts,
    StaticData,
    DealerCustomer,
  ];
  // The managers are started before the data is asked for, so that they are listening when it
  // arrives. The wait for Bikes matters because a message finds its dealer through the vehicle and
  // is not kept without one.
  for (const manager of managers) manager.startInstance();
  WS.sendJson('fetchData');
  await vi.waitUntil(() => Realm.objects('Bikes').length);
});
afterAll(() => connection.stop());

const write = (vid: number, text: string) => DealerCustomer.instance.onNewChatMsgFromUI(vid, text);
/**
 * Reduces each message to one word, the type of its attachment or else its text. heardBy does the
 * same on the side of the service, so the two lists can be compared directly.
 */
const all = (dealerId: number) =>
  chatWith(dealerId).map(({ msg, atchmnts: [attachment] }) => attachment?.type ?? msg);
const heardBy = (dealerId: number) =>
  control()
    .account()
    .chats?.find((chat) => chat.dealerId === dealerId)
    ?.messages.map(({ msg, atchmnts: [attachment] }) => attachment?.type ?? msg);
/**
 * The time limit is generous because sendNext may set a timer before it tries a message again.
 */
const allSent = () => vi.waitUntil(() => !waitingMessages().length, { timeout: 20_000 });

it('keeps what is written offline, and sends it after a restart, once, in order, to its dealer', async () => {
  WS.dispose();
  const { instance } = DealerCustomer;
  const picture = await localFile(`data:image/png;base64,${btoa('dent')}`, 'dent.png', 'image/png');
  // The calls are made without waiting in between. The picture takes time to be stored as a file,
  // so this also checks that the chain in DealerCustomer keeps the order of writing.
  const written = [
    write(MOTORCYCLE, 'Hello'),
    instance.onNewChatMsgFromUI(CAR, 'See', { type: picture.type, nm: 'dent.png', file: picture }),
    write(CAR, 'Is it bad?'),
    instance.onNewChatMsgFromUI(MOTORCYCLE, '', { type: 'contact', nm: CONTACT }),
    write(CAR, '   '),
    write(CYCLE, 'Anybody?'),
  ];
  // The last two fail for different reasons: one is blank and has no attachment, the other has no
  // dealer.
  expect(await Promise.all(written)).toEqual([true, true, true, true, false, false]);
  expect(waitingMessages().map(({ dealerId }) => dealerId)).toEqual([
    ARAVALLI,
    PINK_CITY,
    PINK_CITY,
    ARAVALLI,
  ]);

  // Starting the manager anew plays the restart: what is still waiting must be found in the stored
  // rows and files.
  DealerCustomer.startInstance();
  await reconnect();
  await allSent();
  expect([heardBy(ARAVALLI), heardBy(PINK_CITY)]).toEqual([
    ['Hello', 'contact'],
    ['image/png', 'Is it bad?'],
  ]);
  // The copies sent back by the service have to replace the waiting rows. If one were left, its
  // message would appear twice here.
  expect([all(ARAVALLI), all(PINK_CITY)]).toEqual([heardBy(ARAVALLI), heardBy(PINK_CITY)]);
  const [{ atchmnts: [received] = [] } = {}] = chatWith(PINK_CITY);
  expect(await (await fetch(received!.uri!)).text()).toBe('dent');
});

it('tells each dealer what has come and what was read, and learns the same of them', async () => {
  // The chat counts as seen only while the app is active, which the test steers through the
  // visibility of the page.
  const sight = vi.spyOn(document, 'visibilityState', 'get').mockReturnValue('hidden');
  const conversation = (dealerId: number) => conversationWith(dealerId)!;
  const leave = DealerCustomer.instance.openChat(ARAVALLI);
  // With read set, this dealer has also read what the user wrote; the other dealer below only
  // answers.
  control().dealer({ dealerId: PINK_CITY, text: 'Not at all.', read: true });
  control().dealer({ dealerId: ARAVALLI, text: 'Welcome!' });
  const readByUser = (dealerId: number) =>
    control()
      .account()
      .chats?.find((chat) => chat.dealerId === dealerId)?.read.user;
  // The chat is open, but the user is elsewhere.
  await vi.waitUntil(() => conversation(ARAVALLI).unreadCountUser === 1);
  await vi.waitUntil(() => conversation(PINK_CITY).unreadCountUser === 1);
  // The message was acknowledged as delivered, but not as read, because the page is hidden.
  expect(readByUser(ARAVALLI)).toBe(0);
  sight.mockReturnValue('visible');
  // Changing the mocked value informs nobody; the event is what sets off the listener that
  // openChat has added.
  document.dispatchEvent(new Event('visibilitychange'));
  await vi.waitUntil(() => readByUser(ARAVALLI));
  await vi.waitUntil(() => conversation(ARAVALLI).unreadCountUser === 0);
  expect(readByUser(PINK_CITY)).toBe(0);
  leave();
  // For each dealer: what the dealer has not read, what the user has not read, and whether
  // delivery reaches the user's second message. The first dealer has two unread messages and the
  // user none; the second has read both, and its own answer is still unread by the user.
  const state = [ARAVALLI, PINK_CITY].map((dealerId) => {
    const { unreadCount, unreadCountUser, deliveredId } = conversation(dealerId);
    return [unreadCount, unreadCountUser, deliveredId === chatWith(dealerId)[1]?.idx];
  });
  expect(state).toEqual([
    [2, 0, true],
    [0, 1, true],
  ]);
});

it('fetches what a dealer has written meanwhile, also when newer messages come first', async () => {
  WS.dispose();
  control().dealer({ dealerId: PINK_CITY, text: 'While you were away' });
  await reconnect();
  // This message is pushed and may arrive before the answer to the fetch. Only fetched batches
  // move heldId forward, so the newer message can't hide the gap before it.
  control().dealer({ dealerId: PINK_CITY, text: 'And now' });
  await vi.waitUntil(() => all(PINK_CITY).includes('And now'));
  await vi.waitUntil(() => all(PINK_CITY).includes('While you were away'));
  expect(all(PINK_CITY)).toEqual(heardBy(PINK_CITY));
});

it('drops an attachment that is refused, not one that an outage has stopped', async () => {
  const path = '/user/dealerConnect/sendMsg';
  const send = (type: string) => {
    const attachment = { type: 'contact', nm: JSON.stringify({ fullName: type, number: '1' }) };
    return DealerCustomer.instance.onNewChatMsgFromUI(CAR, '', attachment);
  };
  // A status of 413 is a final answer: the waiting row is deleted, and the store again matches a
  // service that never took the message.
  control().fault({ at: path, how: 'refuse', status: 413, times: 1 });
  await send('refused');
  await allSent();
  expect(all(PINK_CITY)).toEqual(heardBy(PINK_CITY));

  // A status of 503 decides nothing, so the contact keeps waiting and holds back the text written
  // after it. Hence two messages wait until the connection is made again, and then both arrive in
  // order.
  control().fault({ at: path, how: 'refuse', status: 503, times: 1 });
  await send('stopped');
  await write(CAR, 'Behind it');
  await new Promise((resolve) => setTimeout(resolve, 300));
  expect(waitingMessages()).toHaveLength(2);
  await reconnect();
  await allSent();
  expect(heardBy(PINK_CITY)?.slice(-2)).toEqual(['contact', 'Behind it']);

  // Whoever logs out does not leave behind what has failed just now.
  control().fault({ at: path, how: 'refuse', status: 503, times: 1 });
  await send('stopped again');
  await new Promise((resolve) => setTimeout(resolve, 300));
  // settle lifts the rest that follows a failure and sends at once. It also resolves when its time
  // is up, so the next line checks that the message really went.
  await DealerCustomer.instance.settle();
  expect(waitingMessages()).toEqual([]);
});

it('takes nothing in for a user who has left', async () => {
  const before = heardBy(PINK_CITY)?.length ?? 0;
  // The answer is delayed by 200 ms so that the user leaves while the upload is under way.
  control().fault({ at: '/user/dealerConnect/sendMsg', late: 200, times: 1 });
  await DealerCustomer.instance.onNewChatMsgFromUI(CAR, '', { type: 'contact', nm: CONTACT });
  forgetChats();
  // Both tables are emptied, so a row found at the end can only have come from the late answer.
  Realm.write(() => {
    Realm.delete(Realm.objects('DealerCustMsgs'));
    Realm.delete(Realm.objects('DealerCustConversations'));
  });
  await vi.waitUntil(() => heardBy(PINK_CITY)?.length === before + 1);
  // The service has the message by now; the pause gives its answer time to come in before the
  // tables are checked.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(Realm.objects('DealerCustMsgs')).toHaveLength(0);
  expect(Realm.objects('DealerCustConversations')).toHaveLength(0);
});
