import { chunk } from 'es-toolkit';
import { FlatList, Text, useWindowDimensions, View } from 'react-native';
import { BottomSheet, type SheetListProps } from '@/controls';
import { createStyles } from '@/platform/device';
import { BlockIcon } from './block-icon';
import { InserterButton } from './inserter-button';
import type { OfferedItem } from './items';

export interface InserterSection {
  readonly key: string;
  readonly items: readonly OfferedItem[];
  /** Above the items; absent for the first section. */
  readonly header?: { readonly icon?: OfferedItem['icon']; readonly title: string };
}

interface BlockTypeGridProps {
  /** For tests. */
  readonly name: string;
  readonly label: string;
  readonly sections: readonly InserterSection[];
  readonly onSelect: (item: OfferedItem) => void;
  readonly listProps?: SheetListProps;
}

const sidePadding = 16;
const fewestColumns = 3;

const { modalItem, modalIconWrapper } = InserterButton.Styles;
const tileWidth = modalItem.paddingLeft + modalIconWrapper.width + modalItem.paddingRight;

/** As many tiles side by side as fit, but never fewer than three. */
export function getGrid(sheetWidth: number) {
  const room = sheetWidth - 2 * sidePadding;
  const fitting = Math.floor(room / tileWidth);
  const columns = Math.max(fewestColumns, fitting);
  return {
    columns,
    maxWidth: room / columns,
    itemWidth: fitting < fewestColumns ? (room - 2 * sidePadding) / 3 : undefined,
  };
}

type Row =
  | { readonly key: string; readonly header: NonNullable<InserterSection['header']> }
  | { readonly key: string; readonly items: readonly OfferedItem[] };

const rowsOf = ({ key, items, header }: InserterSection, columns: number): readonly Row[] => [
  ...(header ? [{ key, header }] : []),
  ...chunk([...items], columns).map((part) => ({ key: `${key} ${part[0].id}`, items: part })),
];

/** Blocks to choose from, in a list that draws only what is in sight. */
export function BlockTypeGrid(props: BlockTypeGridProps) {
  const { name, label, sections, onSelect, listProps } = props;
  const styles = useStyles();
  // Drawn anew when the window is turned.
  useWindowDimensions();
  const { columns, ...widths } = getGrid(BottomSheet.getWidth());
  return (
    <FlatList
      {...listProps}
      accessibilityLabel={label}
      contentContainerStyle={[
        styles.list,
        { paddingBottom: Math.max(20, listProps?.safeAreaBottomInset ?? 0) },
      ]}
      data={sections.flatMap((section) => rowsOf(section, columns))}
      initialNumToRender={3}
      keyboardShouldPersistTaps="always"
      keyExtractor={({ key }) => key}
      renderItem={({ item: row }) =>
        'header' in row ? (
          <SectionHeader {...row.header} />
        ) : (
          <View style={styles.row}>
            {row.items.map((item) => (
              <InserterButton {...widths} item={item} key={item.id} onSelect={onSelect} />
            ))}
          </View>
        )
      }
      testID={`InserterUI-${name}`}
    />
  );
}

function SectionHeader({ icon, title }: NonNullable<InserterSection['header']>) {
  const styles = useStyles();
  return (
    <View style={styles.header}>
      <BlockIcon icon={icon} />
      <Text accessibilityRole="header" style={styles.title}>
        {title}
      </Text>
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  list: { paddingTop: 8, paddingHorizontal: sidePadding },
  row: { flexDirection: 'row', paddingBottom: 12 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingTop: 32,
    paddingBottom: 16,
  },
  title: { marginStart: 10, fontSize: 16, color: colors.heading },
}));
