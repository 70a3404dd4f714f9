import { clsx } from 'clsx';
import type { BlockEditProps } from '@/canvas';
import { hasBlockSupport } from '@/content';
import { blockEditorStore, useSetting } from '@/document';
import { createHigherOrderComponent, useInstanceId, useSelect } from '@/platform';
import {
  getChildLayoutCSS,
  getLayoutClasses,
  getLayoutType,
  getUsedLayout,
  LAYOUT_SUPPORT_KEY,
  type LayoutStyleOptions,
  type SupportAttributes,
} from '@/styles';
import type { PageBlockProps } from '../page-block';
import { toSheetValues } from '../sheet-values';
import { BlockStyleSheet } from '../style-sheet';
import { LayoutPanel } from './layout-panel';
import { useHasBlockGaps } from './layout-style';

const supportsLayout = (blockName: string) => hasBlockSupport(blockName, LAYOUT_SUPPORT_KEY);

const useAreStylesDrawn = (): boolean =>
  useSelect((select) => !select(blockEditorStore).getSettings().disableLayoutStyles, []);

/** The classes by which a theme's sheet lays a container out. */
export function useLayoutClasses(
  attributes: SupportAttributes = {},
  blockName = '',
): readonly string[] {
  const definitions = useSetting('layout')?.definitions;
  const isPaddingAware = useSelect(
    (select) =>
      Boolean(
        select(blockEditorStore).getSettings().__experimentalFeatures
          ?.useRootPaddingAwareAlignments,
      ),
    [],
  );
  return getLayoutClasses(blockName, attributes, {
    definitions,
    useRootPaddingAwareAlignments: isPaddingAware,
  });
}

type Container = Pick<LayoutStyleOptions, 'blockName' | 'selector' | 'layout' | 'style'>;

const useContainerCSS = (layoutType: string | undefined, container: Container): string =>
  getLayoutType(layoutType).getLayoutStyle({
    ...toSheetValues(container),
    layoutDefinitions: useSetting('layout')?.definitions,
    hasBlockGapSupport: useHasBlockGaps(),
  });

/** The rules by which a container lays out what is in it. Its type's own layout has no say here. */
export function useLayoutStyles(
  attributes: SupportAttributes,
  blockName: string,
  selector: string,
): string {
  const { layout = {}, style = {} } = attributes;
  const { type } = getUsedLayout('', { layout });
  return useContainerCSS(type, { blockName, selector, layout, style });
}

/** Has a container lay out what is in it: by classes, and by a sheet of its own. */
export const withLayoutStyles = createHigherOrderComponent<PageBlockProps>((Block) => {
  function Container(props: PageBlockProps) {
    const { name, attributes } = props;
    const className = `qz-container-${useInstanceId()}`;
    const layout = getUsedLayout(name, attributes);
    const { style = {} } = attributes;
    // Twice, to go before the theme's rules for the type.
    const selector = `.${className}.${className}`;
    const rules = useContainerCSS(layout.type, { blockName: name, selector, layout, style });
    const css = useAreStylesDrawn() ? rules : '';
    const classNames = clsx(css && className, useLayoutClasses(attributes, name));
    return (
      <>
        <BlockStyleSheet css={css} />
        <Block {...props} __unstableLayoutClassNames={classNames} />
      </>
    );
  }
  return (props) => (supportsLayout(props.name) ? <Container {...props} /> : <Block {...props} />);
}, 'withLayoutStyles');

/** Gives a block the size that it asks for inside a flex container. */
export const withChildLayoutStyles = createHigherOrderComponent<PageBlockProps>(
  (Block) => (props) => {
    const isDrawn = useAreStylesDrawn();
    const className = `qz-container-content-${useInstanceId()}`;
    const css = isDrawn
      ? getChildLayoutCSS(`.${className}`, toSheetValues(props.attributes.style?.layout))
      : '';
    return (
      <>
        <BlockStyleSheet css={css} />
        <Block {...props} className={clsx(props.className, css && className)} />
      </>
    );
  },
  'withChildLayoutStyles',
);

/**
 * Adds the settings of a container's layout. Selected or not, the block stands in the same place of the
 * tree: its text would lose the focus otherwise.
 */
export const withInspectorControls = createHigherOrderComponent<BlockEditProps>(
  (Edit) => (props) => (
    <>
      {supportsLayout(props.name) && <LayoutPanel {...props} />}
      <Edit {...props} />
    </>
  ),
  'withInspectorControls',
);
