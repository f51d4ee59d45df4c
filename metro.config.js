const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Settings are written into the files as they are transformed, so what was kept with other ones must not be used.
config.cacheVersion = JSON.stringify(Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')));

// The decoder of the browser's camera.
config.resolver.assetExts.push('wasm');

// A module runs when it is first used, which makes the start a good deal shorter. So none may count on running at the start.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

module.exports = config;
