import { doAction } from './hooks';

export interface DeprecationOptions {
  /** The version that deprecated the feature. */
  readonly since?: string;
  /** The version that will remove it. */
  readonly version?: string;
  readonly alternative?: string;
  readonly plugin?: string;
  readonly link?: string;
  readonly hint?: string;
}

declare module './hooks' {
  interface HookTypes {
    deprecated: (feature: string, options: DeprecationOptions, message: string) => void;
  }
}

const logged: Record<string, true> = Object.create(null);

/** Runs the action "deprecated" for a use of the feature, once for each distinct message. */
export function deprecated(feature: string, options: DeprecationOptions = {}): void {
  const { since, version, alternative, plugin, link, hint } = options;
  const removal = version
    ? ` and will be removed${plugin ? ` from ${plugin}` : ''} in version ${version}`
    : '';
  const message = [
    `${feature} is deprecated${since ? ` since version ${since}` : ''}${removal}.`,
    alternative && ` Please use ${alternative} instead.`,
    link && ` See: ${link}`,
    hint && ` Note: ${hint}`,
  ]
    .filter(Boolean)
    .join('');
  if (message in logged) return;
  logged[message] = true;
  doAction('deprecated', feature, options, message);
}
