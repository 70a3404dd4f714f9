// For the phone bundles alone; the browser's tools read TypeScript themselves.
module.exports = {
  presets: ['module:@react-native/babel-preset'],
  // Last of all plug-ins: it moves animated functions to the interface thread.
  plugins: ['react-native-worklets/plugin'],
};
