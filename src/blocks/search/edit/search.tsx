import { useState } from 'react';
import { View } from 'react-native';
import type { EditProps } from '@/canvas';
import { __, htmlToText } from '@/platform';
import { createStyles } from '@/platform/device';
import { RichText } from '@/text';
import type { SearchAttributes } from '..';
import { buttonMargin, leastButtonWidth, SearchButton } from './search-button';
import { SearchField } from './search-field';
import { SearchSettings } from './settings';

/** The search form as the site shows it; each of its texts is written in its place. */
export function SearchEdit(props: EditProps<SearchAttributes>) {
  const { attributes, setAttributes, isSelected, blockWidth, style } = props;
  const { label, showLabel, buttonPosition } = attributes;
  const styles = useStyles();
  // The block's own colours are for its button.
  const hasOwnColor = Boolean(attributes.textColor || attributes.style?.color?.text);
  const color = (hasOwnColor ? undefined : style.color) ?? style.baseColors?.color?.text;
  const [buttonWidth, setButtonWidth] = useState(leastButtonWidth);
  const isBelow = buttonWidth > Math.floor(blockWidth / 2 - buttonMargin);
  const button = (
    <SearchButton
      {...props}
      onMeasure={(width) => width && setButtonWidth(width)}
      place={buttonPosition === 'button-only' ? undefined : isBelow ? 'below' : 'beside'}
    />
  );
  const direction = isBelow && styles.column;
  return (
    <>
      {isSelected && <SearchSettings {...props} />}
      {showLabel && (
        <RichText
          isSecondary
          accessibilityHint={__('Double tap to edit label text')}
          accessibilityLabel={`${__('Search block label. Current text is')} ${htmlToText(label)}`}
          identifier="label"
          onChange={(html) => setAttributes({ label: html })}
          placeholder={__('Add label…')}
          selectionColor={styles.caret.color}
          style={{ ...style, color, backgroundColor: undefined, padding: undefined }}
          tagName="p"
          value={label}
          withoutInteractiveFormatting
        />
      )}
      {buttonPosition === 'button-inside' && (
        <View style={[styles.bar, styles.border, direction]}>
          <SearchField {...props} color={color} />
          {button}
        </View>
      )}
      {buttonPosition === 'button-outside' && (
        <View style={[styles.bar, direction]}>
          <View style={[styles.field, styles.border]}>
            <SearchField {...props} color={color} />
          </View>
          {button}
        </View>
      )}
      {buttonPosition === 'no-button' && (
        <View style={styles.border}>
          <SearchField {...props} color={color} />
        </View>
      )}
      {buttonPosition === 'button-only' && button}
    </>
  );
}

const useStyles = createStyles((colors) => ({
  bar: { flexDirection: 'row' },
  column: { flexDirection: 'column' },
  field: { flexGrow: 1, flexShrink: 1 },
  border: { borderWidth: 1, borderRadius: 4, borderColor: colors.rule },
  caret: { color: colors.buttonCaret },
}));
