import type { ServerRecord } from '../../base/bus';
import type { Answer } from '../../net';
import { storeReturned } from '../vehicle/returned';
import { sendMapping } from './api';

/** A tracker as its box names it, and the vehicle that it goes into. */
export type Mapping = { imei: string; uuid: string } & Readonly<Record<string, unknown>>;

const packed = (code: string): string => code.replace(/\s/g, '');

/** Connects a tracker with a vehicle, which is selected from then on. */
export async function mapDevice({
  imei,
  uuid,
  ...vehicle
}: Mapping): Promise<Answer<ServerRecord | undefined>> {
  const answer = await sendMapping({ ...vehicle, imei: packed(imei), uuid: packed(uuid) });
  if (answer.ok && answer.data?.idx) storeReturned(answer.data, { isSelected: true });
  return answer;
}
