import { useLayoutEffect, useRef, useState } from 'react';
import { CL } from '../../base/services';
import { showToast } from '../../host';
import { checkRecordAudioPermission, requestRecordAudioPermission } from '../../platform';
import { explainRefusal } from '../../platform/permissionDialogs';
import { getLabel } from '../../store';
import { useIsClosing } from '../overlay';
import { type Recording, startRecording } from './recording';

/** A recording as it is sent. */
export interface VoiceNote {
  /** The file's name. */
  nm: string;
  uri: string;
  type: string;
  /** Its length in ms. */
  dur: number;
}

const LEAST = 1000;
const MOST = 30 * 60_000;
const SECOND = 1000;

const explain = () => showToast(getLabel('HLD_RCD_RLS_SND'));

/** One press of the button. */
interface Press {
  isHeld: boolean;
  recording?: Recording;
  /** When that began. */
  since: number;
  timer?: ReturnType<typeof setInterval>;
}

async function mayRecord(): Promise<boolean> {
  if (await checkRecordAudioPermission()) return true;
  if (!(await requestRecordAudioPermission())) showToast(getLabel('RECORD_AUDIO_DENIED'));
  // The finger has answered a question meanwhile, so it presses again.
  return false;
}

/** Records while a button is held, and tells of each note that is long enough to be one. */
export function useVoiceNote(onNote: (note: VoiceNote) => void) {
  /** How long it has recorded; absent while it doesn't. */
  const [elapsed, setElapsed] = useState<number>();
  const press = useRef<Press>(undefined);
  const latest = useRef(onNote);
  latest.current = onNote;

  /** The finger is off the button, or it doesn't matter any more; the answer is its press. */
  const letGo = () => {
    const { current: own } = press;
    press.current = undefined;
    if (own) own.isHeld = false;
    clearInterval(own?.timer);
    setElapsed(undefined);
    return own;
  };
  const discard = () => letGo()?.recording?.discard();

  const begin = async (own: Press) => {
    if (!(await mayRecord())) return;
    const recording = own.isHeld ? await startRecording() : undefined;
    if (!recording || !own.isHeld) {
      recording?.discard();
      explain();
      return;
    }
    own.recording = recording;
    own.since = Date.now();
    setElapsed(0);
    own.timer = setInterval(() => {
      const now = Date.now() - own.since;
      setElapsed(now);
      if (now > MOST) end();
    }, SECOND);
  };

  const finish = async () => {
    const own = letGo();
    if (!own?.recording) return;
    const dur = Date.now() - own.since;
    if (dur < LEAST) {
      own.recording.discard();
      explain();
      return;
    }
    const { uri, type, extension } = await own.recording.stop();
    latest.current({ nm: `tarvo_${own.since}.${extension}`, uri, type, dur });
  };

  const fail = (error: unknown) => {
    discard();
    if (error instanceof Error && error.name === 'NotAllowedError') {
      // An iPhone asks only once, and then leaves it to its settings.
      explainRefusal('never_ask_again', 'RECORD_AUDIO_DENIED', 'MICROPHONE_PERMISSION');
      return;
    }
    CL.logException('Recording a voice note', error);
    showToast(getLabel('SOMETHING_WRONG'), true);
  };
  const end = () => void finish().catch(fail);

  const isClosing = useIsClosing();
  // Whoever leaves the page sends nothing, though the finger lets go of the button while that still fades out.
  // biome-ignore lint/correctness/useExhaustiveDependencies: see above
  useLayoutEffect(() => () => void discard(), [isClosing]);

  return {
    elapsed,
    pressIn() {
      discard();
      press.current = { isHeld: true, since: Date.now() };
      begin(press.current).catch(fail);
    },
    pressOut: end,
  };
}
