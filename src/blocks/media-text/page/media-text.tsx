import { useEffect, useRef, useState } from 'react';
import { type EditProps, InnerBlocks } from '@/canvas';
import type { Template } from '@/content';
import { blockEditorStore } from '@/document';
import { useBlockProps } from '@/page';
import { TextareaControl } from '@/page/controls';
import { __, _x, useDispatch } from '@/platform';
import { AttributeRange, AttributeToggle, SettingsPanel } from '../../page/attribute-settings';
import { MediaTextControls } from '../edit/media-text';
import { clampMediaWidth, WIDTH_CONSTRAINT_PERCENTAGE } from '../media';
import { getGridColumns, getLayoutClasses, type MediaTextAttributes } from '../saved-form';
import { MediaColumn } from './media-column';

const TEMPLATE: Template = [
  [
    'core/paragraph',
    {
      // Translated when it is read: this module loads before the language is set.
      get placeholder() {
        return _x('Content…', 'content placeholder');
      },
    },
  ],
];

/** A picture or film with blocks beside it, in a web page. Its width is dragged. */
export function MediaTextPageEdit(props: EditProps<MediaTextAttributes>) {
  const { attributes, setAttributes, isSelected } = props;
  const { endStep, toggleSelection } = useDispatch(blockEditorStore);
  const openPicker = useRef<() => void>(undefined);
  const [draggedWidth, setDraggedWidth] = useState<number>();
  const isDragging = draggedWidth !== undefined;
  useEffect(() => {
    if (!isDragging) return;
    toggleSelection(false);
    return () => void toggleSelection(true);
  }, [isDragging, toggleSelection]);
  const mediaWidth = clampMediaWidth(draggedWidth ?? attributes.mediaWidth);
  const shown = { ...attributes, mediaWidth };
  function commitWidth() {
    if (!isDragging) return;
    setDraggedWidth(undefined);
    endStep();
    setAttributes({ mediaWidth });
    endStep();
  }
  const columns = [
    <MediaColumn
      {...props}
      key="media"
      mediaWidth={mediaWidth}
      onDrag={setDraggedWidth}
      onDrop={commitWidth}
      openPicker={openPicker}
    />,
    <div key="content" className="qz-block-media-text__content">
      <InnerBlocks template={TEMPLATE} />
    </div>,
  ];
  return (
    <div
      {...useBlockProps({
        className: getLayoutClasses(shown),
        style: { gridTemplateColumns: getGridColumns(shown) },
      })}
    >
      {isSelected && (
        <MediaTextControls
          {...props}
          isMediaSelected={false}
          replaceMedia={() => openPicker.current?.()}
        />
      )}
      {attributes.mediaUrl && <MediaTextPageSettings {...props} />}
      {attributes.mediaPosition === 'right' ? columns.toReversed() : columns}
    </div>
  );
}

function MediaTextPageSettings(props: EditProps<MediaTextAttributes>) {
  const { attributes, setAttributes } = props;
  return (
    <SettingsPanel>
      <AttributeRange
        {...props}
        label={__('Width')}
        max={100 - WIDTH_CONSTRAINT_PERCENTAGE}
        min={WIDTH_CONSTRAINT_PERCENTAGE}
        name="mediaWidth"
      />
      {attributes.mediaType === 'image' && (
        <>
          <AttributeToggle
            {...props}
            label={__('Crop image to fill entire column')}
            name="imageFill"
          />
          <TextareaControl
            help={__('Describe the purpose of the image. Leave empty if decorative.')}
            label={__('Alt Text')}
            onChange={(alt) => setAttributes({ mediaAlt: alt })}
            value={attributes.mediaAlt}
          />
        </>
      )}
    </SettingsPanel>
  );
}
