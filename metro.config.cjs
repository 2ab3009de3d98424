const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The browser's SQLite engine and its fonts for Indian scripts.
config.resolver.assetExts.push('wasm', 'woff2');
config.transformer.babelTransformerPath = require.resolve(
  process.env.TEXTS_APART ? './tools/texts-transformer.cjs' : './tools/metro-transformer.cjs',
);
// A module runs when something of it is first used, so that a start does not wait for all of them.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});
// What is kept from the last build holds the variables that it was made with, and the cache is one for
// the whole machine: a build takes only what was made here and for the same variables.
const variables = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify([__dirname, ...variables.sort()]);
module.exports = config;
