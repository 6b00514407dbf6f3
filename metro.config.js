const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');
const { buildValues } = require('./scripts/buildValues');
const { directImportsVersion, resolveDirectImport } = require('./scripts/directImports');
require('./scripts/ownChunks');

const config = getDefaultConfig(__dirname);
config.resolver.resolveRequest = resolveDirectImport;
config.transformerPath = require.resolve('./scripts/sharpPictures');
// What a bundle is built with is written into modules whose sources don't change with it.
config.cacheVersion = createHash('sha1')
  .update(directImportsVersion())
  .update(buildValues())
  .update(readFileSync(config.transformerPath))
  .digest('hex');

module.exports = config;
