/*
 * Bundles code written for React Native into one text that a browser page can run, with nothing
 * written to disk.
 */
import { type BuildOptions, build } from 'esbuild';

const SHARED = {
  bundle: true,
  logLevel: 'error',
  alias: { 'react-native': 'react-native-web' },
  resolveExtensions: ['.web.tsx', '.web.ts', '.tsx', '.ts', '.web.js', '.mjs', '.js', '.json'],
  mainFields: ['module', 'main'],
  loader: { '.js': 'jsx', '.png': 'dataurl', '.ttf': 'empty', '.woff2': 'empty', '.wasm': 'empty' },
  define: {
    __DEV__: 'false',
    global: 'window',
    'process.env': '{"EXPO_OS":"web","EXPO_PUBLIC_BUILD_KIND":"debug","NODE_ENV":"production"}',
  },
} as const satisfies BuildOptions;

/** Bundles a part of the application for a page that measures it; answers with the text. */
export async function bundle(
  entry: string,
  { define, ...options }: BuildOptions = {},
): Promise<string> {
  // Later entries win: an option of the caller replaces the shared one as a whole, but `define` is
  // merged key by key, so a page can add a name without losing `__DEV__`. The entry and `write`
  // cannot be overridden.
  const { outputFiles } = await build({
    ...SHARED,
    ...options,
    define: { ...SHARED.define, ...define },
    entryPoints: [entry],
    write: false,
  });
  return outputFiles![0]!.text;
}
