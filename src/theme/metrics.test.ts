/*
 * Checks that the sizes in `metrics.ts` follow the window they are loaded on. That module reads
 * the window once, while it loads, so each row has to load a copy of its own through `loadOn` and
 * then measure with the functions of that copy. The import here is of types only and is erased, so
 * it doesn't load the module before a window size has been set.
 */
import type * as metrics from './metrics';

/**
 * Gives back the module as it is on a window of this size. The order matters: the registry is
 * emptied first, then `react-native` is replaced, and only then is the module loaded, because its
 * factors are fixed from that moment on.
 */
function loadOn(width: number, height: number): typeof metrics {
  // Without this the second row would get the module that the first row loaded, with the factors
  // of a window 375 wide.
  jest.resetModules();
  // `doMock` isn't hoisted to the top of the file as `mock` is, so the factory can use this call's
  // width and height. `Dimensions.get` is all that the module needs from the library.
  jest.doMock('react-native', () => ({ Dimensions: { get: () => ({ width, height }) } }));
  return jest.requireActual('./metrics');
}

// The design is 375 x 812, so the first row leaves 20 as it is. On 414 x 896 it becomes 20 x 414 /
// 375 = 22.08 by width and 20 x 896 / 812 = 22.069 by height. The last row is a window on its
// side: the width factor rises to 812 / 375 and the height factor falls to 375 / 812, which gives
// 43.307 and 9.236.
test.each([
  { width: 375, height: 812, wide: 20, high: 20 },
  { width: 414, height: 896, wide: 22.08, high: 22.069 },
  { width: 812, height: 375, wide: 43.307, high: 9.236 },
])('sizes follow a window of $width x $height', ({ width, height, wide, high }) => {
  const { Metrics, moderateScale, scale } = loadOn(width, height);
  // Three digits means a difference below 0.0005, which allows for the rounded numbers in the
  // table.
  expect(scale(20)).toBeCloseTo(wide, 3);
  expect(scale(20, true)).toBeCloseTo(high, 3);
  // Half of the way is the mean of the plain and the stretched size: for 414 that is (20 + 22.08)
  // / 2 = 21.04.
  expect(moderateScale(20)).toBeCloseTo((20 + wide) / 2, 3);
  // The last row is what gives this its worth: there the window is wider than it is high, yet the
  // screen must still come out as 375 x 812, with the short side as its width.
  expect(Metrics.screen.width).toBeLessThan(Metrics.screen.height);
});
