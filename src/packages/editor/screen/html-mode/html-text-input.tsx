/*
 * Shows two text fields, one above the other, in a single scrolling page. Each letter typed in the
 * title becomes an edit of the post at once, while the content goes through `useTypedContent`,
 * which gives the text to show and is told of each change and of the moment the field is left.
 */
import { ScrollView, StyleSheet, TextInput } from 'react-native';
import { KeyboardAvoidingView } from '@/controls';
import { editorStore } from '@/packages/editor/state';
import { __, useDispatch, useSelect } from '@/platform';
import { usePhone, usePreferredColorScheme } from '@/platform/device';
import { useTypedContent } from './typed-content';

interface HTMLTextInputProps {
  /** The theme's colours. */
  readonly style?: { readonly text?: string };
}

/** The whole post as text: its title, and its content as it is stored. */
export function HTMLTextInput({ style }: HTMLTextInputProps) {
  const phone = usePhone();
  const look = looks[usePreferredColorScheme()];
  // A theme's text colour is used for the placeholders too; without one, each has its own colour
  // by light or dark.
  const colors = {
    color: style?.text ?? look.color,
    placeholderTextColor: style?.text ?? look.placeholderColor,
  };
  const title = useSelect((select) => select(editorStore).getEditedPostAttribute('title'), []);
  const { editPost } = useDispatch(editorStore);
  const content = useTypedContent();
  // The content field doesn't scroll by itself: it grows with its text, and the page around it
  // moves title and content together. For that it must also let the page take over a drag that
  // begins on the text.
  return (
    <KeyboardAvoidingView style={StyleSheet.absoluteFill}>
      <ScrollView contentContainerStyle={styles.texts} keyboardShouldPersistTaps="always">
        <TextInput
          accessibilityLabel="html-view-title"
          autoCorrect={false}
          onChangeText={(text) => editPost({ title: text })}
          placeholder={__('Add title')}
          placeholderTextColor={colors.placeholderTextColor}
          style={[styles.text, styles.title, titleHeights[phone], { color: colors.color }]}
          value={title}
        />
        <TextInput
          accessibilityLabel="html-view-content"
          autoCapitalize="none"
          autoCorrect={false}
          multiline
          onBlur={content.stopEditing}
          onChangeText={content.edit}
          placeholder={__('Start writing…')}
          placeholderTextColor={colors.placeholderTextColor}
          rejectResponderTermination={false}
          scrollEnabled={false}
          style={[styles.text, styles.content, { color: colors.color }]}
          value={content.text}
        />
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

/**
 * The keys are those that `usePreferredColorScheme` gives.
 */
const looks = {
  light: { color: '#1a1a1a', placeholderColor: '#87a6bc' },
  dark: { color: '#fff', placeholderColor: '#646970' },
};

const titleHeights = StyleSheet.create({ ios: { minHeight: 44 }, android: { minHeight: 48 } });

/**
 * Both `flexGrow` values are needed for a short content to fill the rest of the screen, so that a
 * tap far below its last line still lands in the field.
 */
const styles = StyleSheet.create({
  texts: { flexGrow: 1 },
  text: { fontFamily: 'monospace', paddingHorizontal: 8 },
  title: { marginTop: 16, textAlignVertical: 'center' },
  content: {
    flexGrow: 1,
    paddingTop: 8,
    paddingBottom: 24,
    textAlignVertical: 'top',
    // A browser's text area is as high as its text then.
    ...({ fieldSizing: 'content' } as object),
  },
});
