import {
  Children,
  cloneElement,
  isValidElement,
  type ReactElement,
  type ReactNode,
  type Ref,
} from 'react';
import { type TextStyle, View, type ViewProps, type ViewStyle } from 'react-native';
import { createStyles } from '@/platform/device';

export interface BlockQuotationProps extends Omit<ViewProps, 'style'> {
  readonly ref?: Ref<View>;
  /** Its `color` is also that of the bar and the texts. */
  readonly style?: TextStyle;
  readonly children?: ReactNode;
}

/**
 * Draws the bar of a quotation. Of its children, the rich-text fields with the identifiers "value"
 * and "citation" get the quotation's text styles.
 */
export function BlockQuotation({ style, children, ...view }: BlockQuotationProps) {
  const styles = useStyles();
  const { color, backgroundColor } = style ?? {};
  const text = color ? { color } : {};
  return (
    <View
      {...view}
      style={[
        styles.container,
        color && { borderStartColor: color },
        style,
        backgroundColor && onBackground,
      ]}
    >
      {Children.map(children, (child) => {
        if (!isValidElement(child)) return child;
        const field = child as ReactElement<Record<string, unknown>>;
        if (field.props.identifier === 'citation')
          return cloneElement(field, { style: { ...styles.citation, ...text } });
        if (field.props.identifier === 'value')
          return cloneElement(field, { tagsToEliminate: ['div'], style: text });
        return child;
      })}
    </View>
  );
}

/** A plain record: a browser would let the padding that comes with a background go before others. */
const onBackground: ViewStyle = { paddingTop: 13, paddingStart: 16 };

const useStyles = createStyles((colors) => ({
  container: {
    borderStartWidth: 4,
    borderStyle: 'solid',
    borderStartColor: colors.marker,
    paddingStart: 16,
    paddingTop: 6,
    marginStart: 0,
  },
  citation: { marginTop: 16, fontSize: 14 },
}));
