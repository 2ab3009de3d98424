/*
 * Speaks the text protocol of the older board, in which each command starts with the access key,
 * so the handshake opens the link plainly, without a challenge. A command goes from ask through
 * the queue to askNow, which frames it, sends it, waits for the line with its key, parses that
 * line and checks that the wanted fields are there. The callback methods pick a command and shape
 * the record that they pass on. A voltage reading leaves IGNB behind, and writing the engine
 * threshold depends on it.
 */
import { Devices } from '../../vehicles';
import type { CalibrationResult, Sample } from '../calibration';
import { parseqs2, readStamp } from '../stampedLine';
import { answer, CommonProtocols, type Outcome, READING } from './CommonProtocols';
import { BOARD_ERRORS } from './errors';
import { exchange } from './exchange';
import type { BoardCallback, BoardProtocols, OlderRecord, RelayState } from './types';

/**
 * Without a key the last field identifies the line: the answer to relay is known by RLYC, yet RLYS
 * has to be in it too.
 */
interface Command {
  /** What is sent; a value may follow it. */
  text: string;
  /** What the answer has to say … */
  fields: readonly string[];
  /** … and the text by which its line is known, if that is not the last field. */
  key?: string;
  /** How long the answer may take, if that is less than usual. */
  wait?: number;
}

/** What the board is told and asked. */
const PCB3_COMMANDS = {
  angle: { text: 'SNS_1', fields: ['ANG'] },
  plane: { text: 'CAL_1', fields: ['CAL'], key: 'CAL=1' },
  tilt: { text: 'SETT_1', fields: ['GCAL'] },
  setTilt: { text: 'SCAL_', fields: ['SCAL'] },
  relay: { text: 'RLYSETT_1', fields: ['RLYS', 'RLYC'] },
  setRelay: { text: 'RLYS_', fields: ['RLYS'] },
  state: { text: 'SETT_1', fields: ['PMOD'] },
  setState: { text: 'PMOD_', fields: ['PMOD'] },
  voltage: { text: 'IGNSETT_1', fields: ['IGNB', 'ADCV'], wait: READING },
  setThreshold: { text: 'IGNL_', fields: [], key: '' },
} as const satisfies Record<string, Command>;

/** The older board: it obeys commands that begin with its key. */
export class PCB3Protocols extends CommonProtocols implements BoardProtocols {
  /** The offset between the calibrated voltage and the threshold, as last read. */
  IGNB?: string;

  private frame(command: string): string {
    return `${this.accessKey}_${command}_\n`;
  }

  sendCommand(text: string): void {
    this.btInstance.send(this.frame(text));
  }

  /** "[time stamp]KEY=VALUE&KEY=VALUE" */
  parseData(line: string): OlderRecord {
    const trimmed = line.trim();
    // A line without a stamp is parsed whole.
    const { stamp, fields = trimmed } = readStamp(trimmed);
    try {
      // The fields are spread last, so a TS among them would replace the stamp.
      return { ...(stamp !== undefined && { TS: stamp }), ...parseqs2(fields) };
    } catch {
      // This doesn't throw, but the record lacks the wanted fields, so askNow rejects it. Only a
      // command that wants no fields gets past that check.
      return { failure: true };
    }
  }

  protected override handshake(): Promise<Outcome> {
    return this.openPlainly();
  }

  /**
   * Queues the command, so that its answer can't be mixed up with that of another one.
   */
  private ask(command: Command, value: string | number = ''): Promise<Record<string, string>> {
    return this.inTurn(() => this.askNow(command, value));
  }

  /**
   * Takes no turn itself, so it has to be called from within one.
   */
  private async askNow(command: Command, value: string | number): Promise<Record<string, string>> {
    // An empty list of fields has no last one, which is why setThreshold brings its own key; being
    // empty, that key is found in whatever line comes.
    const { text, fields, key = fields.at(-1)!, wait } = command;
    const line = await exchange(this.btInstance, { text: this.frame(text + value), key, wait });
    const record = this.parseData(line);
    // The key alone proves little: "RLYC=4" has the key of relay, but without RLYS it is rejected
    // as unfit.
    if (!fields.every((field) => typeof record[field] === 'string')) throw BOARD_ERRORS.unfit;
    return record as Record<string, string>;
  }

  /** The value of the command's only field. */
  private async askFor(command: Command, value?: number): Promise<string> {
    return (await this.ask(command, value))[command.fields[0]!]!;
  }

  protected override _requestAngle(): Promise<string> {
    return this.askFor(PCB3_COMMANDS.angle);
  }

  protected override _setAngleCalibRefPlane(): Promise<unknown> {
    return this.ask(PCB3_COMMANDS.plane);
  }

  protected override readCalibration(): Promise<string> {
    return this.askFor(PCB3_COMMANDS.tilt);
  }

  getCalibration(callback: BoardCallback<string>): void {
    answer(this.readCalibration(), callback);
  }

  protected override _setCalibration(): Promise<string> {
    return this.askFor(PCB3_COMMANDS.setTilt, 1);
  }

  removeCalibration(callback: BoardCallback<string>): void {
    answer(this.askFor(PCB3_COMMANDS.setTilt, 0), callback);
  }

  changeRelay(state: number | boolean, callback: BoardCallback<RelayState>): void {
    // Uses inTime instead of inTurn, so that a change which has waited too long in the queue is
    // dropped and not sent late. It calls askNow because the turn is already taken here.
    const change = this.inTime(() => this.askNow(PCB3_COMMANDS.setRelay, state ? 1 : 0));
    answer(
      change.then(({ RLYS }) => ({ rlys: RLYS! })),
      callback,
    );
  }

  getRelaySettings(callback: BoardCallback<Required<RelayState>>): void {
    const settings = this.ask(PCB3_COMMANDS.relay);
    answer(
      settings.then(({ RLYS, RLYC }) => ({ rlys: RLYS!, rlyc: RLYC! })),
      callback,
    );
  }

  private answerState(state: Promise<string>, callback: BoardCallback<{ dstate: string }>): void {
    answer(
      state.then((dstate) => ({ dstate })),
      callback,
    );
  }

  getDeviceState(callback: BoardCallback<{ dstate: string }>): void {
    this.answerState(this.askFor(PCB3_COMMANDS.state), callback);
  }

  changeDeviceState(state: number, callback: BoardCallback<{ dstate: string }>): void {
    this.answerState(this.askFor(PCB3_COMMANDS.setState, state), callback);
  }

  protected override async _requestVoltage(): Promise<Sample> {
    const sample = await this.ask(PCB3_COMMANDS.voltage);
    // Kept for _setEngineThreshold, which has no offset of its own to go by.
    this.IGNB = sample.IGNB;
    return sample as Record<string, string> & Sample;
  }

  protected override async _setEngineThreshold(result: CalibrationResult): Promise<unknown> {
    // A calibration point of 1850 with an IGNB of "12" gives 1838, sent as IGNL_1838. Without an
    // earlier voltage reading, or with an offset that is no number, the result is NaN and nothing
    // is sent.
    const threshold = result.calibrationPoint - Number.parseInt(this.IGNB ?? '', 10);
    if (!Number.isFinite(threshold)) throw BOARD_ERRORS.unfit;
    const record = await this.ask(PCB3_COMMANDS.setThreshold, threshold);
    // Saved only after the board has answered; if the command fails, the stored value stays as it
    // was.
    Devices.instance.saveAdcValue(this.device.idx, threshold);
    return record;
  }
}
