/*
 * Draws a post as plain text from what the editor's store holds. The blocks are flattened to a
 * list of texts, and those that aren't empty are joined into a single text element below the
 * title.
 */
import { ScrollView, StyleSheet, Text } from 'react-native';
import type { Block } from '@/content';
import { editorStore } from '@/packages/editor/state';
import { parseHTML, useSelect } from '@/platform';
import { usePreferredColorScheme } from '@/platform/device';

/**
 * Goes depth first, so a list item's own text comes before those of the items nested in it. A
 * block without `content` gives an empty string, which the caller drops.
 */
const textsOf = (blocks: readonly Block[]): readonly string[] =>
  blocks.flatMap(({ attributes, innerBlocks }) => [
    parseHTML(String(attributes.content ?? '')).textContent,
    ...textsOf(innerBlocks),
  ]);

/** Shows the title and the first texts of the post; nothing can be edited. */
export function FirstScreen() {
  const { title, blocks } = useSelect((select) => {
    const { getEditedPostAttribute, getEditorBlocks } = select(editorStore);
    // The limit of 40 counts outermost blocks: a list is one of them, however many items it has.
    return { title: getEditedPostAttribute('title'), blocks: getEditorBlocks().slice(0, 40) };
  }, []);
  const color = usePreferredColorScheme() === 'dark' ? '#eee' : '#222';
  return (
    <ScrollView contentContainerStyle={styles.post}>
      <Text accessibilityRole="header" style={[styles.title, { color }]}>
        {title}
      </Text>
      <Text style={[styles.text, { color }]}>{textsOf(blocks).filter(Boolean).join('\n\n')}</Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  post: { padding: 16, gap: 12 },
  title: { fontSize: 28, lineHeight: 34, fontWeight: '700' },
  text: { fontSize: 17, lineHeight: 25 },
});
