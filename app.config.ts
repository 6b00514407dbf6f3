import type { ExpoConfig } from 'expo/config';
import settings from './settings.json';

/** A build's values: those of the sandbox, replaced by environment variables of the same names. */
const valuesOfBuild = (names: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(names).map(([name, value]) => [name, process.env[name] ?? value]),
  );

const config: ExpoConfig = {
  name: 'Tavro',
  slug: 'tavro',
  scheme: 'tavro',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './src/assets/app/icon.png',
  android: {
    package: 'sa.tavro.app',
    adaptiveIcon: {
      foregroundImage: './src/assets/app/adaptive-foreground.png',
      monochromeImage: './src/assets/app/adaptive-monochrome.png',
      backgroundColor: '#FF6117',
    },
  },
  ios: { bundleIdentifier: 'sa.tavro.app', supportsTablet: false },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/app/favicon.png' },
  experiments: { reactCompiler: true },
  plugins: [
    ['expo-font', { fonts: ['src/assets/fonts'] }],
    'expo-secure-store',
    // The colours of the page in both modes, so that the start doesn't flash.
    ['expo-splash-screen', { backgroundColor: '#FFFFFF', dark: { backgroundColor: '#212225' } }],
    ['expo-localization', { supportsRTL: true }],
  ],
  extra: {
    public: valuesOfBuild(settings.public),
    secret: valuesOfBuild(settings.secret),
    sandboxAddress: process.env.SANDBOX_ADDRESS,
  },
};

export default config;
