import { clsx } from 'clsx';
import { type FocusEvent, type MouseEvent, type ReactNode, useMemo } from 'react';
import { pageViews } from '@/blocks/page';
import {
  type BlockListProps,
  createBlockHandlers,
  FailedBlock,
  InnerBlockList,
  LayoutProvider,
} from '@/canvas';
import {
  getBlockDefaultClassName,
  getBlockSupport,
  getBlockType,
  getEditWrapperProps,
} from '@/content';
import { Boundary, withFilters } from '@/controls';
import { blockEditorStore } from '@/document';
import {
  BlockElementContext,
  type BlockElementProps,
  type PageBlockProps,
  useBlockProps,
  useBlockRefProvider,
} from '@/page';
import { useDispatch, useRegistry, useSelect } from '@/platform';
import { blockEditor } from '@/plugin-names';
import { type BlockLayout, LAYOUT_SUPPORT_KEY } from '@/styles';
import { siteTheme } from '../site/theme';

interface CanvasBlockProps extends PageBlockProps {
  /** How the container around lays it out. */
  readonly parentLayout: BlockLayout;
}

/** Around the views of a phone, which draw no element of their own. */
const Element = ({ children }: { readonly children: ReactNode }) => (
  <div {...useBlockProps()}>{children}</div>
);

/** Not of a block inside. */
const isOwn = ({ target, currentTarget }: FocusEvent | MouseEvent) =>
  (target as Element).closest('[data-block]') === currentTarget;

/** A block as an element of the page, which its view draws. */
const PageBlock = withFilters('editor.BlockListBlock')((props: CanvasBlockProps) => {
  const { name, clientId, attributes, wrapperProps, parentLayout } = props;
  const registry = useRegistry();
  const handlers = useMemo(() => createBlockHandlers(registry, clientId), [registry, clientId]);
  const { selectBlock, multiSelect } = useDispatch(blockEditorStore);
  const { isSelected, isOneOfSeveral, isFirst, isDragged } = useSelect(
    (select) => {
      const canvas = select(blockEditorStore);
      return {
        isSelected: canvas.isBlockSelected(clientId),
        isOneOfSeveral: canvas.isBlockMultiSelected(clientId),
        // The toolbar has the tools of the first one.
        isFirst: canvas.isFirstMultiSelectedBlock(clientId),
        isDragged: canvas.isBlockBeingDragged(clientId),
      };
    },
    [clientId],
  );
  const type = getBlockType(name)!;
  const own: BlockElementProps = getEditWrapperProps(type, attributes);
  const element = {
    'aria-label': type.title,
    role: 'group',
    tabIndex: 0,
    ...wrapperProps,
    ...own,
    className: clsx(
      getBlockDefaultClassName(name),
      own.className,
      props.className,
      props.__unstableLayoutClassNames,
      isSelected && 'is-selected',
      isOneOfSeveral && 'is-multi-selected',
      isDragged && 'is-dragging',
    ),
    'data-block': clientId,
    /** A text of the block says by itself where its caret is. */
    onFocus(event: FocusEvent) {
      if (isOwn(event) && !event.target.closest('[role=textbox]')) selectBlock(clientId);
    },
    /** With the Shift key, all blocks from the selected one on are selected. */
    onMouseDown(event: MouseEvent) {
      const first = registry.select(blockEditorStore).getBlockSelectionStart();
      if (!event.shiftKey || !isOwn(event) || !first || first === clientId) return;
      event.preventDefault();
      multiSelect(first, clientId);
    },
    ref: useBlockRefProvider(clientId),
    style: { ...wrapperProps?.style, ...own.style },
  };
  const edit = (
    <blockEditor.BlockEdit
      {...handlers}
      {...{ name, clientId, attributes }}
      __unstableParentLayout={parentLayout}
      blockWidth={0}
      isSelected={isSelected || isFirst}
      isSelectionEnabled
      style={noStyle}
      wrapperProps={wrapperProps ?? noStyle}
    />
  );
  return (
    <BlockElementContext value={element}>
      {name in pageViews ? edit : <Element>{edit}</Element>}
    </BlockElementContext>
  );
});

const noStyle = {};

/** The blocks of the post, or of a container. */
export function PageBlocks({ rootClientId }: Pick<BlockListProps, 'rootClientId'>) {
  const { blocks, container } = useSelect(
    (select) => {
      const { getBlocks, getBlock } = select(blockEditorStore);
      return { blocks: getBlocks(rootClientId), container: getBlock(rootClientId ?? '') };
    },
    [rootClientId],
  );
  const layout: BlockLayout = container
    ? {
        type: 'default',
        ...getBlockSupport(container.name, LAYOUT_SUPPORT_KEY),
        ...container.attributes.layout,
      }
    : { type: 'constrained', ...siteTheme.settings?.layout };
  return (
    <LayoutProvider value={layout}>
      <InnerBlockList value={PageBlocks}>
        {blocks.map((block) => (
          <Boundary
            key={block.clientId}
            instead={(retry) => <FailedBlock {...block} onChange={retry} />}
          >
            <PageBlock {...block} parentLayout={layout} />
          </Boundary>
        ))}
      </InnerBlockList>
    </LayoutProvider>
  );
}
