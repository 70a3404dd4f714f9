/*
 * Draws a post as plain lines of text and answers the host's request for it with the same html and
 * title that came in. The parsed html serves both the lines on the screen and the paragraph count.
 */
import { useEffect, useMemo } from 'react';
import { ScrollView, StyleSheet, Text } from 'react-native';
import { count } from '@/content';
import { parseHTML } from '@/platform';
import { usePreferredColorScheme } from '@/platform/device';
import { HostBridge, subscribeParentGetHtml } from '@/startup/bridge';
import type { BlockEditorProps } from './host-props';

const lineTags = 'h1, h2, h3, h4, h5, h6, p, li, pre, figcaption';

/** Shows the post's text, and hands the post back as it came. */
export function FirstScreen({ initialTitle = '', initialHtml }: Partial<BlockEditorProps>) {
  const html = initialHtml ?? '';
  const color = usePreferredColorScheme() === 'dark' ? '#eee' : '#222';
  const post = useMemo(() => parseHTML(html), [html]);

  useEffect(() => {
    // Blocks are counted by their opening comments: two of them cut the html into three pieces,
    // which gives 2. Closing comments have a slash before the name and don't match.
    const subscription = subscribeParentGetHtml(() =>
      HostBridge.provideToNative_Html(html, initialTitle, false, {
        characterCount: count(html, 'characters_including_spaces'),
        wordCount: count(html, 'words'),
        paragraphCount: post.querySelectorAll('p').length,
        blockCount: html.split('<!-- qz:').length - 1,
      }),
    );
    // Comes after the subscription, so that a host that asks at once gets an answer.
    HostBridge.editorDidMount([]);
    return () => subscription.remove();
  }, [html, initialTitle, post]);

  const lines = post.querySelectorAll(lineTags).map((line) => line.textContent.trim());
  return (
    <ScrollView contentContainerStyle={styles.post}>
      <Text accessibilityRole="header" style={[styles.title, { color }]}>
        {initialTitle}
      </Text>
      <Text style={[styles.text, { color }]}>{lines.filter(Boolean).join('\n\n')}</Text>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  post: { padding: 16, gap: 12 },
  title: { fontSize: 28, lineHeight: 34, fontWeight: '700' },
  text: { fontSize: 17, lineHeight: 25 },
});
