import type { ExpoConfig } from 'expo/config';

const config: ExpoConfig = {
  name: 'Tavro',
  slug: 'tavro',
  scheme: 'tavro',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  android: { package: 'sa.tavro.app' },
  ios: { bundleIdentifier: 'sa.tavro.app', supportsTablet: false },
  web: { bundler: 'metro', output: 'single' },
  experiments: { reactCompiler: true },
  plugins: [
    'expo-font',
    'expo-secure-store',
    'expo-splash-screen',
    ['expo-localization', { supportsRTL: true }],
  ],
};

export default config;
