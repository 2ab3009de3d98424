const CHANNELS = { 1: 'App notification', 2: 'Text message', 3: 'Call', 4: 'Email', 5: 'WhatsApp' };
type Channel = keyof typeof CHANNELS;

/** A kind of notification, and whether it comes on each of its channels. */
const kind = (
  idx: number,
  nm: string,
  desc: string,
  channels: Partial<Record<Channel, boolean>>,
) => ({
  idx,
  nm,
  typ: 'alert',
  desc,
  opt: Object.entries(channels).map(([id, val]) => ({
    idx: Number(id),
    nm: CHANNELS[Number(id) as Channel],
    val,
  })),
});

/** How the owner of a tracker hears of what it reports, until the owner chooses otherwise. */
export const notificationChoices = () => [
  kind(1, 'Movement', 'Your vehicle moves while the engine is off.', {
    1: true,
    2: true,
    3: false,
  }),
  kind(2, 'Fall', 'Your vehicle has fallen over.', { 1: true, 2: true, 3: true, 5: false }),
  kind(3, 'Engine', 'The engine was switched on or off.', { 1: true, 4: false }),
  kind(4, 'Battery', 'The tracker was cut off from the battery.', { 1: true, 2: false, 3: false }),
];
