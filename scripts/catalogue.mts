// The development page with the component catalogue in place of the app.
process.env.EXPO_OVERRIDE_METRO_CONFIG = '.storybook/metro.config.js';
await import('./start.mjs');
