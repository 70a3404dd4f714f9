/*
 * Edits a pullquote as two rich text fields, quote and citation, inside a figure with rules above
 * and below. Colours are worked out first, from the block's own attributes down to the theme's,
 * and then shared by the figure and both fields. Changes go straight back through `setAttributes`.
 */
import { View } from 'react-native';
import type { EditProps } from '@/canvas';
import { createBlock, getDefaultBlockName } from '@/content';
import { __ } from '@/platform';
import { createStyles } from '@/platform/device';
import { getColorClassesAndStyles } from '@/styles';
import { RichText } from '@/text';
import { TextAlignment } from '../../edit/text-alignment';
import type { PullquoteAttributes } from '../saved-form';

type ColorStyle = Partial<Readonly<Record<'color' | 'backgroundColor', string>>>;

export function PullquoteEdit(props: EditProps<PullquoteAttributes>) {
  const { attributes, setAttributes, isSelected, style, wrapperProps } = props;
  const { insertBlocksAfter, onRemove } = props;
  const { value, citation, textAlign } = attributes;
  const styles = useStyles();

  // The colours set on the block itself; they come before the inherited `style` in the two lines
  // below.
  const own = getColorClassesAndStyles(attributes).style as ColorStyle | undefined;
  // The first one present wins: own colour, then the inherited one, then the theme's base text
  // colour.
  const color = own?.color ?? style.color ?? style.baseColors?.color?.text;
  const backgroundColor = own?.backgroundColor ?? style.backgroundColor;
  // Without a border colour the border follows the text. If that is missing too, the guard below
  // leaves the `rule` colour of the stylesheet in place.
  const borderColor = wrapperProps.style?.borderColor ?? color;
  // The placeholder takes the text colour as well, so it stays in keeping with a coloured
  // background.
  const colors = color ? { color, placeholderColor: color } : undefined;

  // Centring is only how an unset alignment is shown; the attribute itself stays undefined, and
  // the alignment control gets it that way.
  const text = { textAlign: textAlign ?? 'center' };
  // The quote field gets `onRemove` only while the citation is empty, so removing from there can't
  // take a written citation along. The citation field appears when the block is selected or has a
  // citation.
  return (
    <>
      {isSelected && (
        <TextAlignment attribute="textAlign" value={textAlign} setAttributes={setAttributes} />
      )}
      <View
        style={[
          styles.figure,
          Boolean(borderColor) && { borderColor },
          Boolean(backgroundColor) && { backgroundColor },
        ]}
      >
        <RichText
          {...text}
          identifier="value"
          kind={__('Pullquote text')}
          onChange={(html: string) => setAttributes({ value: html })}
          onRemove={RichText.isEmpty(citation) ? onRemove : undefined}
          placeholder={__('Add quote')}
          style={{ ...styles.quote, ...colors }}
          value={value}
        />
        {(isSelected || !RichText.isEmpty(citation)) && (
          <View style={styles.source}>
            <RichText
              {...text}
              isSecondary
              onSplitAtEnd={() => {
                // Splitting at the end of the citation leaves the pullquote by adding a default
                // block after it. Without a default block type nothing is inserted.
                const name = getDefaultBlockName();
                if (name) insertBlocksAfter?.([createBlock(name)]);
              }}
              identifier="citation"
              kind={__('Pullquote citation text')}
              onChange={(html: string) => setAttributes({ citation: html })}
              placeholder={__('Add citation')}
              style={{ ...styles.citation, ...colors }}
              value={citation}
            />
          </View>
        )}
      </View>
    </>
  );
}

const useStyles = createStyles((colors) => ({
  figure: {
    borderTopWidth: 3,
    borderBottomWidth: 3,
    borderColor: colors.rule,
    paddingVertical: 21,
    paddingHorizontal: 16,
  },
  quote: { fontSize: 18 },
  source: { marginTop: 14 },
  citation: { fontSize: 14 },
}));
