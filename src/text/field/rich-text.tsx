import { pick } from 'es-toolkit';
import { type ReactNode, type Ref, useImperativeHandle, useRef } from 'react';
import {
  getBlockType,
  isRichTextEmpty,
  parseWithAttributeSchema,
  RichTextContent,
  type RichTextHTML,
} from '@/content';
import { useActionMenu } from '@/controls';
import { blockEditorStore, useBlockEditContext } from '@/document';
import { useInstanceId, useRegistry } from '@/platform';
import { useBlockEditorCompleters } from '../completion/block-completers';
import type { Completer } from '../completion/completer';
import { useAutocomplete } from '../completion/use-autocomplete';
import { getMultilineTag, toHTML } from '../native-text/native-html';
import { NativeRichText, type NativeRichTextProps } from '../native-text/native-rich-text';
import type { OrbikView } from '../native-text/orbik-view/orbik-view';
import type { FieldBody } from '../native-text/rich-text-view';
import { type Field, type FieldHandlers, useFieldSelection } from './field';
import { handlePaste } from './paste';
import { handleDelete, handleEnter } from './split-and-merge';
import { FormatToolbar, SuggestionsButton } from './toolbar';

/** What the text view gets as the caller gives it. */
const passedOn = [
  'tagName',
  'start',
  'reversed',
  'tagsToEliminate',
  'preserveWhiteSpace',
  'id',
  'accessibilityLabel',
  'accessibilityHint',
  'style',
  'placeholder',
  'placeholderTextColor',
  'selectionColor',
  'fontSize',
  'fontFamily',
  'fontWeight',
  'fontStyle',
  'textAlign',
  'minWidth',
  'maxWidth',
  'containerWidth',
  'allowedFormats',
  'withoutInteractiveFormatting',
  'deleteEnter',
  'disableAutocorrection',
  'disableEditingMenu',
  'disableSuggestions',
  'onFocus',
  'onBlur',
] as const satisfies readonly (keyof NativeRichTextProps)[];

export interface RichTextProps
  extends Pick<NativeRichTextProps, (typeof passedOn)[number]>,
    FieldHandlers {
  /** The text gets the caret only by itself, not by its block being selected. */
  readonly isSecondary?: boolean;
  /** What kind of text it is, for screen readers; absent: what its block is called. */
  readonly kind?: string;
  /** HTML. Older types of blocks keep a list of children, and are given one back. */
  readonly value?: RichTextHTML;
  readonly onChange?: (html: string) => void;
  /** The attribute that the field edits; the caret can't be kept through a merge without it. */
  readonly identifier?: string;
  /** Only for callers that keep track of the focus themselves. */
  readonly isSelected?: boolean;
  /** The element of each line, in a text of several; true stands for "p". */
  readonly multiline?: boolean | string;
  /** What completes the text, besides pages of the site and other blocks. */
  readonly autocompleters?: readonly Completer[];
  readonly ref?: Ref<OrbikView>;
  readonly setRef?: (view: OrbikView | null) => void;
  readonly children?: (body: Pick<FieldBody, 'value' | 'onChange' | 'onFocus'>) => ReactNode;
}

/** The list form again. */
const toChildren = (html: string) =>
  parseWithAttributeSchema(html, { type: 'array', source: 'children' }) as string;

/** The field in which people write a rich text of a block. */
export function RichText(props: RichTextProps) {
  const { value, onChange, children, ref, setRef } = props;
  const { clientId, name } = useBlockEditContext();
  const instanceId = useInstanceId();
  const registry = useRegistry();
  const [menu, openMenu] = useActionMenu();
  const field: Field = {
    ...props,
    clientId,
    // A number tells the store that it is no attribute.
    identifier: props.identifier ?? (instanceId as unknown as string),
    multilineTag: getMultilineTag(props.multiline),
    registry,
  };
  const { identifier, multilineTag } = field;
  const html = toHTML(value);
  const selection = useFieldSelection({
    clientId,
    identifier,
    multilineTag,
    preserveWhiteSpace: props.preserveWhiteSpace,
    html,
    isSelected: props.isSelected,
    isMainText: props.identifier !== undefined && !props.isSecondary,
  });
  const hasCaret = selection !== undefined;
  const { onKeyDown, drawPopover } = useAutocomplete({
    completers: useBlockEditorCompleters(props),
    onReplace: props.onReplace,
  });

  const view = useRef<OrbikView>(null);
  useImperativeHandle(ref, () => view.current!, []);
  const { selectionChange, endStep } = registry.dispatch(blockEditorStore);

  return (
    <NativeRichText
      {...pick(props, passedOn)}
      kind={props.kind ?? getBlockType(name)?.title}
      clientId={clientId}
      identifier={identifier}
      value={html}
      onChange={(changed) => onChange?.(Array.isArray(value) ? toChildren(changed) : changed)}
      selectionStart={selection?.start}
      selectionEnd={selection?.end}
      onSelectionChange={(start, end) => {
        // A phone may still tell of a text that has just been merged into another.
        if (clientId && registry.select(blockEditorStore).getBlockName(clientId))
          selectionChange(clientId, identifier, start, end);
      }}
      customEditableOnKeyDown={onKeyDown}
      onEnter={(enter) => handleEnter(field, enter)}
      onDelete={(deletion) => handleDelete(field, deletion)}
      onPaste={(paste) => handlePaste(field, paste, openMenu)}
      isSelected={hasCaret}
      multilineTag={multilineTag}
      onStepEnd={endStep}
      setRef={(orbikView) => {
        view.current = orbikView;
        setRef?.(orbikView);
      }}
      renderSuggestionsButton={renderSuggestionsButton}
    >
      {(body) => (
        <>
          {children?.(pick(body, ['value', 'onChange', 'onFocus']))}
          {hasCaret && props.allowedFormats?.length !== 0 && <FormatToolbar />}
          {menu}
          {hasCaret && drawPopover(body)}
        </>
      )}
    </NativeRichText>
  );
}

/** Writes the text in a block's saved form. */
RichText.Content = RichTextContent;
RichText.isEmpty = isRichTextEmpty;

const renderSuggestionsButton: NativeRichTextProps['renderSuggestionsButton'] = (options) =>
  options.length > 0 && <SuggestionsButton options={options} />;
