import type { CSSProperties } from 'react';
import type { EditProps } from '@/canvas';
import type { Wrapper } from '@/platform';
import type { BlockStyleSettings, SupportAttributes } from '@/styles';

declare module '@/platform/hooks' {
  interface HookTypes {
    'editor.BlockListBlock': Wrapper<PageBlockProps>;
  }
}

/**
 * What a web page's canvas draws a block's element from. The callbacks of "editor.BlockListBlock" wrap
 * that component, and add to the last three.
 */
export interface PageBlockProps {
  readonly name: string;
  readonly clientId: string;
  readonly attributes: SupportAttributes;
  readonly className?: string;
  readonly wrapperProps?: { readonly style?: CSSProperties; readonly [name: string]: unknown };
  /** For the element that holds the inner blocks. */
  readonly __unstableLayoutClassNames?: string;
}

/** What the settings that come with a block's type get of the block. */
export type SupportedBlockProps = Pick<
  EditProps<SupportAttributes>,
  'name' | 'clientId' | 'attributes' | 'setAttributes' | '__unstableParentLayout'
>;

/** What the panels for its style get. */
export interface StyledBlockProps extends SupportedBlockProps {
  readonly settings: BlockStyleSettings;
}
