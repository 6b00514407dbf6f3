const { createHash } = require('node:crypto');
const { getDefaultConfig } = require('expo/metro-config');
const { directImportsVersion } = require('./scripts/directImports');
require('./scripts/ownChunks');

const config = getDefaultConfig(__dirname);
config.cacheVersion = createHash('sha1').update(directImportsVersion()).digest('hex');
config.transformerPath = require.resolve('./scripts/sharpPictures');

module.exports = config;
