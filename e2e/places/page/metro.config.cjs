const { getDefaultConfig } = require('expo/metro-config');
const application = require('../../../metro.config.cjs');

const config = getDefaultConfig(__dirname);
config.watchFolders = [application.projectRoot];
config.resolver.assetExts = application.resolver.assetExts;
config.transformer.babelTransformerPath = application.transformer.babelTransformerPath;
config.cacheVersion = application.cacheVersion;
module.exports = config;
