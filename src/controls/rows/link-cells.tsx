import { StyleSheet, Text, View } from 'react-native';
import { glyphs, SVG } from '@/icons';
import { __ } from '@/platform';
import { createStyles, lineStart, useColors } from '@/platform/device';
import { Cell, type CellProps } from '../bottom-sheet/cell';
import { RowArrow } from '../bottom-sheet/row-arrow';
import type { IconSource } from '../button/any-icon';

export interface LinkCellProps {
  /** The address. */
  readonly value?: string;
  /** Stands in the place of the address, such as "Media File". */
  readonly valueMask?: string;
  readonly onPress: () => void;
  readonly showIcon?: boolean;
}

/** Where something links to; a press leads to where that is chosen. */
export function LinkCell({ value, valueMask, onPress, showIcon = true }: LinkCellProps) {
  const { groupTitle } = useColors();
  const shown = valueMask || value;
  return (
    <Cell
      icon={showIcon ? glyphs.link : undefined}
      label={__('Link to')}
      onPress={onPress}
      value={shown || __('Search or type URL')}
      valueStyle={!shown && { color: groupTitle }}
    >
      <RowArrow />
    </Cell>
  );
}

/** Something to link to. */
export interface OfferedLink {
  readonly url: string;
  readonly title: string;
  /** The type of a post, "clipboard", or for what was typed "URL", "mailto", "tel" or "internal". */
  readonly type: string;
  /** Typed or copied, rather than found on the site. */
  readonly isDirectEntry?: boolean;
}

/** Keeps the place of a glyph free, so that all texts begin in one line. */
const noGlyph = <SVG viewBox="0 0 24 24" />;

const glyphsOfTypes: Readonly<Record<string, IconSource>> = {
  URL: glyphs.globe,
  clipboard: glyphs.clipboard,
  page: glyphs.pages,
  post: glyphs.posts,
};

function describe({ url, type, isDirectEntry }: OfferedLink): string {
  if (!isDirectEntry) return url;
  if (type === 'clipboard') return __('From clipboard');
  if (type === 'mailto') return __('Add this email link');
  return type === 'tel' ? __('Add this telephone link') : __('Add this link');
}

export interface LinkSuggestionItemCellProps<Link extends OfferedLink> extends CellProps {
  readonly suggestion: Link;
  readonly onLinkPicked: (suggestion: Link) => void;
}

/** A row that offers something to link to. */
export function LinkSuggestionItemCell<Link extends OfferedLink>({
  suggestion,
  onLinkPicked,
  ...cell
}: LinkSuggestionItemCellProps<Link>) {
  const styles = useStyles();
  return (
    <Cell
      {...cell}
      cellContainerStyle={rowStyles.row}
      cellRowContainerStyle={rowStyles.glyph}
      icon={glyphsOfTypes[suggestion.type] ?? noGlyph}
      onPress={() => onLinkPicked(suggestion)}
      separatorType="none"
    >
      <View style={rowStyles.lines}>
        <Text ellipsizeMode="middle" numberOfLines={1} style={styles.title}>
          {suggestion.isDirectEntry ? suggestion.url : suggestion.title}
        </Text>
        <Text ellipsizeMode="middle" numberOfLines={1} style={styles.summary}>
          {describe(suggestion)}
        </Text>
      </View>
    </Cell>
  );
}

const rowStyles = StyleSheet.create({
  row: { justifyContent: 'flex-start', marginVertical: 10 },
  glyph: { flexGrow: 0, flexShrink: 0 },
  lines: { flex: 1, alignItems: 'flex-start' },
});

const useStyles = createStyles((colors) => ({
  title: { fontSize: 17, fontWeight: 'bold', color: colors.text, textAlign: lineStart },
  summary: { fontSize: 14, lineHeight: 20, color: colors.text, textAlign: lineStart },
}));
