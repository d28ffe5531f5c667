/**
 * Loads the flags anew for each device, since they are worked out once at import: the module
 * registry is emptied and the toolkit replaced before `require` runs. 1024 / 768 is about 1.33, a
 * pad; 844 / 390 is about 2.16, none.
 */
const flagsOn = (OS: string, width: number, height: number) => {
  jest.resetModules();
  jest.doMock('react-native', () => ({ Platform: { OS }, Dimensions: { get: () => ({ width, height }) } }));
  const { isPad, isiOS, isAndroid } = require('./flags') as typeof import('./flags');
  return { isPad, isiOS, isAndroid };
};

test.each([
  ['ios', 768, 1024, { isPad: true, isiOS: true, isAndroid: false }],
  ['android', 390, 844, { isPad: false, isiOS: false, isAndroid: true }],
  ['web', 390, 844, { isPad: false, isiOS: false, isAndroid: true }],
])('%s, %d × %d', (os, width, height, flags) => {
  expect(flagsOn(os, width, height)).toEqual(flags);
});
