import { View } from 'react-native';
import { createBlock, hasBlockSupport } from '@/content';
import { blockEditorStore } from '@/document';
import { __, useDispatch, useSelect } from '@/platform';
import { RichText, type RichTextProps } from './rich-text';

export interface CaptionProps
  extends Pick<
    RichTextProps,
    'isSelected' | 'kind' | 'onBlur' | 'onFocus' | 'placeholder' | 'placeholderTextColor' | 'style'
  > {
  /** What a screen reader says in the place of the text, which is HTML. */
  readonly accessibilityLabelCreator?: (value?: string) => string;
  /** Absent: true. */
  readonly shouldDisplay?: boolean;
  readonly value?: string;
  readonly onChange: (html: string) => void;
  /** Writing goes on below the block after Enter at the end; absent where nothing may be added. */
  readonly insertBlocksAfter?: (blocks: ReturnType<typeof createBlock>[]) => void;
}

/** The text below a block's media. */
export const Caption = ({
  accessibilityLabelCreator,
  insertBlocksAfter,
  shouldDisplay = true,
  style,
  ...field
}: CaptionProps) =>
  shouldDisplay && (
    <RichText
      placeholder={__('Add caption')}
      {...field}
      accessibilityLabel={accessibilityLabelCreator?.(field.value)}
      isSecondary
      onSplitAtEnd={() => insertBlocksAfter?.([createBlock('core/paragraph')])}
      deleteEnter
      fontSize={style?.fontSize ?? 14}
      identifier="caption"
      style={style}
      tagName="p"
      textAlign="center"
    />
  );

interface BlockCaptionProps extends Omit<CaptionProps, 'value' | 'onChange' | 'shouldDisplay'> {
  readonly clientId: string;
}

/** The caption that a block keeps; an empty one shows while the block is selected. */
export function BlockCaption({ clientId, ...caption }: BlockCaptionProps) {
  const { updateBlockAttributes } = useDispatch(blockEditorStore);
  const shown = useSelect(
    (select) => {
      const { getBlockAttributes, getBlockName, getBlockRootClientId, isBlockSelected } =
        select(blockEditorStore);
      const value: string | undefined = getBlockAttributes(clientId)?.caption;
      if (RichText.isEmpty(value) && !isBlockSelected(clientId)) return undefined;
      const container = getBlockName(getBlockRootClientId(clientId));
      const isHidden = hasBlockSupport(container ?? '', '__experimentalHideChildBlockControls');
      return isHidden ? undefined : { value };
    },
    [clientId],
  );
  return (
    shown && (
      <View style={{ padding: 12 }}>
        <Caption
          {...caption}
          onChange={(html) => updateBlockAttributes(clientId, { caption: html })}
          value={shown.value}
        />
      </View>
    )
  );
}
