// The browser's bundle names only the plainest file of a picture, which blurs on every phone-like
// screen. This names the one with three times the pixels; its size on the page stays the same.
const fs = require('node:fs');
const path = require('node:path');
const worker = require('@expo/metro-config/build/transform-worker/transform-worker');

module.exports = {
  ...worker,
  async transform(config, root, file, data, options) {
    const result = await worker.transform(config, root, file, data, options);
    const sharper = path.resolve(root, file).replace(/\.png$/, '@3x.png');
    if (options.platform !== 'web' || options.type !== 'asset' || !fs.existsSync(sharper))
      return result;
    for (const { data: output } of result.output)
      output.code = output.code.replace(/\.png"/, '@3x.png"');
    return result;
  },
};
