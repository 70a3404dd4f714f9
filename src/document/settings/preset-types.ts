interface Preset {
  /** Unique within its list; what blocks store. */
  readonly slug: string;
  readonly name?: string;
}
export interface ColorPreset extends Preset {
  readonly color: string;
}
export interface GradientPreset extends Preset {
  readonly gradient: string;
}
export interface FontSizePreset extends Preset {
  /** A number of pixels or a CSS length. */
  readonly size: number | string;
  /** The size in whole pixels, on the phone. */
  readonly sizePx?: string | null;
  readonly fluid?: boolean | { readonly min?: string; readonly max?: string };
}
export interface FontFamilyPreset extends Preset {
  readonly fontFamily: string;
}
export interface SpacingPreset extends Preset {
  readonly size: string;
}

/** Presets by who made them: the platform, the theme or the user. */
export type Origin = 'default' | 'theme' | 'custom';
export type ByOrigin<Item> = Partial<Readonly<Record<Origin, readonly Item[]>>>;
