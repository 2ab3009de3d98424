const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The browser's SQLite engine and its fonts for Indian scripts.
config.resolver.assetExts.push('wasm', 'woff2');
config.transformer.babelTransformerPath = require.resolve('./tools/metro-transformer.cjs');
// A module runs when something of it is first used, so that a start does not wait for all of them.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});
module.exports = config;
