// The native half of react-native-mmkv; without it the library keeps its entries in memory.
jest.mock('react-native-nitro-modules', () => ({}));
