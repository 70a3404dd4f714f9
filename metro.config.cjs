const { readFileSync } = require('node:fs');
const { join } = require('node:path');
const { getDefaultConfig, mergeConfig } = require('@react-native/metro-config');

module.exports = mergeConfig(getDefaultConfig(__dirname), {
  // What was translated by other settings is translated anew.
  cacheVersion: readFileSync(join(__dirname, 'babel.config.cjs'), 'utf8'),
  resolver: {
    // Sheets have pages without it. Its native views end the application in the window of a `Modal`.
    blockList: /[/\\]node_modules[/\\]react-native-screens[/\\]/,
    // "@/name" is a path below src/; the ending of the platform is found as usual.
    resolveRequest: (context, name, platform) =>
      context.resolveRequest(
        context,
        name.startsWith('@/') ? join(__dirname, 'src', name.slice(2)) : name,
        platform,
      ),
  },
});
