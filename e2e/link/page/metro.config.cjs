const { getDefaultConfig } = require('expo/metro-config');
const { resolve } = require('node:path');

const config = getDefaultConfig(__dirname);
config.watchFolders = [resolve(__dirname, '../../..')];
config.resolver.assetExts.push('wasm', 'woff2');
module.exports = config;
