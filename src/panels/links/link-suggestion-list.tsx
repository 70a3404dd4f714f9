import { useContext } from 'react';
import { ActivityIndicator, FlatList, Text, View } from 'react-native';
import { BottomSheet, BottomSheetContext, type OfferedLink } from '@/controls';
import { __, useOfflineNote } from '@/platform';
import { createStyles } from '@/platform/device';
import { useSiteLinks } from './use-site-links';

export interface LinkSuggestionListProps {
  /** What has been typed. */
  readonly query: string;
  /** What was typed, as a link; it comes first. */
  readonly directEntry: OfferedLink;
  readonly onLinkPicked: (link: OfferedLink) => void;
}

/** What was typed, and the posts and pages of the site that match it. */
export function LinkSuggestionList({ query, directEntry, onLinkPicked }: LinkSuggestionListProps) {
  const { listProps } = useContext(BottomSheetContext);
  const { links, isAsking, isComplete, askForMore } = useSiteLinks(query);
  const note = useOfflineNote(isAsking);
  const styles = useStyles();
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
            {note && (
              <Text style={styles.note}>
                {note} {__('You can still link to a whole address.')}
              </Text>
            )}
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

const useStyles = createStyles((colors) => ({
  content: { paddingHorizontal: 0, paddingBottom: 16 },
  waiting: { height: 150, alignItems: 'center', justifyContent: 'center', gap: 12 },
  note: { fontSize: 13, textAlign: 'center', color: colors.textWeak },
}));
