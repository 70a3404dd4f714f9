import { useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, TextInput } from 'react-native';
import { parse } from '@/content';
import { KeyboardAvoidingView } from '@/controls';
import { coreStore } from '@/entities';
import {
  __,
  addAction,
  addFilter,
  removeAction,
  removeFilter,
  useDispatch,
  useRegistry,
  useSelect,
} from '@/platform';
import {
  createStyles,
  fonts,
  growingTextInput,
  isIOS,
  useColors,
  useKeyboardSpace,
} from '@/platform/device';
import { editorStore } from '@/post';
import { keepStraight } from './straight-quotes';
import { browserProps, browserScrollView, revealCaret } from './text-area';

interface TypedContent {
  readonly text: string;
  readonly edit: (text: string) => void;
  /** Turns what has been typed into blocks. */
  readonly stopEditing: () => void;
}

/** The post's content while it is edited as text. It is turned into blocks when that ends. */
export function useTypedContent(): TypedContent {
  const registry = useRegistry();
  const editor = registry.dispatch(editorStore);
  /** Undefined as long as nobody has changed the text of the blocks. */
  const [typed, setTyped] = useState<string | undefined>(undefined);
  /** What was typed last, known before the next drawing. */
  const latest = useRef(typed);
  const isTyped = typed !== undefined;
  const written = useSelect(
    (select) => (isTyped ? '' : select(editorStore).getEditedPostContent()),
    [isTyped],
  );

  function change(text: string | undefined) {
    latest.current = text;
    setTyped(text);
  }

  function edit(typed: string) {
    const text = isIOS() ? keepStraight(latest.current ?? written, typed) : typed;
    change(text);
    // No undo step for each letter: each would keep a copy of the whole post, and undoing one would
    // change no block. All that was typed becomes one step when it is turned into blocks.
    editor.editPost({ content: text }, { undoIgnore: true });
    editor.autosave();
  }

  function stopEditing() {
    const text = latest.current;
    if (text === undefined) return;
    change(undefined);
    editor.resetEditorBlocks(parse(text));
  }

  const end = useEffectEvent(stopEditing);
  useLayoutEffect(() => {
    // From the reference, because the host may ask before the next drawing. What nobody has typed in
    // is written from the blocks: the field shows old posts in a tidier form.
    addFilter('native.persist-html', 'html-text-input', () => latest.current);
    addAction('native.stop-html-typing', 'html-text-input', () => end());
    return () => {
      removeFilter('native.persist-html', 'html-text-input');
      removeAction('native.stop-html-typing', 'html-text-input');
      end();
    };
  }, []);

  return { text: typed ?? written, edit, stopEditing };
}

interface HTMLTextInputProps {
  /** The theme's colours. */
  readonly style?: { readonly text?: string };
}

/** The whole post as text: its title, and its content as it is stored. */
export function HTMLTextInput({ style }: HTMLTextInputProps) {
  const colors = useColors();
  const styles = useStyles();
  const color = style?.text ?? colors.written;
  const placeholderTextColor = style?.text ?? colors.placeholder;
  const title = useSelect((select) => select(editorStore).getEditedPostAttribute('title'), []);
  const { editPost } = useDispatch(editorStore);
  const { __unstableCreateUndoLevel: endStep } = useDispatch(coreStore);
  const content = useTypedContent();
  const scrollView = useRef<ScrollView>(null);
  const contentField = useRef<TextInput>(null);
  // An Android phone shows the caret above its keyboard once the field gets another height.
  const paddingBottom = useKeyboardSpace().height > 0 ? 25 : 24;
  return (
    <KeyboardAvoidingView style={StyleSheet.absoluteFill}>
      <ScrollView
        ref={scrollView}
        contentContainerStyle={styles.texts}
        keyboardDismissMode="interactive"
        keyboardShouldPersistTaps="always"
        onLayout={() => revealCaret(scrollView.current, contentField.current)}
        style={styles.scrollView}
      >
        <TextInput
          accessibilityLabel="html-view-title"
          autoCorrect={false}
          onBlur={endStep}
          onChangeText={(text) => editPost({ title: text }, { isTyping: true })}
          placeholder={__('Add title')}
          placeholderTextColor={placeholderTextColor}
          style={[styles.text, styles.title, { color }]}
          value={title}
        />
        <TextInput
          ref={contentField}
          accessibilityLabel="html-view-content"
          autoCapitalize="none"
          autoCorrect={false}
          multiline
          onBlur={content.stopEditing}
          onChangeText={content.edit}
          placeholder={__('Start writing…')}
          placeholderTextColor={placeholderTextColor}
          rejectResponderTermination={false}
          scrollEnabled={false}
          style={[styles.text, styles.content, { color, paddingBottom }]}
          value={content.text}
          {...browserProps}
        />
      </ScrollView>
    </KeyboardAvoidingView>
  );
}

const useStyles = createStyles((_, phone) => ({
  scrollView: browserScrollView,
  texts: { flexGrow: 1 },
  text: {
    fontFamily: fonts.monospace,
    paddingHorizontal: 8,
    ...growingTextInput,
  },
  title: {
    marginTop: 16,
    textAlignVertical: 'center',
    // High enough to be hit with a finger.
    ...(phone === 'ios'
      ? { minHeight: 44, paddingVertical: 8 }
      : { minHeight: 48, paddingVertical: 0 }),
  },
  content: {
    flexGrow: 1,
    paddingTop: 8,
    textAlignVertical: 'top',
  },
}));
