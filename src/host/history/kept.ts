import { SQLiteStorage } from 'expo-sqlite/kv-store';
import type { Past } from './tracks';

const pasts = new SQLiteStorage('pasts');

export const keep = (vid: number, past: Past): Promise<void> =>
  pasts.setItemAsync(String(vid), JSON.stringify(past));

export async function kept(vid: number): Promise<Past | undefined> {
  const text = await pasts.getItemAsync(String(vid));
  return text ? JSON.parse(text) : undefined;
}

export async function forgetKept(): Promise<void> {
  await pasts.clearAsync();
}
