const { createHash } = require('node:crypto');
const { getDefaultConfig } = require('expo/metro-config');
const { directImportsVersion, resolveDirectImport } = require('./scripts/directImports');
require('./scripts/ownChunks');

const config = getDefaultConfig(__dirname);
config.cacheVersion = createHash('sha1').update(directImportsVersion()).digest('hex');
config.resolver.resolveRequest = resolveDirectImport;
config.transformerPath = require.resolve('./scripts/sharpPictures');

module.exports = config;
