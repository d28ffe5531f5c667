const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const bellquin = process.env.EXPO_PUBLIC_BRAND === 'bellquin';
const name = bellquin ? 'Bellquin' : 'Varno';
const id = bellquin ? 'app.bellquin.counter' : 'app.varno.counter';
const launch = './app/common/resources/img/launch';
const photosPermission = `${name}需要访问相册，用于添加图片`;
const icon = `${launch}/icon${bellquin ? '_bellquin' : ''}.png`;

/** Android 16 lets large screens turn every app that doesn't ask to stay upright. */
const keepPadsUpright = (config) =>
  withAndroidManifest(config, (mod) => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults).property = [
      {
        $: {
          'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
          'android:value': 'true',
        },
      },
    ];
    return mod;
  });

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name,
  slug: 'stall-counter',
  version: '1.0.0',
  orientation: 'portrait',
  icon,
  platforms: ['android', 'ios', 'web'],
  // The saved login and the parked carts stay on the phone.
  android: {
    package: id,
    allowBackup: false,
    adaptiveIcon: { foregroundImage: icon, backgroundColor: '#2DBE60' },
    // The plugin for contacts asks for more than the app needs.
    blockedPermissions: ['android.permission.WRITE_CONTACTS'],
  },
  ios: {
    bundleIdentifier: id,
    supportsTablet: true,
    // iPads turn whatever can share the screen with another app. The layout is made for one that stands.
    requireFullScreen: true,
    infoPlist: { CFBundleDevelopmentRegion: 'zh_CN' },
  },
  web: { bundler: 'metro', output: 'single', favicon: icon },
  plugins: [
    ['expo-splash-screen', { image: icon, backgroundColor: '#2DBE60', imageWidth: 160 }],
    [
      'expo-image-picker',
      {
        photosPermission,
        cameraPermission: `${name}需要使用相机，用于拍照添加图片`,
        microphonePermission: false,
      },
    ],
    [
      'expo-media-library',
      {
        photosPermission,
        savePhotosPermission: `${name}需要使用相册，用于保存图片`,
        // The app only adds pictures, for which new phones need no permission.
        granularPermissions: [],
      },
    ],
    ['expo-contacts', { contactsPermission: `${name}需要访问通讯录，用于从通讯录快速新增买家/货主` }],
    'expo-audio',
    'expo-screen-orientation',
    keepPadsUpright,
  ],
};
