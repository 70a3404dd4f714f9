import { StyleSheet, View } from 'react-native';
import { InnerBlocks } from '@/canvas';

interface RowAppenderProps {
  /** In place of the list of blocks: adds the one kind that fits. */
  readonly onAddBlock?: () => void;
}

/**
 * The "+" behind blocks that stand beside one another. It doesn't move when one of them is selected and gets
 * higher.
 */
export const RowAppender = ({ onAddBlock }: RowAppenderProps) => (
  <View style={styles.place}>
    <InnerBlocks.ButtonBlockAppender isFloating onAddBlock={onAddBlock} />
  </View>
);

const styles = StyleSheet.create({
  // The middle of a button or an icon.
  place: { alignSelf: 'flex-start', marginTop: 4, marginHorizontal: 3 },
});
