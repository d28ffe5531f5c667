// The native half of react-native-mmkv; without it the library keeps its entries in memory.
jest.mock('react-native-nitro-modules', () => ({}));

// The network monitor throws while it is imported when its native half is missing.
jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('@react-native-community/netinfo/jest/netinfo-mock.js'),
);

// These lack theirs, too. A test that is about them mocks their doors, `platform/webView` and `platform/clips`.
jest.mock('react-native-webview', () => ({ WebView: () => null }));
jest.mock('expo-audio', () => ({ createAudioPlayer: () => ({ play() {}, addListener() {} }) }));
