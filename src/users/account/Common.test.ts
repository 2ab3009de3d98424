import { expect, it, vi } from 'vitest';
import { OfflineData, replayers } from '../../net/dispatch';
import { Realm } from '../../store';
import { startApplication } from '../../testing';
import { Common } from '.';

it('brings back the answer of whoever keeps the queue, if anybody does', () => {
  startApplication();
  const { saveOfflineData, updateOfflineData } = Common.startInstance().offlineData;
  replayers.plug({ '/known': vi.fn() });
  expect(saveOfflineData('/known', {})).toBeNull();
  OfflineData.startInstance();
  expect(saveOfflineData('/unknown', {})).toBeNull();
  const id = saveOfflineData('/known', { odo: 1 })!.id;
  expect(updateOfflineData(id, '{"odo":2}')?.data).toBe('{"odo":2}');
  expect(Realm.objects('OfflineData')).toHaveLength(1);
});
