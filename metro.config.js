const { getDefaultConfig } = require('expo/metro-config');

// The values of these settings are written into the compiled files: other values need other files.
const settings = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort();

const config = getDefaultConfig(__dirname);
config.cacheVersion = JSON.stringify(settings);
// A module runs when something in it is first used, not when the app starts.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});
// Set on the object itself: the part that copies the pictures holds on to it.
config.transformer.assetPlugins = [
  ...(config.transformer.assetPlugins ?? []),
  require.resolve('./scripts/lib/sharpWebAssets.cjs'),
];

// For the browser, this module of the page stack loads the whole toolkit, to look for something it can do without.
const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  const isDispensable =
    platform === 'web' &&
    name === '../InteractionManager' &&
    context.originModulePath.includes('@react-navigation');
  return isDispensable
    ? { type: 'empty' }
    : (resolveRequest ?? context.resolveRequest)(context, name, platform);
};

module.exports = config;
