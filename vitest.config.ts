import { availableParallelism } from 'node:os';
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
    setupFiles: ['tools/test-setup.ts'],
    testTimeout: 60_000,
    server: { deps: { inline: [/react-native|expo|@react-navigation/] } },
    projects: [
      {
        extends: true,
        test: {
          name: 'application',
          include: ['src/**/*.test.{ts,tsx}'],
          environment: 'jsdom',
          // A process for each file would take three times as long.
          pool: 'vmForks',
          // One process alone would run all files in one world, with each other's mocks.
          maxWorkers: Math.max(2, availableParallelism() - 1),
        },
      },
      {
        extends: true,
        test: {
          name: 'servers and tools',
          include: ['{service,tools}/**/*.test.ts'],
          environment: 'node',
        },
      },
    ],
  },
});
