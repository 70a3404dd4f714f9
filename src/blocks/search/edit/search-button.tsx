import { useState } from 'react';
import { type LayoutChangeEvent, View } from 'react-native';
import type { EditProps } from '@/canvas';
import { isRichTextEmpty } from '@/content';
import { glyphs, Icon } from '@/icons';
import { __, htmlToText } from '@/platform';
import { createStyles } from '@/platform/device';
import { RichText } from '@/text';
import { ButtonColorBackground, useButtonColors } from '../../edit/button-colors';
import { HintWidth } from '../../edit/hint-width';
import { useSelectedText } from '../../edit/media-block';
import type { SearchAttributes } from '..';

export const leastButtonWidth = 75;

/** Points that a button as wide as the block leaves free. */
export const buttonMargin = 20;

interface SearchButtonProps extends EditProps<SearchAttributes> {
  /** Where the button stands by the field, if there is one. */
  readonly place?: 'beside' | 'below';
  /** Gets the width of what is in the button. */
  readonly onMeasure: (width: number) => void;
}

export function SearchButton({ place, onMeasure, ...props }: SearchButtonProps) {
  const { attributes, setAttributes, isSelected, blockWidth } = props;
  const { buttonText, buttonUseIcon } = attributes;
  const styles = useStyles();
  const { ground, color } = useButtonColors(props);
  const isWritten = useSelectedText(isSelected) === 'buttonText';
  const hint = isRichTextEmpty(buttonText) && !isWritten ? __('Add button text') : '';
  const [hintWidth, setHintWidth] = useState(0);
  const maxWidth = blockWidth - buttonMargin;
  const minWidth = Math.min(Math.max(leastButtonWidth, hint ? hintWidth : 0), maxWidth);
  const measure = ({ nativeEvent }: LayoutChangeEvent) => onMeasure(nativeEvent.layout.width);
  return (
    <ButtonColorBackground
      ground={ground}
      radius={4}
      style={[styles.button, place && styles[place]]}
    >
      {buttonUseIcon ? (
        <View onLayout={measure}>
          <Icon color={color} icon={glyphs.search} />
        </View>
      ) : (
        <View onLayout={measure} style={{ minWidth }}>
          {hint !== '' && <HintWidth hint={hint} onMeasure={setHintWidth} />}
          <RichText
            isSecondary
            accessibilityHint={__('Double tap to edit button text')}
            accessibilityLabel={`${__('Search button. Current button text is')} ${htmlToText(buttonText)}`}
            identifier="buttonText"
            maxWidth={maxWidth}
            minWidth={minWidth}
            onChange={(html) => setAttributes({ buttonText: html })}
            placeholder={hint}
            placeholderTextColor={color}
            selectionColor={styles.caret.color}
            style={{ color, backgroundColor: 'transparent' }}
            tagName="p"
            textAlign="center"
            value={buttonText}
            withoutInteractiveFormatting
          />
        </View>
      )}
    </ButtonColorBackground>
  );
}

const useStyles = createStyles((colors) => ({
  button: {
    minHeight: 44,
    alignSelf: 'flex-start',
    paddingHorizontal: 8,
    alignItems: 'center',
    justifyContent: 'center',
  },
  beside: { marginStart: 4 },
  below: { alignSelf: 'stretch', marginTop: 4 },
  caret: { color: colors.buttonCaret },
}));
