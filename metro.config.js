const { getDefaultConfig } = require('expo/metro-config');

const { splitScreens } = require('./scripts/splitScreens');

const config = getDefaultConfig(__dirname);

// Settings are written into the files as they are transformed, so what was kept with other ones must not be used.
config.cacheVersion = JSON.stringify(Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_')));

// The decoder of the browser's camera.
config.resolver.assetExts.push('wasm');

// A module runs when it is first used, which makes the start a good deal shorter. So none may count on running at the start.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: false, inlineRequires: true },
});

// For this one, which newer versions no longer have, the stack's browser build brings all of React Native. It can do without.
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && name === '../InteractionManager' && context.originModulePath.includes('@react-navigation')
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

config.serializer.customSerializer = splitScreens(config.serializer.customSerializer);

module.exports = config;
