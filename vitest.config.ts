import { defineConfig } from 'vitest/config';

// Days begin at the same moment for everybody who runs the tests.
process.env.TZ = 'UTC';

const platformFirst = ['.web.tsx', '.web.ts', '.tsx', '.ts', '.web.js', '.js', '.json'];

export default defineConfig({
  resolve: {
    alias: { 'react-native': 'react-native-web' },
    extensions: platformFirst,
    mainFields: ['module', 'main'],
  },
  define: { __DEV__: 'true', 'process.env.EXPO_OS': '"web"' },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'service/**/*.test.ts', 'tools/**/*.test.ts'],
    environment: 'jsdom',
    setupFiles: ['tools/test-setup.ts'],
    testTimeout: 60_000,
    server: { deps: { inline: [/react-native|expo|@react-navigation/] } },
  },
});
