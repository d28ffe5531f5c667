/**
 * Loads the style modules afresh for a simulated window and platform, then checks the sizes that
 * come out. A fresh load per test is needed because the modules read the window once and keep the
 * results as constants.
 */
interface Window {
  width: number;
  height: number;
}

/** The style modules as they load on a device with this window. */
function load(window: Window, os: 'ios' | 'android' = 'android') {
  let modules = {} as typeof import('./styleKit') & typeof import('./screenMetrics');
  jest.isolateModules(() => {
    const native = require('react-native') as typeof import('react-native');
    // Has to come before the `require` of the style modules, which read the window while they
    // load.
    jest.spyOn(native.Dimensions, 'get').mockReturnValue({ ...window, scale: 2, fontScale: 1 });
    native.Platform.OS = os;
    modules = { ...require('./styleKit'), ...require('./screenMetrics') };
  });
  return { ...modules.styleKit, screenMetrics: modules.screenMetrics };
}

afterEach(() => {
  jest.restoreAllMocks();
});

it('scales by the width of a phone, heights too', () => {
  const { bs, f, sz } = load({ width: 375, height: 812 });
  expect(bs.setWidth(750)).toEqual({ width: 375 });
  expect(bs.setHeight(88)).toEqual({ height: 44 });
  expect(f.h3).toEqual({ fontSize: 16 });
  expect(sz.unitWidth).toBe(0.5);
  expect(bs.setDirectWidth('100%')).toEqual({ width: '100%' });
  expect(bs.rowSbC).toEqual({ flexDirection: 'row', justifyContent: 'space-between', alignItems: 'center' });
});

it('gives a pad a canvas of its own, but not to the setters', () => {
  const { bs, sz, screenMetrics } = load({ width: 768, height: 1024 });
  expect(bs.setWidth(750)).toEqual({ width: 768 });
  // `sz` follows the pad's canvas of 768 units, so one unit is one point, while `setWidth` above
  // still stretches 750 units over 768 points.
  expect(sz.unitWidth * 750).toBe(750);
  expect(screenMetrics.unitHeight).toBe(1);
});

it('knows the iPhone with a notch by its window', () => {
  // Platform, width and height must all match; on iOS any other window gives 20 and 0.
  const { screenMetrics } = load({ width: 375, height: 812 }, 'ios');
  expect(screenMetrics).toMatchObject({ statusBarHeight: 44, safeAreaViewHeight: 34 });
});
