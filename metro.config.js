const { createHash } = require('node:crypto');
const { getDefaultConfig } = require('expo/metro-config');
const { libraryImportsVersion } = require('./scripts/libraryImports');

const config = getDefaultConfig(__dirname);
config.cacheVersion = createHash('sha1').update(libraryImportsVersion()).digest('hex');

module.exports = config;
