import { scriptPublicKey } from '../service';

/** What the application is told when it runs against the stand-in servers of this machine. */
export const DEVELOPMENT = {
  EXPO_PUBLIC_BUILD_KIND: 'debug',
  EXPO_PUBLIC_DEVELOPMENT_ADDRESS: 'localhost',
  EXPO_PUBLIC_FILES_HOST: 'localhost:9095',
  EXPO_PUBLIC_VIDEO_PLAYER: '/videos/player',
  EXPO_PUBLIC_VIDEO_PICTURES: '/videos/',
  EXPO_PUBLIC_SCRIPT_KEY: scriptPublicKey(),
};
