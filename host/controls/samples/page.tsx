/*
 * Draws the blocks of the editor's store as web elements, with move tools and a block toolbar.
 * PageSample puts the settings and a post into the store. PageBlocks reads the blocks of one
 * container and draws each as a PageBlock, which in turn draws PageBlocks for its own children, so
 * the recursion ends at a block that has none. Each container's layout goes down with it, both as
 * context and as a prop. Filters wrap Edit and PageBlock, so plug-ins can add to either.
 */
import { clsx } from 'clsx';
import { type FocusEvent, useLayoutEffect } from 'react';
import { View } from 'react-native';
import { BlockToolbar, LayoutProvider } from '@/canvas';
import { createBlock, getBlockSupport, getBlockType } from '@/content';
import { withFilters } from '@/controls';
import { BlockEditContextProvider, blockEditorStore } from '@/document';
import { installPageCanvas, type PageBlockProps, useBlockRefProvider } from '@/page';
import { useDispatch, useSelect } from '@/platform';
import { type BlockLayout, LAYOUT_SUPPORT_KEY } from '@/styles';
import { siteTheme } from '../../site/theme';
import { MoveTools } from '../move-tools';
import { useReportedPost } from '../report-post';
import type { SampleProps } from '../samples';
import { ThemedPage } from '../themed-page';

// Runs as the module loads, ahead of the filtered components created below and of any render.
installPageCanvas();

/**
 * These three are taken out to be merged key by key below, and the rest is passed on as it is.
 * Without theme settings they are undefined, which spreads to nothing.
 */
const { color, spacing, typography, ...features } = siteTheme.settings ?? {};
/**
 * The switches come after the spreads, so they win over the theme's while its other values stay.
 * border and dimensions are not merged but replace the theme's entirely.
 */
const settings = {
  alignWide: true,
  supportsLayout: true,
  __experimentalFeatures: {
    ...features,
    color: { ...color, background: true, custom: true, link: true, text: true },
    spacing: { ...spacing, blockGap: true, margin: true, padding: true },
    typography: { ...typography, customFontSize: true, lineHeight: true },
    border: { color: true, radius: true, style: true, width: true },
    dimensions: { minHeight: true },
  },
};

const p = (content: string, attributes = {}) =>
  createBlock('core/paragraph', { content, ...attributes });
/**
 * The arrow around p keeps the index that map also passes from arriving as attributes.
 */
const group = (attributes: object, ...texts: readonly string[]) =>
  createBlock(
    'core/group',
    attributes,
    texts.map((text) => p(text)),
  );
/**
 * A function rather than a constant, so that each mounted sample gets new blocks with client ids
 * of their own.
 */
const createPost = () => [
  group({ layout: { type: 'constrained' } }, 'One', 'Two', 'Three'),
  group({ layout: { type: 'flex', orientation: 'vertical' } }, 'Four', 'Five', 'Six'),
  p('Pale', { style: { color: { text: '#ffee99' } } }),
  createBlock('core/group', { backgroundColor: 'ink' }, [
    p('Pale on dark', { style: { color: { text: '#ffee99' } } }),
  ]),
];

/** Only what the supports and plug-ins put around the view of a block. */
const Edit = withFilters('editor.BlockEdit')(() => null);

interface SampleBlockProps extends PageBlockProps {
  /** How the container around lays it out. */
  readonly parentLayout: BlockLayout;
}

/** The element of a block, with the blocks in it. */
const PageBlock = withFilters('editor.BlockListBlock')((props: SampleBlockProps) => {
  const { name, clientId, attributes, wrapperProps, className, parentLayout } = props;
  const { selectBlock, updateBlockAttributes, updateBlockListSettings } =
    useDispatch(blockEditorStore);
  const { isSelected, isDragged } = useSelect(
    (select) => {
      const { isBlockSelected, isBlockBeingDragged } = select(blockEditorStore);
      return { isSelected: isBlockSelected(clientId), isDragged: isBlockBeingDragged(clientId) };
    },
    [clientId],
  );
  // Without them, nothing gets into a container.
  useLayoutEffect(() => {
    // Groups are the only containers in this post, so paragraphs need no settings.
    if (name === 'core/group') updateBlockListSettings(clientId, {});
  }, [name, clientId, updateBlockListSettings]);
  // Relies on the block types being registered before the first render.
  const type = getBlockType(name)!;
  const own = type.getEditWrapperProps?.(attributes) as PageBlockProps['wrapperProps'];
  const { content } = attributes as { readonly content?: string };
  // From the weakest to the strongest: the default, the support of the block type, the block's own
  // attribute. The second group thus ends as flex and vertical, whatever its type says.
  const layout = {
    type: 'default',
    ...getBlockSupport(name, LAYOUT_SUPPORT_KEY),
    ...attributes.layout,
  };
  // wrapperProps comes first so that the keys below win. Its style would be lost that way and is
  // therefore merged again, after the outline and before the type's own style.
  const element = {
    ...wrapperProps,
    'aria-label': type.title,
    className: clsx(
      String(own?.className ?? ''),
      className,
      props.__unstableLayoutClassNames,
      isDragged && 'is-dragging',
    ),
    onFocus(event: FocusEvent) {
      // Focus events bubble in React, so a focused paragraph also reaches the group around it.
      // Without this test the group would be selected last and take the selection from the
      // paragraph.
      if (event.target === event.currentTarget) selectBlock(clientId);
    },
    role: 'group',
    style: {
      outline: isSelected ? '2px solid' : '',
      ...wrapperProps?.style,
      ...own?.style,
    },
    tabIndex: 0,
  };
  return (
    <div {...element} ref={useBlockRefProvider(clientId)}>
      <BlockEditContextProvider value={{ name, clientId, isSelected }}>
        <Edit
          {...{ name, clientId, attributes, isSelected }}
          __unstableParentLayout={parentLayout}
          setAttributes={(changes: object) => updateBlockAttributes(clientId, changes)}
        />
      </BlockEditContextProvider>
      {content}
      <PageBlocks layout={layout} rootClientId={clientId} />
    </div>
  );
});

interface PageBlocksProps {
  /**
   * Absent for the outermost list, which then reads the top level of the post.
   */
  readonly rootClientId?: string;
  readonly layout: BlockLayout;
}

function PageBlocks({ rootClientId, layout }: PageBlocksProps) {
  const blocks = useSelect(
    (select) => select(blockEditorStore).getBlocks(rootClientId),
    [rootClientId],
  );
  return (
    <LayoutProvider value={layout}>
      {blocks.map((block) => (
        <PageBlock key={block.clientId} {...block} parentLayout={layout} />
      ))}
    </LayoutProvider>
  );
}

/** The canvas of an editor in a web page, with its settings. It reports the post. */
export default function PageSample({ report }: SampleProps) {
  const { updateSettings, resetBlocks } = useDispatch(blockEditorStore);
  // A layout effect fills the store before the browser paints. The settings go in first, so that
  // no block of the post is there without them.
  useLayoutEffect(() => {
    updateSettings(settings);
    resetBlocks(createPost());
  }, [updateSettings, resetBlocks]);
  useReportedPost(report);
  return (
    <ThemedPage
      canvas={
        <div className="is-layout-constrained">
          <PageBlocks layout={{ type: 'constrained', ...features.layout }} />
        </div>
      }
      toolbar={
        <View style={{ flexDirection: 'row', height: 48 }}>
          <MoveTools />
          <BlockToolbar />
        </View>
      }
    />
  );
}
