const path = require('node:path');
const { getConfig } = require('expo/config');

const PUBLIC = 'EXPO_PUBLIC_';

/**
 * What a bundle is made of besides its sources: the app's config and the environment's public values.
 * They are written into modules whose sources don't change with them.
 */
const buildValues = () =>
  JSON.stringify([
    getConfig(path.join(__dirname, '..'), { isPublicConfig: true }).exp,
    Object.entries(process.env)
      .filter(([name]) => name.startsWith(PUBLIC))
      .sort(),
  ]);

module.exports = { buildValues };
