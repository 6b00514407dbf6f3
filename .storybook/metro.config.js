// The app's own bundler with one change: it starts the catalogue in place of the app.
const path = require('node:path');
const { expo } = require('../package.json');
const config = require('../metro.config.js');

const app = path.join(__dirname, '..', 'index.ts');
const catalogue = path.join(__dirname, 'index.tsx');

// Only the catalogue's date and range fields use these, so phones don't carry their native halves.
const notOnPhones = new Set(expo.autolinking.exclude);

module.exports = {
  ...config,
  transformer: { ...config.transformer, unstable_allowRequireContext: true },
  resolver: {
    ...config.resolver,
    resolveRequest: (context, moduleName, platform) => {
      if (platform !== 'web' && notOnPhones.has(moduleName)) return { type: 'empty' };
      const resolve = config.resolver.resolveRequest ?? context.resolveRequest;
      const found = resolve(context, moduleName, platform);
      return found.filePath === app ? { type: 'sourceFile', filePath: catalogue } : found;
    },
  },
};
