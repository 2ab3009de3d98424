import type { Past } from './tracks';

const NAME = 'pasts';

/** Browsers give this only to pages that come over a secure connection; others keep nothing. */
const pasts = async () => globalThis.caches?.open(NAME);

export async function keep(vid: number, past: Past): Promise<void> {
  await (await pasts())?.put(`/${vid}`, Response.json(past));
}

export async function kept(vid: number): Promise<Past | undefined> {
  return (await (await pasts())?.match(`/${vid}`))?.json();
}

export async function forgetKept(): Promise<void> {
  await globalThis.caches?.delete(NAME);
}
