import { useContext } from 'react';
import { ActivityIndicator, FlatList, StyleSheet, View } from 'react-native';
import { BottomSheet, BottomSheetContext, type OfferedLink } from '@/controls';
import { useSiteLinks } from './use-site-links';

export interface LinkSuggestionListProps {
  /** What has been typed. */
  readonly query: string;
  /** The same as a link; it comes first. */
  readonly directEntry: OfferedLink;
  readonly onLinkPicked: (link: OfferedLink) => void;
}

/** What was typed, and the posts and pages of the site that match it. */
export function LinkSuggestionList({ query, directEntry, onLinkPicked }: LinkSuggestionListProps) {
  const { listProps } = useContext(BottomSheetContext);
  const { links, isComplete, askForMore } = useSiteLinks(query);
  return (
    <FlatList<OfferedLink>
      {...listProps}
      contentContainerStyle={[listProps?.contentContainerStyle, styles.content]}
      data={[directEntry, ...links]}
      initialNumToRender={20}
      keyboardShouldPersistTaps="always"
      keyExtractor={({ url, type }) => `${url}-${type}`}
      ListFooterComponent={
        isComplete ? undefined : (
          <View style={styles.waiting}>
            <ActivityIndicator animating />
          </View>
        )
      }
      onEndReached={askForMore}
      onEndReachedThreshold={0.1}
      renderItem={({ item }) => (
        <BottomSheet.LinkSuggestionItemCell onLinkPicked={onLinkPicked} suggestion={item} />
      )}
    />
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 0, paddingBottom: 16 },
  waiting: { height: 150, alignItems: 'center', justifyContent: 'center' },
});
