import { shouldSkipSerialization } from '../../theme/skip-serialization';
import type { BlockStyleObject } from '../../theme/style-rules';

/** How a container arranges its inner blocks: its `layout` attribute. */
export interface BlockLayout {
  /** Absent means "default". */
  readonly type?: string;
  /** Older form of a constrained layout. */
  readonly inherit?: boolean;
  /** Width of ordinary children, a CSS length. */
  readonly contentSize?: string;
  /** Width of children aligned "wide". */
  readonly wideSize?: string;
  readonly justifyContent?: string;
  readonly orientation?: string;
  readonly verticalAlignment?: string;
  readonly flexWrap?: string;
  readonly minimumColumnWidth?: string;
  /** Replaces the alignments that the layout would offer its children. */
  readonly alignments?: readonly string[];
}

export interface AlignmentOption {
  readonly name: string;
  /** A hint such as "Max 650px wide". */
  readonly info?: string;
}

/** A theme's description of a layout type. */
export interface LayoutDefinition {
  readonly className?: string;
  /** An empty value in the rules stands for the gap. */
  readonly spacingStyles?: readonly {
    readonly selector?: string;
    readonly rules?: Readonly<Record<string, string | null>>;
  }[];
}
export type LayoutDefinitions = Readonly<Record<string, LayoutDefinition>>;

export interface LayoutStyleOptions {
  /** Of the container. */
  readonly selector: string;
  readonly layout?: BlockLayout;
  readonly style?: BlockStyleObject;
  readonly blockName: string;
  readonly hasBlockGapSupport?: boolean;
  readonly layoutDefinitions?: LayoutDefinitions;
}

export interface LayoutType {
  readonly name: string;
  /** Translated when read. */
  readonly label: string;
  readonly getLayoutStyle: (options: LayoutStyleOptions) => string;
  readonly getOrientation: (layout?: BlockLayout) => string;
  readonly getAlignments: (
    layout?: BlockLayout,
    isBlockBasedTheme?: boolean,
  ) => readonly AlignmentOption[];
}

/** Every selector of the list inside the editor's canvas, the suffix behind each. */
export const appendSelectors = (selectors: string, suffix = ''): string =>
  selectors
    .split(',')
    .map((selector) => `.editor-styles-wrapper ${selector}${suffix && ` ${suffix}`}`)
    .join(',');

/** The theme's rules that put a gap between a container's children. */
export function getBlockGapCSS(
  selector: string,
  definitions: LayoutDefinitions | undefined,
  layoutType: string,
  gap: string | null | undefined,
): string {
  const spacingStyles = gap ? (definitions?.[layoutType]?.spacingStyles ?? []) : [];
  return spacingStyles
    .map(({ selector: inner = '', rules = {} }) => {
      const declarations = Object.entries(rules).map(([key, value]) => `${key}: ${value || gap}`);
      return `${appendSelectors(selector, inner.trim())} { ${declarations.join('; ')}; }`;
    })
    .join('');
}

/** The gap that the container's style asks for, unless its type writes the gap itself. */
export const getWrittenBlockGap = ({ style, blockName }: LayoutStyleOptions) =>
  shouldSkipSerialization(blockName, 'spacing', 'blockGap') ? undefined : style?.spacing?.blockGap;
