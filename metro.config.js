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

const ownImage = join(__dirname, 'app/platform/pictures/Image.web.tsx');

/**
 * Inner files of toolkits, by whose files ask for them and under which name, and what browsers get instead; null is
 * nothing. Without them the app starts faster: docs/traps.md says what to do when an upgrade has moved one.
 */
const insteadOf = {
  app: {
    'react-native-web/dist/exports/Image': ownImage,
  },
  'node_modules/@react-navigation': {
    // Loads the whole toolkit, to look for something there.
    '../InteractionManager': null,
    // The page stack's own headers.
    './Header.js': null,
    './views/Header/Header.js': null,
    './Header/Header.js': null,
    './Header/HeaderBackButton.js': null,
    './Header/HeaderBackground.js': null,
    './Header/HeaderButton.js': null,
    './Header/HeaderTitle.js': null,
    // Stacks that are written as data.
    './StaticNavigation.js': null,
    './createStaticNavigation.js': null,
  },
  'node_modules/react-native-web': {
    // Lists that scripts move.
    './components/AnimatedFlatList': null,
    './components/AnimatedSectionList': null,
    '../../modules/useElementLayout': join(__dirname, 'app/platform/screen/useElementLayout.web.ts'),
    '../../modules/requestIdleCallback': join(__dirname, 'app/platform/screen/requestIdle.web.ts'),
    // For pictures that move, and for those with something on them.
    '../../../../exports/Image': ownImage,
    '../Image': ownImage,
  },
};

const askers = Object.entries(insteadOf);
const askerOf = (path) => askers.find(([folder]) => path.startsWith(join(__dirname, folder, '/')));

const { resolveRequest } = config.resolver;
config.resolver.resolveRequest = (context, name, platform) => {
  const own = platform === 'web' ? askerOf(context.originModulePath)?.[1][name] : undefined;
  if (own === null) return { type: 'empty' };
  if (own) return { type: 'sourceFile', filePath: own };
  return (resolveRequest ?? context.resolveRequest)(context, name, platform);
};

/** Reads what has become of the build instead of noting requests: those may be answered from a cache. */
config.serializer.experimentalSerializerHook = ({ dependencies, transformOptions }) => {
  // While the app is being developed, what comes later than its first page isn't built yet.
  if (transformOptions.platform !== 'web' || transformOptions.dev) return;
  const missing = new Set(
    askers.flatMap(([folder, files]) => Object.keys(files).map((name) => `${folder}: ${name}`)),
  );
  for (const { path, dependencies: needed } of dependencies.values()) {
    const [folder] = askerOf(path) ?? [];
    if (folder) for (const { data } of needed.values()) missing.delete(`${folder}: ${data.name}`);
  }
  if (missing.size === 0) return;
  throw new Error(`metro.config.js replaces files that nothing asks for:\n${[...missing].join('\n')}`);
};

module.exports = config;
