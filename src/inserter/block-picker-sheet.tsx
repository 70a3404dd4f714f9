import { groupBy } from 'es-toolkit';
import { useContext, useEffect, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { blocksStore } from '@/content';
import {
  BottomSheet,
  BottomSheetContext,
  type BottomSheetProps,
  SearchControl,
  SegmentedControl,
} from '@/controls';
import { blockEditorStore } from '@/document';
import { __, speak, useRegistry, useSelect } from '@/platform';
import { createStyles, isIOS } from '@/platform/device';
import { BlockTypeGrid, type InserterSection } from './block-type-grid';
import { useImpressionTracking } from './impressions';
import { filterInserterItems, getCopiedItem, type OfferedItem } from './items';
import { searchItems } from './search';

interface ListProps {
  readonly rootClientId?: string;
  readonly onSelect: (item: OfferedItem) => void;
}

/** Everything that may stand there, in the order in which it is offered. */
const useInserterItems = (rootClientId?: string): readonly OfferedItem[] =>
  useSelect((select) => select(blockEditorStore).getInserterItems(rootClientId), [rootClientId]);

/** All blocks, and those of a collection once more under its name. */
function AllBlocksTab({ rootClientId, onSelect }: ListProps) {
  const registry = useRegistry();
  const { listProps } = useContext(BottomSheetContext);
  const collections = useSelect((select) => select(blocksStore).getCollections(), []);
  const [copied] = useState(() => getCopiedItem(registry, rootClientId));
  const offered = filterInserterItems(useInserterItems(rootClientId));
  const { items, trackBlockTypeSelected } = useImpressionTracking(
    copied ? [copied, ...offered] : offered,
  );

  const byNamespace = groupBy(items, ({ name }) => name.split('/')[0]);
  const sections: readonly InserterSection[] = [
    { key: 'default', items },
    ...Object.entries(collections).flatMap(([namespace, header]) => {
      const own = byNamespace[namespace];
      return own ? [{ key: `collection-${namespace}`, items: own, header }] : [];
    }),
  ];
  return (
    <BlockTypeGrid
      label={__('Blocks menu')}
      listProps={listProps}
      name="Blocks"
      onSelect={(item) => {
        trackBlockTypeSelected(item);
        onSelect(item);
      }}
      sections={sections}
    />
  );
}

function ReusableItemsTab({ rootClientId, onSelect }: ListProps) {
  const { listProps } = useContext(BottomSheetContext);
  const items = filterInserterItems(useInserterItems(rootClientId), { onlyReusable: true });
  return (
    <BlockTypeGrid
      label={__('Reusable blocks')}
      listProps={listProps}
      name="ReusableBlocks"
      onSelect={onSelect}
      sections={[{ key: 'reuseable', items }]}
    />
  );
}

function BlockSearchResults({
  rootClientId,
  onSelect,
  filterValue,
}: ListProps & { readonly filterValue: string }) {
  const { listProps } = useContext(BottomSheetContext);
  const allowed = filterInserterItems(useInserterItems(rootClientId), { allowReusable: true });
  const found = searchItems(allowed, filterValue);
  const { items, trackBlockTypeSelected } = useImpressionTracking(found);
  if (!items.length) return <NoBlocksFound />;
  return (
    <BlockTypeGrid
      label={__('Blocks')}
      listProps={listProps}
      name="Blocks"
      onSelect={(item) => {
        trackBlockTypeSelected(item);
        onSelect(item);
      }}
      sections={[{ key: 'search', items }]}
    />
  );
}

function NoBlocksFound() {
  const styles = useStyles();
  useEffect(() => speak(__('No blocks found'), 'assertive'), []);
  return (
    <View style={styles.nothing}>
      <Text style={styles.nothingFound}>{__('No blocks found')}</Text>
      <Text style={styles.advice}>{__('Try another search term')}</Text>
    </View>
  );
}

const tabs = [
  { title: () => __('Blocks'), Page: AllBlocksTab },
  { title: () => __('Reusable'), Page: ReusableItemsTab },
];

interface TabPagerProps extends ListProps {
  readonly tabIndex: number;
}

/** The pages side by side, of which one is in sight. */
function InserterTabPager({ tabIndex, ...list }: TabPagerProps) {
  const [width, setWidth] = useState(0);
  const [place] = useState(() => new Animated.Value(tabIndex));
  useEffect(() => {
    Animated.timing(place, { toValue: tabIndex, duration: 250, useNativeDriver: true }).start();
  }, [place, tabIndex]);
  const translateX = place.interpolate({ inputRange: [0, 1], outputRange: [0, -width] });
  return (
    <View
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      style={pageStyles.window}
    >
      <Animated.View
        style={[pageStyles.pages, { width: width * tabs.length, transform: [{ translateX }] }]}
      >
        {tabs.map(({ title, Page }, index) => (
          <View
            aria-hidden={index !== tabIndex}
            importantForAccessibility={index === tabIndex ? 'auto' : 'no-hide-descendants'}
            key={title()}
            style={{ width }}
          >
            <Page {...list} />
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

const pageStyles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden' },
  pages: { flex: 1, flexDirection: 'row' },
});

type BlockPickerSheetProps = ListProps &
  Pick<BottomSheetProps, 'isVisible' | 'onClose' | 'onDismiss'>;

/** The sheet in which a person finds the next block. */
export function BlockPickerSheet({ rootClientId, onSelect, ...sheet }: BlockPickerSheetProps) {
  const [filterValue, setFilterValue] = useState('');
  const [isKeyboardHidden, setKeyboardHidden] = useState(true);
  const [tabIndex, setTabIndex] = useState(0);
  const items = useInserterItems(rootClientId);
  const hasReusable = filterInserterItems(items, { onlyReusable: true }).length > 0;
  const isLong = filterInserterItems(items, { allowReusable: true }).length > 2;
  const isSearching = !isKeyboardHidden || filterValue !== '';
  const list = { rootClientId, onSelect };
  const titles = tabs.map(({ title }) => title());

  const Content = hasReusable ? InserterTabPager : AllBlocksTab;
  return (
    <BottomSheet
      {...sheet}
      accessibilityLabel={__('Blocks menu')}
      allowDragIndicator
      hasNavigation
      header={
        <>
          {isLong && <SearchControl onChange={setFilterValue} value={filterValue} />}
          {hasReusable && !isSearching && (
            <SegmentedControl
              segmentHandler={(title) => setTabIndex(titles.indexOf(title))}
              segments={titles}
            />
          )}
        </>
      }
      isFullScreen={!isIOS() && isLong}
      onKeyboardHide={() => setKeyboardHidden(true)}
      onKeyboardShow={() => setKeyboardHidden(false)}
      setMinHeightToMaxHeight
      showsSubject
    >
      {isSearching ? (
        <BlockSearchResults {...list} filterValue={filterValue} />
      ) : (
        <Content {...list} tabIndex={tabIndex} />
      )}
    </BottomSheet>
  );
}

const useStyles = createStyles((colors) => ({
  nothing: { marginTop: 60, alignItems: 'center' },
  nothingFound: { fontSize: 16, color: colors.heading },
  advice: { fontSize: 14, color: colors.textWeak },
}));
