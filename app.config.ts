import type { ExpoConfig } from 'expo/config';
import { googleServicesFiles, hasGoogleServices } from './scripts/googleServices';
import settings from './settings.json';

/** A build's values: those of the sandbox, replaced by environment variables of the same names. */
const valuesOfBuild = (names: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(names).map(([name, value]) => [name, process.env[name] ?? value]),
  );

const publicValues = valuesOfBuild(settings.public);

const ENVIRONMENTS = ['DEV', 'SIT', 'UAT', 'PROD'];
const environment = publicValues.ENV ?? '';
// One that nobody knows would be taken for a developer's.
if (!ENVIRONMENTS.includes(environment))
  throw new Error(`ENV is "${environment}", and has to be one of ${ENVIRONMENTS.join(', ')}`);
const isProduction = environment === 'PROD';

/** The requests to the card gateway are signed with other phrases in each environment. */
const PHRASES = 'PAYFORT_SERVICES_';
const ownPhrases = PHRASES + (['PROD', 'UAT'].find((env) => env === environment) ?? 'DEV');

/** Whoever takes the app apart finds those of no other environment. */
const secretValues = Object.fromEntries(
  Object.entries(valuesOfBuild(settings.secret)).filter(
    ([name]) => !name.startsWith(PHRASES) || name === ownPhrases,
  ),
);

/** Right in every environment, unless a build says otherwise. */
const SAME_EVERYWHERE = [
  'ALGOLIA_INDEX_NAME',
  'CIPHER_HASH',
  'DEFAULT_BIRTHDAY_FOR_2FA',
  'SHOP_PLANS_IDENTIFICATION_NAME',
  'STORYBOOK_ENABLED',
  'TIMEOUT_IN_MILLISECONDS',
  'USE_MOCKS',
];

/** Asked by the apps of other environments alone. */
const FOR_TESTS = [
  'CORVEL_PORTAL_TEST_URL',
  'MOCKS_SERVICES_API_ENDPOINT',
  'PAYFORT_API_TEST_ENDPOINT',
];

/** Without them the app has no map, and doesn't tell which advertisement has brought a customer. */
const DISPENSABLE = /^(GOOGLE_MAPS_KEY|ADJUST)_/;

const valuesOfSandbox: Record<string, string> = { ...settings.public, ...settings.secret };

function isForgotten([name, value]: [string, string]) {
  if (FOR_TESTS.includes(name)) return false;
  if (value.trim() === '') return !DISPENSABLE.test(name);
  return value === valuesOfSandbox[name] && !SAME_EVERYWHERE.includes(name);
}

const forgotten = Object.entries({ ...publicValues, ...secretValues }).filter(isForgotten);
// Else card numbers, for one, would be enciphered with a word that anybody can read here.
if (isProduction && forgotten.length > 0)
  throw new Error(
    `A build for production needs values of its own: ${forgotten.map(([name]) => name).join(', ')}`,
  );

/** They fail without Google's service files. */
const googlePlugins: ExpoConfig['plugins'] = hasGoogleServices
  ? [
      ['@react-native-firebase/app', { ios: { disableSPM: true } }],
      '@react-native-firebase/messaging',
      '@react-native-firebase/analytics',
    ]
  : [];

/** Android keeps a finished app from addresses without encryption, unless told otherwise. */
const isSandboxUnencrypted =
  !isProduction && process.env.EXPO_PUBLIC_SANDBOX_ADDRESS?.startsWith('http:') === true;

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
    googleServicesFile: hasGoogleServices ? googleServicesFiles.android : undefined,
    // Asked for by packages, for what the app never does.
    blockedPermissions: [
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.WRITE_CONTACTS',
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.READ_MEDIA_VISUAL_USER_SELECTED',
    ],
  },
  ios: {
    bundleIdentifier: 'sa.tavro.app',
    supportsTablet: false,
    infoPlist: {
      NSUserTrackingUsageDescription: 'This tells us which advertisement brought you to Tavro.',
    },
    ...(hasGoogleServices && { googleServicesFile: googleServicesFiles.ios }),
    entitlements: {
      ...(hasGoogleServices && { 'aps-environment': 'production' }),
      // Apple grants it to operators; without the grant a build can't be signed with it.
      ...(process.env.HAS_ESIM_RIGHT && {
        'com.apple.CommCenter.fine-grained': ['public-cellular-plan'],
      }),
      // Without the merchant's own id a build can't be signed with this right.
      ...(process.env.APPLE_MERCHANT_ID && {
        'com.apple.developer.in-app-payments': [process.env.APPLE_MERCHANT_ID],
      }),
    },
  },
  locales: {
    ar: {
      ios: {
        NSPhotoLibraryAddUsageDescription: 'لتجد رمز شريحتك الإلكترونية بين صورك.',
        NSContactsUsageDescription: 'لتختار رقمًا من جهات اتصالك بدل كتابته.',
        NSLocationWhenInUseUsageDescription: 'لتجد عنوان التوصيل على الخريطة حيث أنت.',
        NSUserTrackingUsageDescription: 'يخبرنا هذا بالإعلان الذي أوصلك إلى تافرو.',
      },
    },
  },
  web: { bundler: 'metro', output: 'single', favicon: './src/assets/app/favicon.png' },
  experiments: { reactCompiler: true },
  plugins: [
    ['expo-font', { fonts: ['src/assets/fonts'] }],
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-contacts',
      { contactsPermission: 'So that you can pick a number instead of typing it.' },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'So that the map starts where you are.',
        locationAlwaysPermission: false,
        locationAlwaysAndWhenInUsePermission: false,
        motionUsagePermission: false,
      },
    ],
    [
      'react-native-maps',
      {
        androidGoogleMapsApiKey: publicValues.GOOGLE_MAPS_KEY_ANDROID,
        iosGoogleMapsApiKey: publicValues.GOOGLE_MAPS_KEY_IOS,
      },
    ],
    [
      'expo-media-library',
      {
        photosPermission: false,
        savePhotosPermission: 'So that you find the code of your eSIM among your photos.',
        granularPermissions: [],
      },
    ],
    [
      'expo-splash-screen',
      {
        image: './src/assets/app/splash.png',
        imageWidth: 96,
        // The colours of the page in both modes, so that the start doesn't flash.
        backgroundColor: '#FFFFFF',
        dark: { backgroundColor: '#212225' },
      },
    ],
    [
      'expo-build-properties',
      {
        android: { usesCleartextTraffic: isSandboxUnencrypted },
        // Google's packages want them so.
        ios: hasGoogleServices ? { useFrameworks: 'static' } : {},
      },
    ],
    ...googlePlugins,
  ],
  extra: {
    public: publicValues,
    secret: secretValues,
    hasGoogleServices,
    // The app has no Expo Router; unless its folder is named, the command line goes looking for it.
    router: { root: 'src/app' },
  },
};

export default config;
