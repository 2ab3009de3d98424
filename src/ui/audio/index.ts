export { AudioPlayer } from './AudioPlayer';
export { AudioRecorder } from './AudioRecorder';
export type { VoiceNote } from './useVoiceNote';
