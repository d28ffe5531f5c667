const { getDefaultConfig } = require('expo/metro-config');

// The values of these settings are written into the compiled files: other values need other files.
const settings = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort();

const config = getDefaultConfig(__dirname);
config.cacheVersion = JSON.stringify(settings);
// Set on the object itself: the part that copies the pictures holds on to it.
config.transformer.assetPlugins = [
  ...(config.transformer.assetPlugins ?? []),
  require.resolve('./scripts/lib/sharpWebAssets.cjs'),
];

module.exports = config;
