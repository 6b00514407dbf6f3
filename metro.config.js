const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');
const { directImportsVersion, resolveDirectImport } = require('./scripts/directImports');
require('./scripts/ownChunks');

const config = getDefaultConfig(__dirname);
// The settings are written into a module of their own, whose source doesn't change with them.
config.cacheVersion = createHash('sha1')
  .update(directImportsVersion())
  .update(readFileSync(require.resolve('./settings.json')))
  .digest('hex');
config.resolver.resolveRequest = resolveDirectImport;
config.transformerPath = require.resolve('./scripts/sharpPictures');

module.exports = config;
