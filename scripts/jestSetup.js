// Sizes are worked out once, when the code loads, from a window as large as the design.
const { Dimensions } = require('react-native');

const window = { width: 375, height: 812, scale: 2, fontScale: 1 };
Dimensions.set({ window, screen: window });

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

// Texts answer with their keys: no test depends on the wording, or on a server that has it.
jest.mock('../src/texts', () => {
  const translation = { t: (key) => key, ready: true, i18n: { language: 'en' } };
  return { useTranslation: () => translation };
});

// The build's values, without the phone's or the page's way to them.
jest.mock('../src/settings', () => {
  const { public: EnvironmentConfig, secret } = require('../settings.json');
  return { EnvironmentConfig, secureFor: (name) => secret[name] };
});

// Needs a page as soon as it loads. Tests move the map by its view's events.
jest.mock('leaflet', () => ({}));

// What a page loads later takes longer than a second on a busy machine.
require('@testing-library/react-native/pure').configure({ asyncUtilTimeout: 30_000 });
