import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { platform } from '../../host';

/** The files of a phone, by their addresses, and the sounds that it was told to play. */
const phone = vi.hoisted(() => ({ files: new Map<string, string>(), played: [] as string[] }));

vi.mock('expo-file-system', () => ({
  Paths: { cache: 'file:///cache' },
  File: class {
    uri: string;
    constructor(...parts: string[]) {
      this.uri = parts.join('/');
    }
    create() {}
    write(content: string) {
      phone.files.set(this.uri, content);
    }
    base64 = async () => phone.files.get(this.uri);
    delete = () => phone.files.delete(this.uri);
  },
}));
vi.mock('expo-audio', () => ({
  AudioModule: {
    AudioRecorder: class {
      uri = 'file:///cache/note.m4a';
      prepareToRecordAsync = async () => {};
      record() {}
      stop = async () => phone.files.set(this.uri, 'Tm90ZQ==');
      release() {}
    },
  },
  AudioQuality: {},
  IOSOutputFormat: {},
  requestRecordingPermissionsAsync: async () => ({ granted: true }),
  setAudioModeAsync: async () => {},
  createAudioPlayer(address: string) {
    phone.played.push(address);
    return { addListener: () => ({ remove() {} }), remove() {}, release() {} };
  },
}));

const { startRecording } = await vi.importActual<typeof import('./recording')>('./recording.ts');
const { createSound } = await vi.importActual<typeof import('./sound')>('./sound.ts');

beforeEach(() => {
  phone.files.clear();
  phone.played.length = 0;
});
afterEach(() => {
  Object.assign(platform, { isAndroid: true });
});

it('a recording is handed over whole, and leaves nothing on the phone', async () => {
  const note = await (await startRecording()).stop();
  expect(note).toMatchObject({ uri: 'data:audio/mp4;base64,Tm90ZQ==', type: 'audio/mp4' });
  expect(phone.files.size).toBe(0);
});

it('an iPhone plays such a recording from a file that goes with the player', () => {
  Object.assign(platform, { isAndroid: false });
  const sound = createSound('data:audio/mp4;base64,Tm90ZQ==');
  expect(phone.files.get(phone.played[0]!)).toBe('Tm90ZQ==');
  sound.release();
  expect(phone.files.size).toBe(0);
  createSound('https://files.example/clip.mp3').release();
  expect(phone.played[1]).toBe('https://files.example/clip.mp3');
});
