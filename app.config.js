const bellquin = process.env.EXPO_PUBLIC_BRAND === 'bellquin';
const id = bellquin ? 'app.bellquin.counter' : 'app.varno.counter';
const icon = `./app/common/resources/img/launch/icon${bellquin ? '_bellquin' : ''}.png`;

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: bellquin ? 'Bellquin' : 'Varno',
  slug: 'stall-counter',
  version: '1.0.0',
  orientation: 'portrait',
  icon,
  platforms: ['android', 'ios', 'web'],
  android: { package: id },
  ios: { bundleIdentifier: id, supportsTablet: true },
  web: { bundler: 'metro', output: 'single' },
};
