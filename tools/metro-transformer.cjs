const expo = require('@expo/metro-config/babel-transformer');

/**
 * Expo's transformer. The map library's worker can load more scripts by address, which the bundler
 * refuses to see; the mark that its author left for another bundler is turned into this one's.
 */
module.exports = {
  ...expo,
  transform: (file) =>
    expo.transform(
      file.filename.endsWith('maplibre-gl-worker.mjs')
        ? { ...file, src: file.src.replaceAll('@vite-ignore', '@metro-ignore') }
        : file,
    ),
};
