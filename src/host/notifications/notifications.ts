/** Where the servers want to hear which notification has come last; unknown until the sign-in. */
let address: string | undefined;
let tellSignedIn = () => {};

/** Resolves when the servers first are known together with a session for them. */
export const signedIn = new Promise<void>((resolve) => {
  tellSignedIn = resolve;
});

export function acknowledgeAt(newAddress: string): void {
  address = newAddress;
  tellSignedIn();
}

/** The servers answer for the past of vehicles below the same address. */
export const timelineServer = () => address?.replace(/[^/]*$/, '');

/** Takes the notifications as they arrive, a list as JSON text, and confirms the newest. */
export async function acknowledge(notifications: string): Promise<void> {
  if (!address) return;
  const times: number[] = JSON.parse(notifications).map(({ wts }: { wts: number }) => wts);
  await fetch(address, {
    method: 'POST',
    credentials: 'include',
    headers: { 'content-type': 'application/json' },
    body: JSON.stringify({ wts: Math.max(...times) }),
  });
}
