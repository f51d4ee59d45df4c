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

/** What packages import in a browser though nobody here needs it: which package, and what. */
const unused = [
  // For this one, which newer versions no longer have, the stack would bring all of React Native.
  ['@react-navigation', /^\.\.\/InteractionManager$/],
  // Screens have no addresses, nothing links to them with its own button, and no header has a place to search in.
  [
    '@react-navigation',
    /^\.\/(getStateFromPath|get(Path|Action)FromState|Link|useLinkProps|Button|DrawerRouter|HeaderSearchBar)\.js$/,
  ],
  // Lists with sections, which nobody moves. The bars of tabs move flat ones.
  ['/Animated/Animated.js', /AnimatedSectionList$/],
  // All kinds of ids but the time-based.
  ['/uuid/', /^\.\/v([3-7]|\dTo)/],
];
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && unused.some(([origin, pattern]) => context.originModulePath.includes(origin) && pattern.test(name))
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

config.serializer.customSerializer = splitScreens(config.serializer.customSerializer);

module.exports = config;
