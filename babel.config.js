const { directImports } = require('./scripts/directImports');

module.exports = (api) => {
  // Development keeps the indexes, so that a moved export needs no restart.
  const isProduction = api.caller((caller) => caller?.name === 'metro' && caller.isDev === false);
  // Metro loads modules later by itself; Jest has to be told how.
  const ofTests = api.env('test') ? ['@babel/plugin-transform-dynamic-import'] : [];
  return {
    presets: ['babel-preset-expo'],
    plugins: isProduction ? [directImports] : ofTests,
  };
};
