/*
 * Lays out a toolbar above a page frame, with the canvas on one side and the slots for block
 * settings on the other. The styles computed from the site theme go two ways: into the block
 * editor store, and onto the page through `EditorStyles`. An empty element beside them is offered
 * to the canvas through a context.
 */
import { type ReactNode, useLayoutEffect, useState } from 'react';
import { blockEditorStore } from '@/document';
import { BlockSettingsSlot, EditorStyles, StyleElementContext } from '@/page';
import { PanelBody } from '@/page/controls';
import { InspectorControls } from '@/panels';
import { useDispatch } from '@/platform';
import { useGlobalStylesOutputWithConfig } from '@/styles/sheet';
import { siteTheme } from '../site/theme';
import { PageFrame, type PageFrameProps } from './page-frame';

interface ThemedPageProps extends Omit<PageFrameProps, 'children'> {
  /** Stands above the page. */
  readonly toolbar: ReactNode;
}

/** A post as the site's readers see it, beside the settings of the selected block. */
export function ThemedPage({ toolbar, canvas }: ThemedPageProps) {
  // Kept in state and not in a ref, because the canvas has to render again: it gets null at first,
  // and the element once that is attached.
  const [styleElement, setStyleElement] = useState<Element | null>(null);
  const [styles] = useGlobalStylesOutputWithConfig(siteTheme);
  const { updateSettings } = useDispatch(blockEditorStore);
  // Runs before the browser paints, and again when the theme's output changes.
  useLayoutEffect(() => void updateSettings({ styles }), [updateSettings, styles]);
  return (
    <div style={{ display: 'flex', flexDirection: 'column', minHeight: 0, flex: 1 }}>
      {toolbar}
      <EditorStyles styles={styles} />
      <div ref={setStyleElement} />
      <PageFrame canvas={<StyleElementContext value={styleElement}>{canvas}</StyleElementContext>}>
        <InspectorControls.Slot />
        <BlockSettingsSlot group="color" label="Color" />
        <BlockSettingsSlot group="typography" label="Typography" />
        <BlockSettingsSlot group="border" label="Border" />
        <BlockSettingsSlot group="dimensions" label="Dimensions" />
        <PanelBody title="Advanced">
          <InspectorControls.Slot group="advanced" />
        </PanelBody>
      </PageFrame>
    </div>
  );
}
