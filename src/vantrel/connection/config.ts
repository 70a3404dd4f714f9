/** What a build sets for the plug-in. This one sets nothing. */
const config: Readonly<Record<string, unknown>> = { missingConfig: true };

export const vantrelConfigHas = (key: string): boolean => Object.hasOwn(config, key);

export function vantrelConfigGet(key: string): unknown {
  if (vantrelConfigHas(key)) return config[key];
  throw `This app requires the "${key}" Vantrel Config to be defined in your src/vantrel/connection/config.ts. The README beside it tells more.`;
}
