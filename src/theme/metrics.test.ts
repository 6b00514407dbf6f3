import { Dimensions } from 'react-native';

function loadOn(width: number, height: number): typeof import('./metrics') {
  const window = { width, height, scale: 2, fontScale: 1 };
  Dimensions.set({ window, screen: window });
  jest.resetModules();
  jest.doMock('react-native', () => ({ Dimensions }));
  return jest.requireActual('./metrics');
}

test.each([
  { on: [375, 812], wide: 20, high: 20, screen: [375, 812] },
  { on: [414, 896], wide: 22.08, high: 22.069, screen: [414, 896] },
  { on: [812, 375], wide: 43.307, high: 9.236, screen: [375, 812] },
] as const)('sizes follow a window of $on', ({ on, wide, high, screen }) => {
  const { Metrics, moderateScale, scale } = loadOn(...on);
  expect(scale(20)).toBeCloseTo(wide, 3);
  expect(scale(20, true)).toBeCloseTo(high, 3);
  expect(moderateScale(20)).toBeCloseTo((20 + wide) / 2, 3);
  expect(Metrics.screen).toEqual({ width: screen[0], height: screen[1] });
});
