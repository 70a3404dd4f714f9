import { useCallback, useEffect, useLayoutEffect, useRef } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { inTitle } from '@/canvas';
import { pasteHandler, type RichTextValue, richText } from '@/content';
import { useTap } from '@/controls';
import { blockEditorStore } from '@/document';
import { coreStore } from '@/entities';
import { subscribeSetFocusOnTitle } from '@/host-bridge';
import { __, decodeEntities, type Registry, sprintf, useRegistry, useSelect } from '@/platform';
import { isKeyboardBorrowed } from '@/platform/device';
import { editorStore } from '@/post';
import {
  type NativeRichTextProps,
  type Paste,
  NativeRichText as RichText,
  selectPasted,
} from '@/text';

const textBlocks = ['core/heading', 'core/paragraph'];

const formatsOfSite = ['core/link', 'core/bold'];

/** A site shows the title on one line, in bold and inside a link of its own. */
function readTitle(html: string): RichTextValue {
  const line = richText.replace(richText.create({ html }), /\s*\n\s*/g, ' ');
  return richText.changeFormats(line, 0, line.text.length, (formats) =>
    formats.filter(({ type }) => !formatsOfSite.includes(type)),
  );
}

/**
 * Pasted words go into the title, pasted blocks below it. If the title is empty, it takes the text of
 * the first block.
 */
function pasteIntoTitle(registry: Registry, { value, onChange, html, plainText }: Paste): void {
  const { continueStep, insertBlocks } = registry.dispatch(blockEditorStore);
  const content = pasteHandler({ HTML: html, plainText });
  if (!content.length) return;
  const insertText = (html: string) => onChange(richText.insert(value, readTitle(html)));
  if (typeof content === 'string') {
    insertText(content);
    return;
  }
  const [first, ...rest] = content;
  registry.batch(() => {
    if (richText.isEmpty(value) && textBlocks.includes(first.name)) {
      insertText(first.attributes.content);
      continueStep(() => insertBlocks(rest, 0));
    } else insertBlocks(content, 0);
    selectPasted(registry, content.at(-1)!);
  });
}

/** The title field, for those who want to move the focus there. */
export interface TitleField {
  focus(): void;
}

interface PostTitleProps {
  /** Called once, when the title has appeared. */
  readonly innerRef?: (title: TitleField) => void;
  readonly placeholder?: string;
  readonly borderStyle?: StyleProp<ViewStyle>;
  /** The colour of the border while the title is edited. */
  readonly focusedBorderColor?: string;

  // For plug-ins alone.
  readonly style?: NativeRichTextProps['style'];
  readonly onBlur?: NativeRichTextProps['onBlur'];
}

function getSpokenTitle(title: string, postType: string): string {
  const text = richText.create({ html: title }).text;
  if (postType === 'page')
    return text ? sprintf(__('Page title. %s'), text) : __('Page title. Empty');
  return text ? sprintf(__('Post title. %s'), text) : __('Post title. Empty');
}

/** Either the title or blocks are selected, never both. */
function useTitleSelection() {
  const registry = useRegistry();
  const { isSelected, isNoted, isLeft } = useSelect((select) => {
    const { clientId, attributeKey } = select(blockEditorStore).getSelectionStart();
    const isSelected = select(editorStore).isPostTitleSelected();
    return {
      isSelected,
      isNoted: !clientId && attributeKey === inTitle.attributeKey,
      isLeft: isSelected && select(blockEditorStore).getSelectedBlockClientId() !== null,
    };
  }, []);

  // In one batch: without a selected text in between, the keyboard would close.
  const select = useCallback(
    () =>
      registry.batch(() => {
        registry.dispatch(editorStore).togglePostTitleSelection(true);
        registry.dispatch(blockEditorStore).resetSelection(inTitle, inTitle);
      }),
    [registry],
  );
  const unselect = useCallback(
    () =>
      registry.batch(() => {
        registry.dispatch(editorStore).togglePostTitleSelection(false);
        const { getBlockSelectionStart } = registry.select(blockEditorStore);
        if (!getBlockSelectionStart()) registry.dispatch(blockEditorStore).clearSelectedBlock();
      }),
    [registry],
  );
  useEffect(() => {
    if (isLeft) unselect();
    else if (isNoted) select();
  }, [isLeft, isNoted, select, unselect]);

  return { isSelected: isSelected || isNoted, select, unselect };
}

/** The field in which people write the title of the post. */
export function PostTitle(props: PostTitleProps) {
  const { innerRef, placeholder = '', borderStyle, focusedBorderColor, style, onBlur } = props;
  const registry = useRegistry();
  const { isSelected, select, unselect } = useTitleSelection();
  const { title, postType } = useSelect((select) => {
    const { getEditedPostAttribute } = select(editorStore);
    return {
      title: getEditedPostAttribute('title') ?? '',
      postType: getEditedPostAttribute('type'),
    };
  }, []);
  const { insertDefaultBlock } = registry.dispatch(blockEditorStore);
  const editor = registry.dispatch(editorStore);
  const label = getSpokenTitle(title, postType);
  const tap = useTap(select);

  useEffect(() => innerRef?.({ focus: select }), [innerRef, select]);

  return (
    <View
      accessible={!isSelected}
      accessibilityHint={__('Updates the title.')}
      // In a browser the text field in it has the label.
      accessibilityLabel={Platform.select({ web: undefined, default: label })}
      onAccessibilityTap={select}
      // Beside the letters, too.
      {...tap}
      style={[
        styles.title,
        borderStyle,
        focusedBorderColor !== undefined && {
          borderColor: isSelected ? focusedBorderColor : 'transparent',
        },
      ]}
      testID="post-title"
    >
      <RichText
        accessibilityLabel={label}
        deleteEnter
        disableEditingMenu
        fontSize={24}
        fontWeight="bold"
        lineHeight={1}
        onBlur={(event) => {
          // Writing goes on here when what has taken the keyboard goes.
          if (!isKeyboardBorrowed()) unselect();
          onBlur?.(event);
        }}
        onChange={(title) => editor.editPost({ title }, { isTyping: true })}
        onEnter={() => insertDefaultBlock(undefined, undefined, 0)}
        onPaste={(paste) => pasteIntoTitle(registry, paste)}
        placeholder={decodeEntities(placeholder)}
        style={style}
        tagName="p"
        tagsToEliminate={boldTags}
        onFocus={select}
        value={title}
        isSelected={isSelected}
        onStepEnd={registry.dispatch(coreStore).__unstableCreateUndoLevel}
      />
    </View>
  );
}

/** The phone's text view adds these tags, because the title is drawn in bold. */
const boldTags = ['strong'];

const styles = StyleSheet.create({
  title: { marginTop: 24, paddingVertical: 12, paddingStart: 12, paddingEnd: 16 },
});

/**
 * Focuses the title when the host asks for it. If the title field isn't there yet, that happens as
 * soon as it is. Gives the function to which the field has to pass itself when it has mounted.
 */
export function useTitleFocus(): (title: TitleField) => void {
  const field = useRef<TitleField | undefined>(undefined);
  const isWanted = useRef(false);

  useLayoutEffect(() => {
    const subscription = subscribeSetFocusOnTitle(() => {
      if (field.current) field.current.focus();
      else isWanted.current = true;
    });
    return () => subscription.remove();
  }, []);

  return useCallback((title) => {
    field.current = title;
    if (isWanted.current) title.focus();
    isWanted.current = false;
  }, []);
}
