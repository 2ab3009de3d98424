/*
 * Drives the newer board, whose commands are lines that begin with "#". The handshake waits for a
 * challenge, answers it with an HMAC made with the access key, and confirms the link only on the
 * board's explicit success. After that, ask queues a command and askNow sends it, decides which
 * line counts as the answer and saves the setting where the board would forget it. Scanning and
 * pairing go through watch instead, which leaves the queue free while their events arrive. IGNL
 * and IGNB are read once, kept for later voltage samples, and used when a new engine threshold is
 * written.
 */
import { CL } from '../../base/services';
import { NativeBL } from '../../host';
import { Devices } from '../../vehicles';
import type { CalibrationResult, Sample } from '../calibration';
import { answer, CommonProtocols, type Outcome, READING } from './CommonProtocols';
import { BOARD_ERRORS } from './errors';
import { exchange } from './exchange';
import { openLink } from './openLink';
import type {
  BoardCallback,
  BoardProtocols,
  ConnectCallback,
  NewerBoardProtocols,
  NewerRecord,
  RelayState,
  Tracker,
} from './types';

/**
 * The flags steer askNow. With isPatient, unfit lines are skipped until a fit one comes; without
 * it, the first line with the key decides, and an unfit one fails the command.
 */
interface Command {
  /** What is sent; a value may follow it. */
  text: string;
  /** What the answer has to say … */
  field?: string;
  /** … and the text by which its line is known, if that is another one. */
  key?: string;
  /** Lines without the field are passed over; else the first one with the key has to have it. */
  isPatient?: true;
  /** Also a notice of the board will do. */
  takesNotices?: true;
  /** How long the answer may take, if that is less than usual. */
  wait?: number;
  /** The board forgets the setting unless it is told to save it. */
  saves?: true;
}

/** What the board is told and asked. */
const PCB4_COMMANDS = {
  angle: { text: 'rpt_get IMU_RPT angle', key: 'rpt_get', field: 'angle', isPatient: true },
  plane: { text: 'tilt_cal', key: 'TLT_CFG', isPatient: true },
  tilt: { text: 'conf_get TLT_CFG is_calibrated', field: 'is_calibrated', isPatient: true },
  setTilt: {
    text: 'conf_set TLT_CFG is_calibrated=',
    field: 'is_calibrated',
    isPatient: true,
    saves: true,
  },
  relay: { text: 'conf_get OUT_CNF DOUT_1', field: 'DOUT_1' },
  setRelay: { text: 'conf_set OUT_CNF DOUT_1=', field: 'DOUT_1' },
  state: { text: 'conf_get DEV_CFG opr_mode', field: 'opr_mode' },
  setState: { text: 'conf_set DEV_CFG opr_mode=', field: 'opr_mode', saves: true },
  source: { text: 'conf_get IGN_CFG', field: 'mode' },
  setSource: { text: 'conf_set IGN_CFG mode=', field: 'mode', takesNotices: true, saves: true },
  setProfile: { text: 'conf_set IGN_CFG prof=', field: 'prof', takesNotices: true, saves: true },
  threshold: { text: 'conf_get IGN_CFG', field: 'adc_val' },
  setThreshold: {
    text: 'conf_set IGN_CFG adc_val=',
    field: 'adc_val',
    takesNotices: true,
    saves: true,
  },
  voltage: { text: 'rpt_get IGN_RPT adc_val', field: 'adc_val', isPatient: true, wait: READING },
  save: { text: 'conf_save', key: '', takesNotices: true },
  sharing: { text: 'pan_info', key: 'pan_info', takesNotices: true },
  stopScan: { text: 'bt_scan', key: 'bt_scan=0', takesNotices: true },
  unpair: { text: 'pan_disc 1', key: 'pan_disc=', takesNotices: true },
} as const satisfies Record<string, Command>;

/**
 * Compared exactly, so "car" in small letters is not found and falls back to BIKE.
 */
