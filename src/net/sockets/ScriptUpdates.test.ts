import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { type Service, startService } from '../../../service';
import { scriptPublicKey } from '../../../service/scripts';
import { EventEmitter } from '../../base/bus';
import { provide } from '../../base/services';
import { settings } from '../../base/settings';
import { EB, Firebase } from '../../host';
import { AppConfig } from '../../host/config';
import { Fabric } from '../../log';
import { net } from '../http';
import { ScriptUpdates } from './ScriptUpdates';

vi.mock('../../host', async (load) => ({ ...(await load<object>()), takesScripts: true }));

const appver = AppConfig.version;
let service: Service;
const installed = vi.spyOn(EB, 'sendMessageToNative').mockImplementation(() => {});
vi.spyOn(Firebase, 'log').mockImplementation(() => {});
vi.spyOn(Firebase, 'recordException').mockImplementation(() => {});

beforeAll(async () => {
  service = await startService({ ports: 0, quiet: true });
  Object.assign(AppConfig, { ...service.hosts, useSecure: false });
  provide({ EE: new EventEmitter(), CL: new Fabric() });
});
afterAll(() => service.stop());
beforeEach(() => {
  settings.scriptKey = scriptPublicKey();
  installed.mockClear();
});

it.each([
  ['newer and signed', { jsver: 307 }, { jsver: '307', appver }, true],
  ['the running one', { jsver: AppConfig.jsv }, { jsver: AppConfig.jsv, appver }, false],
  ['for another application', { jsver: 307 }, { jsver: 307, appver: appver + 1 }, false],
  ['without a version', { jsver: 307 }, { jsver: [307], appver }, false],
  ['not there', { jsver: 307 }, { jsver: 308, appver }, false],
  ['badly signed', { jsver: 307, signature: 'ab'.repeat(64) }, { jsver: 307, appver }, false],
  ['not signed', { jsver: 307, signature: '' }, { jsver: 307, appver }, false],
])('a script that is %s', async (_, script, offer, isTaken) => {
  service.control.publish({ ...script, text: 'run()' });
  await new ScriptUpdates().fetch(offer);
  const message = { action: 'jsup', d: 'run()', v: '307' };
  expect(installed.mock.calls).toEqual(isTaken ? [[message]] : []);
});

it('takes no script without a key', async () => {
  settings.scriptKey = '';
  service.control.publish({ jsver: 307, text: 'run()' });
  await new ScriptUpdates().fetch({ jsver: 307, appver });
  expect(installed).not.toHaveBeenCalled();
});

it('restarts for a script that the check before sign-in has found', async () => {
  const restart = vi.fn();
  provide({ RESTART: restart });
  const scripts = new ScriptUpdates();
  service.control.publish({ jsver: 307, text: 'run()' });
  await scripts.fetch({ jsver: 307, appver });
  scripts.onInstalled();
  expect(restart).not.toHaveBeenCalled();
  service.control.publish({ jsver: 308, text: 'run()' });
  await scripts.check();
  scripts.onInstalled();
  expect(restart).toHaveBeenCalledTimes(1);
});

it('fetches a script once, whatever becomes of it, and again when it did not come', async () => {
  const get = vi.spyOn(net, 'GetRequest');
  const scripts = new ScriptUpdates();
  const offer = (jsver: number) => scripts.fetch({ jsver, appver });
  service.control.publish({ jsver: 307, text: 'run()', signature: 'ab'.repeat(64) });
  for (const jsver of [307, 307, 308, 308]) await offer(jsver);
  expect(get.mock.calls.map(([url]) => /j\.(\d+)/.exec(url)?.[1])).toEqual(['307', '308', '308']);
});
