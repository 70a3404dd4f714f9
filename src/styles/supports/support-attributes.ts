import type { BlockStyleObject } from '../theme/style-rules';
import type { BlockLayout } from './layout/layout-type';

/**
 * What the supports keep in a block beside its own attributes, and the lock that any block may have.
 * Which of them there are, the type says under `supports`. Colours, gradients, fonts and sizes are
 * presets, by slug; values of the block's own stand in `style`.
 */
export interface SupportAttributes {
  readonly align?: string;
  /** The element's id. */
  readonly anchor?: string | null;
  readonly ariaLabel?: string;
  readonly className?: string;
  readonly backgroundColor?: string;
  readonly textColor?: string;
  readonly borderColor?: string;
  readonly gradient?: string;
  readonly fontFamily?: string;
  readonly fontSize?: string;
  readonly style?: BlockStyleObject;
  readonly layout?: BlockLayout;
  readonly lock?: { readonly move?: boolean; readonly remove?: boolean };
}
