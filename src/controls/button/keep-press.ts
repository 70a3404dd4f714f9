export const keepPress = {};
