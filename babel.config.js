const { directImports } = require('./scripts/directImports');

module.exports = (api) => {
  // Development keeps the indexes, so that a moved export needs no restart.
  const isProduction = api.caller((caller) => caller?.name === 'metro' && caller.isDev === false);
  return {
    presets: ['babel-preset-expo'],
    plugins: isProduction ? [directImports] : [],
  };
};
