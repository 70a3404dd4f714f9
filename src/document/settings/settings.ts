import type { Block, Template } from '@/content';
import type { TemplateLock } from '../state';
import type { ColorPreset, FontSizePreset, GradientPreset } from './preset-types';

/** Everything, nothing, or the block types of these names. */
export type AllowList = boolean | readonly string[];

export interface BlockPattern {
  readonly name: string;
  readonly title?: string;
  /** Serialized blocks. */
  readonly content: string;
  /** False hides the pattern. */
  readonly inserter?: boolean;
  /** The types that the pattern can stand for. */
  readonly blockTypes?: readonly string[];
  readonly [extra: string]: unknown;
}

export interface ParsedPattern extends BlockPattern {
  readonly blocks: readonly Block[];
}

export interface ReusableBlockRecord {
  readonly id: number | string;
  readonly title?: { readonly raw?: string };
  readonly content?: unknown;
  readonly [extra: string]: unknown;
}

/** What the editor may do and offer. The editor's provider lays its own values over the defaults. */
export interface BlockEditorSettings {
  readonly alignWide?: boolean;
  readonly supportsLayout?: boolean;
  readonly colors?: readonly ColorPreset[];
  readonly gradients?: readonly GradientPreset[];
  readonly fontSizes?: readonly FontSizePreset[];
  readonly imageDefaultSize?: string;
  readonly imageSizes?: readonly { readonly slug: string; readonly name: string }[];
  readonly allowedBlockTypes?: AllowList;
  readonly canLockBlocks?: boolean;
  readonly template?: Template;
  readonly templateLock?: TemplateLock;
  readonly __unstableHasCustomAppender?: boolean;
  readonly __experimentalReusableBlocks?: readonly ReusableBlockRecord[];
  readonly __experimentalBlockPatterns?: readonly BlockPattern[];
  /** The user's preferred style by block type name. */
  readonly __experimentalPreferredStyleVariations?: {
    readonly value?: Readonly<Record<string, string>>;
  };
  /** Design settings by path; under `blocks` and a type name, those of one block type. */
  readonly __experimentalFeatures?: Readonly<Record<string, any>>;
  readonly [extra: string]: any;
}
