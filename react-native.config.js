const { dependencies } = require('./package.json');
const { hasGoogleServices } = require('./scripts/googleServices');

const withoutNativeHalf = { platforms: { android: null, ios: null } };

const googlePackages = Object.keys(dependencies).filter((name) =>
  name.startsWith('@react-native-firebase/'),
);

// Google's packages stop a build that lacks its service files.
module.exports = {
  dependencies: hasGoogleServices
    ? {}
    : Object.fromEntries(googlePackages.map((name) => [name, withoutNativeHalf])),
};
