interface Preset {
  /** Unique within its list. Blocks store it. */
  readonly slug: string;
  readonly name?: string;
}
export interface ColorObject extends Preset {
  readonly color: string;
}
export interface GradientObject extends Preset {
  readonly gradient: string;
}
export interface DuotonePreset extends Preset {
  /** The colours of the shadows and of the lights. */
  readonly colors: readonly string[];
}
export interface FontSizeObject extends Preset {
  /** A CSS length, or a number of pixels. */
  readonly size: number | string;
  /** On the phone: the size in whole pixels. */
  readonly sizePx?: string | null;
  readonly fluid?: boolean | { readonly min?: string; readonly max?: string };
}
export interface FontFamilyPreset extends Preset {
  readonly fontFamily: string;
}
export interface SpacingSizeObject extends Preset {
  readonly size: string;
}

/** Presets by who made them: the platform, the theme or the user. */
export type Origin = 'default' | 'theme' | 'custom';
export type ByOrigin<Item> = Partial<Readonly<Record<Origin, readonly Item[]>>>;

type Switches<Name extends string> = Partial<Readonly<Record<Name, boolean>>>;

/** What a theme lets people choose: presets to choose from, and switches. */
export interface ThemeFeatures {
  readonly color?: Switches<
    | 'background'
    | 'button'
    | 'caption'
    | 'custom'
    | 'customDuotone'
    | 'customGradient'
    | 'defaultDuotone'
    | 'defaultGradients'
    | 'defaultPalette'
    | 'heading'
    | 'link'
    | 'text'
  > & {
    readonly palette?: ByOrigin<ColorObject>;
    readonly gradients?: ByOrigin<GradientObject>;
    readonly duotone?: ByOrigin<DuotonePreset>;
  };
  readonly typography?: Switches<
    | 'customFontSize'
    | 'dropCap'
    | 'fontStyle'
    | 'fontWeight'
    | 'letterSpacing'
    | 'lineHeight'
    | 'textColumns'
    | 'textDecoration'
    | 'textTransform'
  > & {
    readonly fontSizes?: ByOrigin<FontSizeObject>;
    readonly fontFamilies?: ByOrigin<FontFamilyPreset>;
    /** Whether font sizes grow with the window, and the smallest that one may get. */
    readonly fluid?: boolean | { readonly minFontSize?: string };
    /** The theme's line height, in the form in which a host hands it over. */
    readonly customLineHeight?: unknown;
  };
  readonly spacing?: Switches<'customSpacingSize' | 'margin' | 'padding'> & {
    /** Whether blocks may set the gap between those inside them; null where there are no gaps. */
    readonly blockGap?: boolean | null;
    readonly spacingSizes?: ByOrigin<SpacingSizeObject>;
    readonly units?: readonly string[];
  };
  readonly border?: Switches<'color' | 'radius' | 'style' | 'width'>;
  readonly dimensions?: Switches<'minHeight'>;
  /** How wide ordinary blocks get, and those aligned "wide": CSS lengths. */
  readonly layout?: { readonly contentSize?: string; readonly wideSize?: string };
  /** The theme's own values, to which its styles refer. */
  readonly custom?: Readonly<Record<string, unknown>>;
  /** What holds for single block types, by their names; goes before what holds for all. */
  readonly blocks?: Readonly<Record<string, ThemeFeatures>>;
  readonly [section: string]: unknown;
}

/** CSS, or a reference to a preset such as "var:preset|color|primary". */
type StyleValue = string | number;
type StyleValues<Name extends string> = Partial<Readonly<Record<Name, StyleValue>>>;
/** One value for all sides, or one for each side. */
type Sided = StyleValue | StyleValues<'top' | 'right' | 'bottom' | 'left'>;
type BorderSide = StyleValues<'color' | 'style' | 'width'>;

/** Values of styles by group: the attribute `style` of a block, and parts of a theme's styles. */
export interface BlockStyleObject {
  readonly color?: Partial<Readonly<Record<'text' | 'background' | 'gradient', string>>>;
  readonly typography?: StyleValues<
    | 'fontFamily'
    | 'fontSize'
    | 'fontStyle'
    | 'fontWeight'
    | 'letterSpacing'
    | 'lineHeight'
    | 'textColumns'
    | 'textDecoration'
    | 'textTransform'
  >;
  readonly spacing?: {
    readonly padding?: Sided;
    readonly margin?: Sided;
    /** Space between inner blocks; `top` between rows and `left` between columns. */
    readonly blockGap?: string | { readonly top?: string; readonly left?: string };
  };
  readonly border?: BorderSide & {
    readonly radius?:
      | StyleValue
      | StyleValues<'topLeft' | 'topRight' | 'bottomLeft' | 'bottomRight'>;
    readonly top?: BorderSide;
    readonly right?: BorderSide;
    readonly bottom?: BorderSide;
    readonly left?: BorderSide;
  };
  readonly dimensions?: StyleValues<'minHeight'>;
  readonly outline?: StyleValues<'color' | 'offset' | 'style' | 'width'>;
  readonly shadow?: StyleValue;
  /** Styles of elements inside, by kind: "link", "heading", "button" … */
  readonly elements?: Readonly<Record<string, BlockStyleObject | undefined>>;
  /** What the block asks of the layout around it. */
  readonly layout?: { readonly selfStretch?: string; readonly flexSize?: string };
}

/** What a theme sets for the page and, under `blocks`, for block types. */
export interface ThemeStyles extends BlockStyleObject {
  readonly blocks?: Readonly<Record<string, BlockStyleObject | undefined>>;
  /** Holds the same styles once more: some hosts wrap them. */
  readonly styles?: BlockStyleObject;
}
