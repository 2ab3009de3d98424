/**
 * Expo's default bundling for this folder, with the main application's root watched and its
 * transform options.
 */
const { getDefaultConfig } = require('expo/metro-config');
const application = require('../../../metro.config.cjs');

const config = getDefaultConfig(__dirname);
config.watchFolders = [application.projectRoot];
config.transformer.getTransformOptions = application.transformer.getTransformOptions;
module.exports = config;
