const { dependencies } = require('./package.json');
const { hasGoogleServices } = require('./scripts/googleServices');

const withoutNativeHalf = { platforms: { android: null, ios: null } };

const googlePackages = Object.keys(dependencies).filter((name) =>
  name.startsWith('@react-native-firebase/'),
);

module.exports = {
  dependencies: {
    // Its other half is Google's wallet, which the app doesn't pay with.
    '@rnw-community/react-native-payments': { platforms: { android: null } },
    // Google's packages stop a build that lacks its service files.
    ...(!hasGoogleServices &&
      Object.fromEntries(googlePackages.map((name) => [name, withoutNativeHalf]))),
  },
};
