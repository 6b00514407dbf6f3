const { existsSync } = require('node:fs');
const { join } = require('node:path');

const inProject = (name) => join(__dirname, '..', name);

/** Google makes one for each phone system; who builds with its services lays both beside package.json. */
const googleServicesFiles = { android: 'google-services.json', ios: 'GoogleService-Info.plist' };

const hasGoogleServices = Object.values(googleServicesFiles).map(inProject).every(existsSync);

module.exports = { googleServicesFiles, hasGoogleServices };
