import {
  AudioModule,
  AudioQuality,
  IOSOutputFormat,
  type RecordingOptions,
  requestRecordingPermissionsAsync,
} from 'expo-audio';
import { File } from 'expo-file-system';
import { platform } from '../../host';
import { setMode } from './mode';

/** What was recorded, under an address that lasts until it is sent, be it days later. */
export interface Recorded {
  uri: string;
  type: string;
  extension: string;
}

export interface Recording {
  /** Ends it. */
  stop(): Promise<Recorded>;
  /** Ends it and keeps nothing. */
  discard(): void;
}

const TYPE = 'audio/mp4';

/** A voice needs little. */
const SETTINGS = {
  extension: '.m4a',
  sampleRate: 44_100,
  numberOfChannels: 1,
  bitRate: 16_000,
  ...(platform.isAndroid
    ? { outputFormat: 'mpeg4', audioEncoder: 'aac' }
    : { outputFormat: IOSOutputFormat.MPEG4AAC, audioQuality: AudioQuality.LOW }),
} as Partial<RecordingOptions>;

/** Rejects when there is no microphone to be had, with a `NotAllowedError` when it is refused. */
export async function startRecording(): Promise<Recording> {
  // An iPhone asks now; the others have been asked.
  const { granted } = await requestRecordingPermissionsAsync();
  if (!granted) {
    throw Object.assign(new Error('The microphone is refused'), { name: 'NotAllowedError' });
  }
  await setMode(true);
  const recorder = new AudioModule.AudioRecorder(SETTINGS);
  const leave = () => {
    recorder.release();
    // Whatever the phone says to that, the recording is there.
    return setMode(false).catch((error) => console.warn('Sounds play as in a call', error));
  };
  const end = async () => {
    try {
      await recorder.stop();
      if (!recorder.uri) throw new Error('Nothing was recorded');
      return new File(recorder.uri);
    } finally {
      await leave();
    }
  };
  try {
    await recorder.prepareToRecordAsync();
    recorder.record();
  } catch (error) {
    await leave();
    throw error;
  }
  return {
    async stop() {
      const file = await end();
      const uri = `data:${TYPE};base64,${await file.base64()}`;
      // Whoever sends it keeps it until then, and nobody looks for a file of this name afterwards.
      file.delete();
      return { uri, type: TYPE, extension: 'm4a' };
    },
    discard: () =>
      void end().then(
        (file) => file.delete(),
        () => {},
      ),
  };
}