const PROFILES = ['BIKE', 'STD', 'EV', 'CAR', 'TRUCK'] as const;

/** How long the board may look for a phone that it is to pair with, and stop scanning, in ms. */
const PAIRING = 60_000;
/**
 * Added to the duration of the scan itself: a scan of 30 seconds may take 30 * 1000 + 10_000 =
 * 40_000 ms.
 */
const SCAN_END = 10_000;

/**
 * "DOUT_1=1,17" becomes { rlys: '1', rlyc: '17' }. Missing values become empty strings, so a
 * caller that needs them has to check.
 */
const relayIn = ({ DOUT_1: [rlys = '', rlyc = ''] = [] }: NewerRecord) => ({ rlys, rlyc });
const frame = (command: string) => `\r\n#${command}\r\n`;
/**
 * Such lines report on a command and may contain its key without being the answer, as "#conf_set
 * cmd_status=FAIL DOUT_1" does.
 */
const isNotice = (line: string) => line.includes('cmd_status') || line.includes('max_recv_len');

/** The newer board: a console that obeys a phone which has solved its challenge. */
export class PCB4Protocols extends CommonProtocols implements BoardProtocols, NewerBoardProtocols {
  /** The threshold of the engine and the offset below it, as last read. */
  IGNL?: string;
  IGNB?: string;
  protected override readonly endOfWait = 'disconnected';

  protected override addressDigits(mac: Tracker['mac']): string | undefined {
    return mac?.toUpperCase();
  }

  sendCommand(text: string): void {
    this.btInstance.send(frame(text));
  }

  sendCommandOnExtraChar(command: string, channel: string): void {
    this.btInstance.sendExtraCommand(command, channel);
  }

  subscribeExtra(channel: string): void {
    this.btInstance.subscribeExtraCharacteristics(channel);
  }

  unsubscribeExtra(channel: string): void {
    this.btInstance.unsubscribeExtraCharacteristics(channel);
  }

  /**
   * Gives "conf_get" for "#conf_get TLT_CFG", and undefined for a line that doesn't begin with
   * "#".
   */
  parseCmd(line: string): string | undefined {
    return /^#(\S+)/.exec(line)?.[1];
  }

  /** "#command key=value,value word" */
  parseData(line: string): NewerRecord {
    // The empty record makes a command that wants a field fail, and a handshake end as
    // unconfirmed.
    if (!line.startsWith('#')) return {};
    // Drops the command word, and the empty words that double spaces leave.
    const words = line.split(' ').slice(1).filter(Boolean);
    return Object.fromEntries(
      words.map((word) => {
        // Only the first "=" separates key and values; later ones stay in the value. "addr=02:D4"
        // gives addr: ['02:D4'], and a bare word such as "IMU_RPT" gives an empty list. Of two
        // equal keys the last one wins.
        const [key = ''] = word.split('=');
        const values = word.slice(key.length + 1);
        return [key, values ? values.split(',') : []];
      }),
    );
  }

  /**
   * Opens the link without waiting for a challenge or solving one.
   */
  connectDirectly(retry: boolean, callback: ConnectCallback): void {
    this.connectBy(() => this.openPlainly(), { retry, callback });
  }

  /**
   * Ends as usable, closed or unconfirmed, or throws. Unless the link has closed by itself, each
   * outcome but usable closes it here, so no half-open link is left for the next attempt.
   */
  protected override async handshake(): Promise<Outcome> {
    const { btInstance } = this;
    const line = (await openLink(btInstance, 'solve')) ?? '';
    // The end of the link arrives in place of a line, so it has to be told apart before parsing.
    if (line === btInstance.EVENTS.close) return 'closed';
    // The challenge is a bare word, so "#solve 5a" parses to { '5a': [] } and the first key is the
    // challenge. A plain "#solve" has none and leaves the link unconfirmed.
    const [challenge] = Object.keys(this.parseData(line));
    try {
      const outcome = challenge ? await this.authenticateConnection(challenge) : 'unconfirmed';
      if (outcome !== 'usable') btInstance.close();
      return outcome;
    } catch (error) {
      // The link is gone already, so there is nothing to close.
      if (error === btInstance.EVENTS.close) return 'closed';
      // The next attempt starts with a new challenge.
      btInstance.close();
      throw error;
    }
  }

