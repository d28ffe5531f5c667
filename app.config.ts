/*
 * Gives Expo the settings for one of two brands: the name and both app identifiers follow
 * EXPO_PUBLIC_BRAND, and anything but 'bellquin', unset included, means Varno.
 */
import type { ExpoConfig } from 'expo/config';

const bellquin = process.env.EXPO_PUBLIC_BRAND === 'bellquin';

const config: ExpoConfig = {
  name: bellquin ? 'Bellquin' : 'Varno',
  slug: 'stall-counter',
  version: '1.0.0',
  orientation: 'portrait',
  platforms: ['android', 'ios', 'web'],
  android: { package: bellquin ? 'app.bellquin.counter' : 'app.varno.counter' },
  ios: { bundleIdentifier: bellquin ? 'app.bellquin.counter' : 'app.varno.counter', supportsTablet: true },
  web: { bundler: 'metro', output: 'single' },
};

export default config;
