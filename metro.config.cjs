const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// The browser's SQLite engine and its fonts for Indian scripts.
config.resolver.assetExts.push('wasm', 'woff2');
config.transformer.babelTransformerPath = require.resolve('./tools/metro-transformer.cjs');
module.exports = config;
