const { readdirSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig } = require('expo/metro-config');

// The values of these settings are written into the compiled files: other values need other files.
const settings = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort();

const config = getDefaultConfig(__dirname);
config.cacheVersion = JSON.stringify(settings);

// A module runs when something in it is first used, so that the start runs only what it needs. Screens are fetched while
// nothing else is going on, and then what they need runs at once: the tap that opens them shouldn't wait for it.
const fetchedEarly = ['app/business', 'app/base', 'app/common/component', 'node_modules/pinyin-pro/dist/esm'];
const modules = fetchedEarly.flatMap((folder) =>
  readdirSync(join(__dirname, folder), { recursive: true }).map((name) => join(__dirname, folder, name)),
);
const blockList = Object.fromEntries(modules.map((path) => [path, true]));
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: { blockList } },
});

// Set on the object itself: the part that copies the pictures holds on to it.
config.transformer.assetPlugins = [
  ...(config.transformer.assetPlugins ?? []),
  require.resolve('./scripts/lib/sharpWebAssets.cjs'),
];

// What the toolkits load for the browser before the login, and this app does without. The first one loads the whole
// toolkit, to look for something there. The others are lists that scripts move, the page stack's own headers, and stacks
// that are written as data.
const dispensable = {
  '@react-navigation': [
    '../InteractionManager',
    ...['./Header.js', './views/Header/Header.js', './Header/Header.js', './Header/HeaderBackButton.js'],
    ...['./Header/HeaderBackground.js', './Header/HeaderButton.js', './Header/HeaderTitle.js'],
    ...['./StaticNavigation.js', './createStaticNavigation.js'],
  ],
  'react-native-web': ['./components/AnimatedFlatList', './components/AnimatedSectionList'],
};

// Parts of the toolkits that the app does better itself.
const replaced = {
  'react-native-web/dist': {
    '../../modules/useElementLayout': join(__dirname, 'app', 'platform', 'screen', 'useElementLayout.web.ts'),
  },
};

const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  const isDispensable =
    platform === 'web' &&
    Object.entries(dispensable).some(
      ([toolkit, names]) => names.includes(name) && context.originModulePath.includes(toolkit),
    );
  if (isDispensable) return { type: 'empty' };
  const [, own] =
    Object.entries(replaced).find(([toolkit]) => context.originModulePath.includes(toolkit)) ?? [];
  return own?.[name]
    ? { type: 'sourceFile', filePath: own[name] }
    : (resolveRequest ?? context.resolveRequest)(context, name, platform);
};

module.exports = config;
