import { mapValues } from 'es-toolkit';
import { type ComponentType, createContext, type Ref, useContext, useRef } from 'react';
import { getBlockType, getInnerBlocksProps, InnerBlocksContent } from '@/content';
import {
  BlockContextProvider,
  type BlockContextValue,
  blockEditorStore,
  useBlockEditContext,
} from '@/document';
import { useSelect } from '@/platform';
import type { BlockLayout } from '@/styles';
import { BlockList, type BlockListProps } from '../block-list/block-list';
import { CompactBlockList } from '../block-list/compact-block-list';
import { ContainerAppender } from '../block-list/default-block-appender';
import type { BlocksOwner } from '../provider/block-value-sync';
import { useBlockValueSync } from '../provider/use-block-value-sync';
import { ButtonBlockAppender } from './button-block-appender';
import { type ContainerTemplate, useContainerTemplateSync } from './container-template';
import { defaultLayout, LayoutProvider } from './layout';
import { type ContainerRules, useNestedListSettings } from './nested-list-settings';

export interface InnerBlocksProps
  extends Partial<BlocksOwner>,
    Omit<ContainerTemplate, 'clientId'>,
    Pick<
      ContainerRules,
      | 'allowedBlocks'
      | '__experimentalCaptureToolbars'
      | '__experimentalDefaultBlock'
      | '__experimentalDirectInsert'
    >,
    Omit<BlockListProps, 'rootClientId' | 'withFooter' | 'header'> {
  /** The block being edited when absent. */
  readonly clientId?: string;
  readonly __experimentalLayout?: BlockLayout;
  /** Draws the blocks alone: nothing to scroll, to measure or to append. */
  readonly useCompactList?: boolean;
}

/** How the blocks of containers are drawn, in a canvas that isn't a phone's. */
export const InnerBlockList = createContext<ComponentType<BlockListProps> | undefined>(undefined);

type ContainerProps = InnerBlocksProps & { readonly clientId: string };

const noContext: BlockContextValue = {};

/** What a container tells the blocks inside it. Most types tell them nothing. */
const useProvidedBlockContext = (clientId: string): BlockContextValue =>
  useSelect(
    (select) => {
      const { getBlockName, getBlockAttributes } = select(blockEditorStore);
      const provided = getBlockType(getBlockName(clientId) ?? '')?.providesContext ?? {};
      if (!Object.keys(provided).length) return noContext;
      const attributes = getBlockAttributes(clientId)!;
      return mapValues(provided, (name) => attributes[name]);
    },
    [clientId],
  );

function Container(props: ContainerProps) {
  const {
    value,
    onChange,
    onInput,
    clientId,
    allowedBlocks,
    template,
    templateLock,
    templateInsertUpdatesSelection,
    __experimentalLayout: layout = defaultLayout,
    useCompactList: isCompact,
    __experimentalCaptureToolbars,
    __experimentalDefaultBlock,
    __experimentalDirectInsert,
    ...list
  } = props;
  const PageList = useContext(InnerBlockList);
  useNestedListSettings(clientId, {
    allowedBlocks,
    templateLock,
    __experimentalCaptureToolbars,
    __experimentalDefaultBlock,
    __experimentalDirectInsert,
    // On a phone, blocks follow one another downwards, whatever they look like.
    layout: PageList && layout,
  });
  useContainerTemplateSync(props);
  const context = useProvidedBlockContext(clientId);
  const List = PageList ?? (isCompact ? CompactBlockList : BlockList);
  return (
    <LayoutProvider value={layout}>
      <BlockContextProvider value={context}>
        <List {...list} rootClientId={clientId} withFooter={false} />
      </BlockContextProvider>
    </LayoutProvider>
  );
}

/** A container whose blocks are those of another record, which is told of every change. */
function ControlledContainer(props: ContainerProps) {
  useBlockValueSync(props as ContainerProps & BlocksOwner);
  return <Container {...props} />;
}

/** The blocks inside a block, where they are edited. */
function InnerBlocksView(props: InnerBlocksProps) {
  const { clientId } = useBlockEditContext();
  const Inner = props.value && props.onChange ? ControlledContainer : Container;
  return <Inner {...props} clientId={props.clientId ?? clientId!} />;
}

export const InnerBlocks = Object.assign(InnerBlocksView, {
  DefaultBlockAppender: ContainerAppender,
  ButtonBlockAppender,
  /** The inner blocks in the saved markup. */
  Content: InnerBlocksContent,
});

/** Gives a container's view the blocks inside it as children. */
function useViewProps<Props extends { readonly ref?: Ref<any> }>(
  props: Props = {} as Props,
  options: Omit<InnerBlocksProps, 'clientId'> = {},
) {
  const ownRef = useRef<any>(null);
  const { clientId } = useBlockEditContext();
  return {
    ...props,
    ref: props.ref ?? ownRef,
    children: <InnerBlocksView {...options} clientId={clientId} />,
  };
}

/** `save` gives the properties of the saved element that holds the inner blocks. */
export const useInnerBlocksProps = Object.assign(useViewProps, { save: getInnerBlocksProps });
