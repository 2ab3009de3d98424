/*
 * Answers lines of the form key_word_value, where the key comes with each command instead of a
 * login. The word picks a deed, which reads or changes the shared tracker and returns fields;
 * these go out as one line behind the time in whole seconds. Another key or an unlisted word
 * brings no answer at all.
 */
import type { Conversation } from './conversation';
import type { Tracker } from './Tracker';

type Deed = (tracker: Tracker, value: string) => object;

const flags = ({ isTiltCalibrated, mode }: Tracker) => ({
  GCAL: Number(isTiltCalibrated),
  PMOD: Number(mode === 'ONLINE'),
});

const DEEDS: Readonly<Record<string, Deed>> = {
  SETT: flags,
  CAL: () => ({ CAL: 1 }),
  SNS: ({ lean }) => ({ ANG: lean }),
  SCAL(tracker, value) {
    tracker.isTiltCalibrated = value === '1';
    return { SCAL: value };
  },
  // Answers with the relay's state after the attempt, not with the value that was asked for.
  RLYS(tracker, value) {
    tracker.lock(Number(value));
    return { RLYS: tracker.relay.state };
  },
  RLYSETT: ({ relay }) => ({ RLYS: relay.state, RLYC: relay.count }),
  IGNSETT: (tracker) => ({
    ADCV: tracker.read(),
    IGNB: tracker.ignition.adc_buff,
    IGNL: tracker.ignition.adc_val,
  }),
  PMOD(tracker, value) {
    tracker.mode = value === '1' ? 'ONLINE' : 'OFFLINE';
    return { PMOD: value };
  },
  IGNL(tracker, value) {
    tracker.ignition.adc_val = value;
    return { IGNL: value };
  },
};

/** Obeys whoever begins a command with the key, and is silent to everybody else. */
export const olderBoard =
  ({ tracker, say, now }: Conversation) =>
  (line: string): void => {
    // "k_SCAL_1_" gives "k", "SCAL" and "1"; anything after a third underscore is dropped. The key
    // itself must not contain an underscore.
    const [key, word = '', value = ''] = line.split('_');
    const deed = Object.hasOwn(DEEDS, word) ? DEEDS[word] : undefined;
    if (key !== tracker.key || !deed) return;
    // Fields such as RLYS 0 and RLYC 2 become "RLYS=0&RLYC=2".
    const fields = Object.entries(deed(tracker, value)).map((pair) => pair.join('='));
    say(`[${Math.floor(now() / 1000)}]${fields.join('&')}`);
  };