  /** Proves that this phone knows the key of the tracker, which itself stays here. */
  async authenticateConnection(challenge: string): Promise<Outcome> {
    // Wraps the native callback in a promise; a missing or empty digest is rejected below, before
    // anything is sent.
    const digest = await new Promise<string | null>((resolve) =>
      NativeBL.hmac(challenge, this.accessKey, 'HmacSHA256', resolve),
    );
    if (!digest) throw BOARD_ERRORS.unfit;
    const text = frame(`solved ${digest}`);
    // The space in the key matters: it matches "#solve success" and "solve failed", but not a line
    // that says "solved".
    const line = await exchange(this.btInstance, { text, key: 'solve ' });
    // The refusal is recognised with or without "#", while success has to match to the letter.
    // Other lines count as unconfirmed, not as refused.
    if (/^#?solve failed$/.test(line)) throw BOARD_ERRORS.refused;
    if (line !== '#solve success') return 'unconfirmed';
    // Has to come before the link is reported as usable, and only after the success line.
    this.btInstance.confirm();
    return 'usable';
  }

  private ask(command: Command, value: string | number = ''): Promise<NewerRecord> {
    return this.inTurn(() => this.askNow(command, value));
  }

  /** The value of the command's field. */
  private async askFor(command: Command & { field: string }, value?: string): Promise<string> {
    // askNow has made sure that the field has a value, so the first one exists. Further values are
    // dropped: use ask where they matter.
    const [first] = (await this.ask(command, value))[command.field]!;
    return first!;
  }

  /**
   * Runs within a turn that the caller already holds. It rejects when no fit line comes or when
   * saving fails, and in the latter case the board has already taken the new setting.
   */
  private async askNow(command: Command, value: string | number = ''): Promise<NewerRecord> {
    const { text, field, key = field ?? '', isPatient, takesNotices, wait, saves } = command;
    // A line is fit if it is no notice, unless notices are welcome, and if the wanted field has at
    // least one value. Asked for the angle, "#rpt_get cmd_status=OK" is passed over and "#rpt_get
    // IMU_RPT angle=0.5" is taken.
    const isFit = (line: string) =>
      (takesNotices || !isNotice(line)) && (!field || !!this.parseData(line)[field]?.length);
    const line = await exchange(this.btInstance, {
      text: frame(text + value),
      key,
      wait,
      isLast: isPatient && isFit,
    });
    // Needed for commands without isPatient, whose first line with the key comes back unchecked.
    if (!isFit(line)) throw BOARD_ERRORS.unfit;
    // Saves within the same turn, so no other command gets in between. Calling ask here would wait
    // for a turn that can't come before this one ends.
    if (saves) await this.askNow(PCB4_COMMANDS.save);
    return this.parseData(line);
  }

  protected override _requestAngle(): Promise<string> {
    return this.askFor(PCB4_COMMANDS.angle);
  }

  protected override _setAngleCalibRefPlane(): Promise<NewerRecord> {
    return this.ask(PCB4_COMMANDS.plane);
  }

  protected override readCalibration(): Promise<string> {
    return this.askFor(PCB4_COMMANDS.tilt);
  }

  getCalibration(callback: BoardCallback<string>): void {
    answer(this.readCalibration(), callback);
  }

  protected override _setCalibration(): Promise<string> {
    return this.askFor(PCB4_COMMANDS.setTilt, '1');
  }

  removeCalibration(callback: BoardCallback<string>): void {
    answer(this.askFor(PCB4_COMMANDS.setTilt, '0'), callback);
  }

  /**
   * Reports the relay even when saving fails, since it has switched by then: the callback gets the
   * error and the new state together. That is why setRelay has no saves flag, and the save is a
   * step of its own here.
   */
  changeRelay(state: number | boolean, callback: BoardCallback<RelayState>): void {
    let relay: RelayState | undefined;
    const change = this.inTime(async () => {
      // Assigned before the save starts, so the error handler below can tell a failed switch from
      // a failed save.
      relay = relayIn(await this.askNow(PCB4_COMMANDS.setRelay, Number(state)));
      await this.askNow(PCB4_COMMANDS.save);
    });
    change.then(
      () => callback(undefined, relay),
      (error) => (relay ? callback(error, relay) : callback(error)),
    );
  }

  getRelaySettings(callback: BoardCallback<Required<RelayState>>): void {
    const settings = this.ask(PCB4_COMMANDS.relay).then((record) => {
      const relay = relayIn(record);
      // An answer such as "DOUT_1=1" passes askNow but lacks the second value, which callers are
      // promised.
      if (!relay.rlyc) throw BOARD_ERRORS.unfit;
      return relay;
    });
    answer(settings, callback);
  }

  /**
   * Any mode other than ONLINE counts as 0. The state is a number here, where the older board
   * passes on its string.
   */
  getDeviceState(callback: BoardCallback<{ dstate: number }>): void {
    const state = this.askFor(PCB4_COMMANDS.state);
    answer(
      state.then((mode) => ({ dstate: mode === 'ONLINE' ? 1 : 0 })),
      callback,
    );
  }

  /**
   * Exactly 1 goes online, any other number offline. The callback gets the bare mode, such as
   * "ONLINE", and no object with dstate.
   */
  changeDeviceState(state: number, callback: BoardCallback<string>): void {
    answer(this.askFor(PCB4_COMMANDS.setState, state === 1 ? 'ONLINE' : 'OFFLINE'), callback);
  }

  /**
   * Never rejects: a failure is only logged, so callers can't tell from the promise whether the
   * source was set. A source that is right already is neither written nor saved again.
   */
  async checkAndUpdateIGNConf(useDigitalInput: boolean): Promise<void> {
    const wanted = useDigitalInput ? 'DIN_1' : 'VIN';
    try {
      if ((await this.askFor(PCB4_COMMANDS.source)) !== wanted) await this._setIgnitionProf(wanted);
    } catch (error) {
      CL?.logException('The source of the ignition is not set', error);
    }
  }

  _setIgnitionProf(mode: 'VIN' | 'DIN_1'): Promise<NewerRecord> {
    return this.ask(PCB4_COMMANDS.setSource, mode);
  }

  /** A profile that the board doesn't know becomes that of a motorcycle. */
  _setVehProfile(profile: string): Promise<NewerRecord> {
    return this.ask(PCB4_COMMANDS.setProfile, PROFILES.find((one) => one === profile) ?? 'BIKE');
  }

  protected override async _requestVoltage(): Promise<Sample> {
    // Only the first sample pays for this extra question; later ones reuse both values. If reading
    // them fails, they stay unset and the next sample tries again.
    if (!this.IGNL || !this.IGNB) await this.readThreshold();
    const { IGNL, IGNB } = this;
    return { ADCV: await this.askFor(PCB4_COMMANDS.voltage), IGNL, IGNB };
  }

  /** The voltage only counts while the board tells the engine by it. */
  private async readThreshold(): Promise<void> {
    const { mode, adc_val, adc_buff } = await this.ask(PCB4_COMMANDS.threshold);
    // The command itself only vouches for adc_val, so adc_buff needs its own check.
    if (!adc_buff?.length) throw BOARD_ERRORS.unfit;
    // Comes before the fields are set, so a failed switch leaves them empty and is tried again
    // with the next sample.
    if (mode?.[0] !== 'VIN') await this._setIgnitionProf('VIN');
    this.IGNL = adc_val![0];
    this.IGNB = adc_buff[0];
  }

  protected override async _setEngineThreshold(result: CalibrationResult): Promise<NewerRecord> {
    // The offset comes from an earlier voltage request: a point of 1850 and an IGNB of "12" give
    // 1838. Without a usable offset the result is NaN, and it is stopped before it reaches the
    // board.
    const threshold = result.calibrationPoint - Number.parseInt(this.IGNB ?? '', 10);
    if (!Number.isFinite(threshold)) throw BOARD_ERRORS.unfit;
    const record = await this.ask(PCB4_COMMANDS.setThreshold, threshold);
    // Takes the value that the board has echoed, not the one sent, so later samples and the saved
    // value agree with the board.
    this.IGNL = record.adc_val![0];
    Devices.instance.saveAdcValue(this.device.idx, Number(this.IGNL));
    return record;
  }

  getTetheringInfo(callback: BoardCallback<NewerRecord>): void {
    answer(this.ask(PCB4_COMMANDS.sharing), callback);
  }

  /** For what takes long: other commands may go on meanwhile. */
  private async watch(
    command: string,
    question: { key: string; wait: number; isLast: (line: string) => boolean },
  ): Promise<string> {
    // An empty turn lets the commands queued earlier finish first. The exchange itself then runs
    // outside the queue, so a long scan doesn't hold up the others.
    await this.inTurn(async () => {});
    return exchange(this.btInstance, { text: frame(command), ...question });
  }

  /**
   * Calls back once for each device found, with its record as third argument, then once with true
   * when the scan is done. A stopped scan ends without a further call, a failed one with the
   * error.
   */
  startNearbyScan(
    seconds: number,
    callback: Parameters<NewerBoardProtocols['startNearbyScan']>[1],
  ): void {
    const isDone = (line: string) => line.includes('bt_scan done');
    const scan = this.watch(`bt_scan 1 ${seconds}`, {
      key: 'bt_scan',
      wait: seconds * 1000 + SCAN_END,
      isLast(line) {
        // Whoever has stopped the scan hears of it already.
        if (isDone(line) || line.includes('bt_scan=0')) return true;
        // A notice such as "cmd_status=BUSY" describes no device and doesn't end the scan.
        if (!isNotice(line)) found(line);
        return false;
      },
    });
    // Declared after its use in isLast, which works because watch first awaits its turn and so
    // can't look at a line before this method has returned.
    const found = (line: string) => callback(undefined, undefined, this.parseData(line));
    scan.then((line) => {
      if (isDone(line)) callback(undefined, true, line);
    }, callback);
  }

  stopNearbyScan(callback: BoardCallback<NewerRecord>): void {
    answer(this.ask(PCB4_COMMANDS.stopScan), callback);
  }

  /**
   * Reports each event as it comes, such as CONNECTING and then CONNECTED. An address "02:D4" is
   * sent as 0x02D4.
   */
  pairDevice(address: string, callback: BoardCallback<NewerRecord>): void {
    const pairing = this.watch(`pan_conn 0x${address.replaceAll(':', '')}`, {
      key: 'pan_conn event=',
      wait: PAIRING,
      isLast: (line) => {
        callback(undefined, this.parseData(line));
        // CONNECTED and DISCONNECTED both end the wait, while CONNECTING doesn't match.
        return /event=(DIS)?CONNECTED/.test(line);
      },
    });
    // Success needs no handler, since isLast has already passed on the final event.
    pairing.catch(callback);
  }

  unpairDevice(callback: BoardCallback<NewerRecord>): void {
    const unpaired = this.ask(PCB4_COMMANDS.unpair).then((record) => {
      // The phone's own bond is removed only after the board has answered; if that fails, it
      // stays.
      this.removeDeviceBonding();
      return record;
    });
    answer(unpaired, callback);
  }
}
