/*
 * Registers a block whose view brings alignment, style, ratio and size controls, and opens an
 * editor with one such block. A control writes through setAttributes, the new attributes come back
 * to the view as props, and useReportedPost reports the serialized post. The controls are declared
 * inside the block but appear elsewhere, so the toolbar and the settings sheet have to be on the
 * screen together with the block list.
 */
import { useLayoutEffect } from 'react';
import { Text, View } from 'react-native';
import {
  BlockAlignmentControl,
  BlockControls,
  BlockList,
  BlockToolbar,
  BlockVerticalAlignmentToolbar,
  type EditProps,
} from '@/canvas';
import { createBlock, registerBlockType } from '@/content';
import { BottomSheet, PanelBody } from '@/controls';
import { blockEditorStore } from '@/document';
import { BlockStyles, BottomSheetSettings, InspectorControls } from '@/panels';
import { useDispatch } from '@/platform';
import { controls } from '@/plugin-names';
import { useReportedPost } from '../report-post';
import type { SampleProps } from '../samples';

interface BoxAttributes {
  readonly align?: string;
  readonly vertical?: string;
  readonly ratio?: string;
  readonly size?: string;
}

/**
 * Resolved against the document's base address, so the picture is found wherever the page is
 * served from.
 */
const picture = new URL('media/lighthouse.svg', document.baseURI).href;
/**
 * Each word is both the label of a row and the value that is stored.
 */
const sizes = ['small', 'medium', 'large'];

function BoxEdit({ clientId, attributes, setAttributes }: EditProps<BoxAttributes>) {
  // The fallbacks are for the view alone. A new block shows wide and medium, but neither is stored
  // until somebody chooses.
  const { align, vertical, ratio = 'wide', size = 'medium' } = attributes;
  return (
    <View style={{ padding: 24, backgroundColor: '#8884' }}>
      <Text style={{ color: '#888' }}>{`${align ?? 'none'}, ${vertical ?? 'none'}`}</Text>
      <BlockControls group="block">
        <BlockVerticalAlignmentToolbar
          controls={['top', 'center', 'bottom', 'stretch', 'space-between']}
          onChange={(side) => setAttributes({ vertical: side })}
          value={vertical}
        />
      </BlockControls>
      <InspectorControls>
        <PanelBody title="Styles" />
        <BlockStyles clientId={clientId} url={picture} />
        <PanelBody title="Box">
          <BlockAlignmentControl
            isBottomSheetControl
            onChange={(side) => setAttributes({ align: side })}
            value={align}
          />
          <controls.CycleSelectControl
            label="Ratio"
            onChange={(next) => setAttributes({ ratio: next })}
            options={['wide', 'square', 'tall'].map((value) => ({ value, name: value }))}
            value={ratio}
          />
          {sizes.map((value) => (
            <BottomSheet.RadioCell
              key={value}
              label={value}
              onPress={() => setAttributes({ size: value })}
              selected={value === size}
            />
          ))}
        </PanelBody>
      </InspectorControls>
    </View>
  );
}

const text = { type: 'string' } as const;
/**
 * The view also reads align, which is missing from the attributes here because it goes with the
 * align support.
 */
const registerBox = () =>
  registerBlockType('sample/box', {
    title: 'Box',
    category: 'design',
    attributes: { vertical: text, ratio: text, size: text },
    supports: { align: true },
    styles: [
      { name: 'rounded', label: 'Rounded' },
      { name: 'plain', label: 'Plain' },
    ],
    edit: BoxEdit,
    // The block has no HTML of its own, so its attributes are all that the post keeps of it.
    save: () => null,
  });

/** A block with all that no block of the phone has yet: alignment, styles and more kinds of rows. */
export default function BoxSample({ report }: SampleProps) {
  const { resetBlocks, updateSettings } = useDispatch(blockEditorStore);
  // The type has to be registered before createBlock asks for it. As a layout effect this runs
  // before the ordinary effect in useReportedPost, so the new block is already part of the text
  // that the hook starts from and does not count as a change.
  useLayoutEffect(() => {
    registerBox();
    updateSettings({ alignWide: true });
    resetBlocks([createBlock('sample/box')]);
  }, [resetBlocks, updateSettings]);
  useReportedPost(report);
  return (
    <View style={{ flex: 1 }}>
      <BlockList />
      <View style={{ flexDirection: 'row', height: 48 }}>
        <BlockToolbar />
      </View>
      <BottomSheetSettings />
    </View>
  );
}
