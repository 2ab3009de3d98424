/*
 * Plays one call for help between two accounts on a running service and counts the helpers that
 * the victim's phone is told of after each step. Each call of coming waits for one more message,
 * so the steps and the expectations must keep their order.
 */
import { expect, it } from 'vitest';
import { startService } from '../index';
import { signIn, TestSocket } from '../testing';

it('expects a helper who has accepted on one phone, whatever the other has said before or says later', async () => {
  const service = await startService({ ports: 0, quiet: true });
  const [victim, helper] = await Promise.all([
    signIn(service),
    signIn(service, '+915555500003', ' hawa mahal '),
  ]);
  const phone = TestSocket.main(service, victim);
  await phone.next('ready');
  // Only those are asked whose phones can be told.
  await new TestSocket(`ws://${service.hosts.glHost}/wssNotif?cookie=${helper}`).opened;
  const send = (session: string, name: string, body: object) =>
    fetch(`http://${service.hosts.glHost}/gl/users/sos/${name}`, {
      method: 'POST',
      headers: { cookie: `connect.sid=${session}`, 'content-type': 'application/json' },
      body: JSON.stringify(body),
    });
  const person = { uuid: 't1', fn: 'Aarav', cmob: '5555500001' };
  await send(victim, 'sendAlert', { ...person, coord: [26.9, 75.8] });
  const { idx: victimId } = service.control.account();
  const coming = async () => ((await phone.next('emergencyResponders')) as unknown[]).length;
  // The helper is the only one asked, so this refusal leaves nobody and the victim is told of an
  // empty list.
  await send(helper, 'rejectRequest', { victimId });
  expect(await coming()).toBe(0);
  await send(helper, 'acceptRequest', { victimId });
  expect(await coming()).toBe(1);
  // This is ignored, since the helper has accepted, and sends the victim nothing. The message
  // awaited next comes from the change of place.
  await send(helper, 'rejectRequest', { victimId });
  await send(helper, 'updateMobileLocation', { uuid: 't1', coord: [26.8, 75.8] });
  expect(await coming()).toBe(1);
  await send(helper, 'abortRequest', { victimId });
  expect(await coming()).toBe(0);
  await service.stop();
});
