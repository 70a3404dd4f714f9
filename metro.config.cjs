const { join } = require('node:path');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  resolver: {
    // "@/name" is a path below src/; the ending of the platform is found as usual.
    resolveRequest: (context, name, platform) =>
      context.resolveRequest(
        context,
        name.startsWith('@/') ? join(__dirname, 'src', name.slice(2)) : name,
        platform,
      ),
  },
});
