/**
 * Checks everything that has to hold before a change lands: format, lint, types, tests, the builds
 * for the three platforms, both phones without a screen and the flows in a browser. Words after the
 * command pick steps by name.
 */
import { spawn } from 'node:child_process';
import { mkdirSync, readFileSync } from 'node:fs';
import { flows } from '../../e2e';
import { play } from '../../e2e/play';
import { build, type Platform } from '../build';
import { DEVELOPMENT } from '../development';

interface Count {
  passed: number;
  failed: number;
}

const REPORT = '.cache/tests.json';
mkdirSync('.cache', { recursive: true });

/** Runs a package's program, its words going straight to the terminal; true when it succeeds. */
const program = (file: string, ...args: string[]) =>
  new Promise<boolean>((resolve) => {
    spawn(process.execPath, [`node_modules/${file}`, ...args], { stdio: 'inherit' }).on(
      'close',
      (code) => resolve(code === 0),
    );
  });

/** The same for a script of our own. */
const script = (file: string, ...args: string[]) => program('tsx/dist/cli.mjs', file, ...args);

const countOf = (runs: readonly boolean[]): Count => {
  const passed = runs.filter(Boolean).length;
  return { passed, failed: runs.length - passed };
};

async function tests(): Promise<Count> {
  const reporters = ['--reporter=dot', '--reporter=json', `--outputFile=${REPORT}`];
  const ok = await program('vitest/vitest.mjs', 'run', ...reporters);
  const report = JSON.parse(readFileSync(REPORT, 'utf8'));
  // A file that cannot even be loaded fails without a test of its own.
  const failed = Math.max(report.numFailedTests, ok ? 0 : 1);
  return { passed: report.numPassedTests, failed };
}

/** Any key does: a phone without one has no map. */
const ON_PHONES = { ...DEVELOPMENT, EXPO_PUBLIC_ANDROID_MAP_KEY: 'none' };

async function builds(): Promise<Count> {
  const tryOne = async (platform: Platform) => {
    try {
      await build(platform, `dist/${platform}`, platform === 'web' ? DEVELOPMENT : ON_PHONES);
      console.log(`built for ${platform}`);
      return true;
    } catch (error) {
      console.error(`The build for ${platform} failed:\n${(error as Error).message}`);
      return false;
    }
  };
  return countOf(await Promise.all((['web', 'android', 'ios'] as const).map(tryOne)));
}

async function phones(): Promise<Count> {
  const runs = await Promise.all([
    script('e2e/phones/index.ts', 'android', 'dist/android'),
    script('e2e/phones/index.ts', 'ios', 'dist/ios'),
    script('e2e/phones/projects.ts'),
  ]);
  return countOf(runs);
}

async function browser(): Promise<Count> {
  const runs: boolean[] = [];
  await play(flows, 'dist/web', (flow, error) => {
    if (error) console.error(`✗ ${flow.name}`, error);
    else console.log(`✓ ${flow.name}`);
    runs.push(!error);
  });
  return countOf(runs);
}

type Steps = Readonly<Record<string, () => Promise<Count>>>;

/** Steps beside each other, so that no core waits; then those that need what has been built. */
const rounds: readonly Steps[] = [
  {
    lint: async () => countOf([await program('@biomejs/biome/bin/biome', 'ci', '.')]),
    types: async () => countOf([await program('typescript/bin/tsc', '--noEmit')]),
    tests,
    builds,
  },
  { phones, flows: browser },
];

const words = process.argv.slice(2);
const total = { passed: 0, failed: 0 };
for (const steps of rounds) {
  const wanted = Object.entries(steps).filter(([name]) => !words.length || words.includes(name));
  if (!wanted.length) continue;
  console.log(`\n— ${wanted.map(([name]) => name).join(', ')}`);
  for (const { passed, failed } of await Promise.all(wanted.map(([, step]) => step()))) {
    total.passed += passed;
    total.failed += failed;
  }
}
console.log(`\n${total.passed} passed, ${total.failed} failed`);
process.exit(total.failed ? 1 : 0);
