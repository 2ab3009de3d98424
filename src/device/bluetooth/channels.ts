/** The data channels of a board. */
export const BT_CHARACTERISTICS = {
  /** Commands and their answers. */
  mgr: '00001101-0000-1000-8000-00805f9b34fb',
  gnss: '00001135-0000-1000-8000-00805f9b34fb',
  /** Comes in units of its own; the others come in lines. */
  gsm: '00001103-0000-1000-8000-00805f9b34fb',
} as const;

/** The identifier of a channel; there is none for a name from outside that is no channel. */
export const channelNamed = (name: string): string | undefined =>
  Object.hasOwn(BT_CHARACTERISTICS, name)
    ? BT_CHARACTERISTICS[name as keyof typeof BT_CHARACTERISTICS]
    : undefined;
