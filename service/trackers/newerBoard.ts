/*
 * Plays the board's side of a conversation made of lines such as "#word argument argument". It
 * speaks first, with a random challenge, and answers other commands as locked until the phone
 * returns the matching digest. From then on, scans and pairing run on a timer and say several
 * lines, while the rest goes to `answerOf`, which finds one immediate answer in a table.
 * `answerOf` asks for no digest itself; that check belongs to the conversation. Settings, relay
 * and host live on the `Tracker` passed in, so a change made here is seen by whoever else holds
 * that object.
 */
import { createHmac, randomBytes } from 'node:crypto';
import type { Conversation } from './conversation';
import type { Neighbour, Tracker } from './Tracker';

/** Between two devices that a scan finds, in ms. */
const SEARCH = 150;

const pause = () => new Promise((resolve) => setTimeout(resolve, SEARCH));
const joined = (record: object) =>
  Object.entries(record)
    .map(([key, value]) => `${key}=${value}`)
    .join(' ');

/** The settings of a board by section: what is read, and what a new value does. */
const SETTINGS: Readonly<
  Record<string, (tracker: Tracker, key?: string, value?: string) => object | undefined>
> = {
  // The text "0" is truthy, so `=0` does clear the flag; only a missing or empty value leaves it
  // alone.
  TLT_CFG(tracker, _key, value) {
    if (value) tracker.isTiltCalibrated = value === '1';
    return { is_calibrated: Number(tracker.isTiltCalibrated) };
  },
  // The answer is built after the lock has been told, so `DOUT_1=0` brings back the new state and
  // count, such as `DOUT_1=0,8`.
  OUT_CNF(tracker, _key, value) {
    if (value) tracker.lock(Number(value));
    return { DOUT_1: `${tracker.relay.state},${tracker.relay.count}` };
  },
  DEV_CFG(tracker, _key, value) {
    if (value === 'ONLINE' || value === 'OFFLINE') tracker.mode = value;
    return { opr_mode: tracker.mode };
  },
  // Without a key all the fields are listed. A key that `ignition` does not hold itself gives
  // undefined, which `configure` turns into an unknown status, so no new fields can be added this
  // way. New values stay text.
  IGN_CFG({ ignition }, key, value) {
    if (!key) return ignition;
    if (!Object.hasOwn(ignition, key)) return undefined;
    if (value) Object.assign(ignition, { [key]: value });
    return { [key]: ignition[key as keyof typeof ignition] };
  },
};

/**
 * Splitting "DOUT_1=0" gives the key "DOUT_1" and the value "0". Without "=" the value is
 * undefined, and the section then only reads.
 */
function configure(tracker: Tracker, section = '', setting = ''): string {
  const [key, value] = setting.split('=');
  const found = Object.hasOwn(SETTINGS, section) && SETTINGS[section]?.(tracker, key, value);
  return found ? `${section} ${joined(found)}` : 'cmd_status=UNKNOWN';
}

const REPORTS: Readonly<Record<string, (tracker: Tracker) => string>> = {
  'IMU_RPT angle': ({ lean }) => `IMU_RPT angle=${lean}`,
  'IGN_RPT adc_val': (tracker) => `IGN_RPT adc_val=${tracker.read()}`,
};

type Console = Readonly<
  Record<
    string,
    (tracker: Tracker, words: string[], neighbours: () => readonly Neighbour[]) => string
  >
>;

/** What the console answers at once, after the word of the command. */
const CONSOLE: Console = {
  conf_get: (tracker, [section, key]) => ` ${configure(tracker, section, key)}`,
  conf_set: (tracker, [section, setting]) => ` ${configure(tracker, section, setting)}`,
  conf_save: () => ' cmd_status=OK',
  rpt_get: (tracker, words) => ` ${REPORTS[words.join(' ')]?.(tracker) ?? 'cmd_status=UNKNOWN'}`,
  tilt_cal: () => ' TLT_CFG plane=1',
  ping: () => ' pong',
  pan_info: ({ host }) => (host ? ` bd_addr=${host}` : ' state=IDLE'),
  // With the host gone, `pan_info` answers IDLE and `net_info` falls back to wwan0.
  pan_disc(tracker) {
    tracker.host = undefined;
    return '=1';
  },
  // Worked out anew for each question: the network is up only while the paired host is nearby and
  // still sharing.
  net_info({ host }, _words, neighbours) {
    const isUp = neighbours().some(({ address, isSharing }) => isSharing && address === host);
    return isUp ? ' default=pan0 pan0=UP' : ' default=wwan0 pan0=DOWN';
  },
};

/** What a command over the air or over Bluetooth brings forth at once. */
export function answerOf(
  tracker: Tracker,
  command: string,
  neighbours: () => readonly Neighbour[],
): string {
  const [word = '', ...words] = command.split(' ');
  // Each answer brings its own separator, a space or "=", because it is glued to the word: "#ping
  // pong", but "#pan_disc=1".
  const answer = Object.hasOwn(CONSOLE, word) && CONSOLE[word]?.(tracker, words, neighbours);
  return `#${word}${answer || ' cmd_status=UNKNOWN'}`;
}

/** Obeys a phone that proves with a digest that it knows the key. */
export function newerBoard({ tracker, say, neighbours, bond }: Conversation) {
  const challenge = randomBytes(8).toString('hex');
  // The digest covers the challenge as hex text, 16 characters, not the 8 bytes behind it; the
  // phone has to do the same.
  const digest = createHmac('sha256', tracker.key).update(challenge).digest('hex');
  let isTrusted = false;
  let search: object | undefined;

  // The object in `search` marks the scan that may speak. A newer scan or a stop replaces it, and
  // the older scan notices after its next pause and ends without saying "done".
  async function scan() {
    const own = {};
    search = own;
    for (const { address, name, rssi } of neighbours()) {
      await pause();
      if (search !== own) return;
      // Fields are parted by spaces, so a name must not contain any: "My Phone" goes out as
      // "My_Phone".
      say(`#bt_scan addr=${address} name=${name.replaceAll(' ', '_')} rssi=${rssi}`);
    }
    await pause();
    if (search === own) say('#bt_scan done');
  }

  // Expects the address as "0x" and its digits without colons, in the same case as the
  // neighbour's. The host is set before CONNECTED is said, so a phone that asks at once finds it.
  // A phone that is absent or not sharing gets DISCONNECTED, and the former host stays.
  async function pair(digits = '') {
    say('#pan_conn event=CONNECTING');
    await pause();
    const phone = neighbours().find(({ address }) => `0x${address.replaceAll(':', '')}` === digits);
    if (phone?.isSharing) {
      tracker.host = phone.address;
      bond();
    }
    say(`#pan_conn event=${phone?.isSharing ? 'CONNECTED' : 'DISCONNECTED'}`);
  }

  say(`#solve ${challenge}`);
  return (line: string): void => {
    const command = line.replace(/^#/, '');
    const [word = '', ...words] = command.split(' ');
    if (word === 'solved') {
      // Judged anew each time, so a wrong digest locks a conversation that was already open.
      isTrusted = words[0] === digest;
      say(`#solve ${isTrusted ? 'success' : 'failed'}`);
    } else if (!isTrusted) say(`#${word} cmd_status=LOCKED`);
    else if (word === 'bt_scan' && words.length) scan();
    else if (word === 'bt_scan') {
      // No running scan owns undefined, so whichever is under way stops at its next check.
      search = undefined;
      say('#bt_scan=0');
    } else if (word === 'pan_conn') pair(words[0]);
    else say(answerOf(tracker, command, neighbours));
  };
}
