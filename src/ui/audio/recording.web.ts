import { base64File } from '../../platform/files';
import type { Recorded, Recording } from './recording';

export type { Recording } from './recording';

/** A voice needs little, in bits a second. */
const QUALITY = 16_000;

/** What browsers record, the one first that all of them can play. */
const TYPES = { 'audio/mp4': 'm4a', 'audio/webm': 'webm', 'audio/ogg': 'ogg' } as const;
const TYPE_NAMES = Object.keys(TYPES) as (keyof typeof TYPES)[];

/** Rejects when there is no microphone to be had, with a `NotAllowedError` when it is refused. */
export async function startRecording(): Promise<Recording> {
  const stream = await navigator.mediaDevices.getUserMedia({ audio: true });
  const close = () => {
    for (const track of stream.getTracks()) track.stop();
  };
  const type = TYPE_NAMES.find((name) => MediaRecorder.isTypeSupported(name)) ?? 'audio/webm';
  const recorder = new MediaRecorder(stream, { mimeType: type, audioBitsPerSecond: QUALITY });
  const content = new Promise<Blob>((resolve) => {
    recorder.ondataavailable = ({ data }) => resolve(data);
  });
  recorder.start();
  return {
    async stop(): Promise<Recorded> {
      // Without its microphone it has ended already.
      if (recorder.state !== 'inactive') recorder.stop();
      const address = URL.createObjectURL(await content);
      close();
      // That address ends with the page.
      const uri = await base64File(address);
      URL.revokeObjectURL(address);
      return { uri, type, extension: TYPES[type] };
    },
    discard: close,
  };
}
