// Sizes are worked out once, when the code loads, from a window as large as the design.
const { Dimensions } = require('react-native');

const window = { width: 375, height: 812, scale: 2, fontScale: 1 };
Dimensions.set({ window, screen: window });

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
