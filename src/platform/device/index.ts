import Constants from 'expo-constants';

/** The app's own name and version. */
export const app = {
  name: Constants.expoConfig?.name ?? '',
  version: Constants.expoConfig?.version ?? '',
};

/** A browser doesn't say what it runs on. */
export const device = { system: 'web', systemVersion: '', brand: '', type: 'BROWSER', model: '' };
