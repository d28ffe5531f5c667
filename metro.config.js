const { getDefaultConfig } = require('expo/metro-config');

// The values of these settings are written into the compiled files: other values need other files.
const settings = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort();

module.exports = { ...getDefaultConfig(__dirname), cacheVersion: JSON.stringify(settings) };
