const { createHash } = require('node:crypto');
const { readFileSync } = require('node:fs');
const { getDefaultConfig } = require('expo/metro-config');
const { directImportsVersion, resolveDirectImport } = require('./scripts/directImports');
require('./scripts/ownChunks');

const config = getDefaultConfig(__dirname);
config.resolver.resolveRequest = resolveDirectImport;
config.transformerPath = require.resolve('./scripts/sharpPictures');
// The settings are written into a module of their own, whose source doesn't change with them; nor does
// that of a picture with what names its file.
config.cacheVersion = createHash('sha1')
  .update(directImportsVersion())
  .update(readFileSync(require.resolve('./settings.json')))
  .update(readFileSync(config.transformerPath))
  .digest('hex');

module.exports = config;
