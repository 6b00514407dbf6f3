const { dependencies } = require('./package.json');
const { hasGoogleServices } = require('./scripts/googleServices');

const withoutNativeHalf = { platforms: { android: null, ios: null } };

const googlePackages = Object.keys(dependencies).filter((name) =>
  name.startsWith('@react-native-firebase/'),
);

/** Only the component catalogue moves by them; a phone that shows it is built with CATALOGUE=1. */
const cataloguePackages = [
  'react-native-gesture-handler',
  'react-native-reanimated',
  'react-native-worklets',
];

const leaveOut = (names) => Object.fromEntries(names.map((name) => [name, withoutNativeHalf]));

module.exports = {
  dependencies: {
    // Its other half is Google's wallet, which the app doesn't pay with.
    '@rnw-community/react-native-payments': { platforms: { android: null } },
    // Google's packages stop a build that lacks its service files.
    ...(!hasGoogleServices && leaveOut(googlePackages)),
    ...(!process.env.CATALOGUE && leaveOut(cataloguePackages)),
  },
};
