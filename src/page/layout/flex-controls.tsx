/*
 * Edits a flex layout in two places, the block's toolbar and a panel, which share no state but the
 * layout they are given. Both take the direction from getOrientation and offer only the alignments
 * that it knows. Each change passes a whole new layout to onChange, so the properties that a
 * control doesn't touch survive.
 */
import { BlockControls, BlockVerticalAlignmentControl, JustifyContentControl } from '@/canvas';
import { glyphs } from '@/icons';
import {
  Flex,
  ToggleControl,
  ToggleGroupControl,
  ToggleGroupControlOptionIcon,
} from '@/page/controls';
import { __ } from '@/platform';
import {
  getOrientation,
  justifications,
  type Orientation,
  turnLayout,
  verticalAlignments,
} from './flex-layout';
import { JustificationControl } from './justification';
import type { LayoutControlsProps } from './layout-controls';

/** In the block's toolbar: where the blocks stand along the line and across it. */
export function FlexToolbar({ layout = {}, onChange, layoutBlockSupport }: LayoutControlsProps) {
  // A block that allows switching gets nothing in the toolbar from here.
  if (layoutBlockSupport.allowSwitching) return null;
  const orientation = getOrientation(layout);
  const { justifyContent = 'left', verticalAlignment } = layout;
  // Shown while the layout names no vertical alignment, and not written into it.
  const standard = orientation === 'horizontal' ? 'center' : 'flex-start';
  return (
    <BlockControls __experimentalShareWithChildBlocks group="block">
      <JustifyContentControl
        allowedControls={justifications[orientation]}
        onChange={(next) => onChange({ ...layout, justifyContent: next })}
        value={justifyContent}
      />
      {layoutBlockSupport.allowVerticalAlignment !== false && (
        <BlockVerticalAlignmentControl
          controls={verticalAlignments[orientation]}
          onChange={(next) => onChange({ ...layout, verticalAlignment: next })}
          value={verticalAlignment ?? standard}
        />
      )}
    </BlockControls>
  );
}

/**
 * A function, so that the labels are translated when the controls are drawn, not once when the
 * module loads.
 */
const getOrientations = () => [
  { value: 'horizontal', label: __('Horizontal'), icon: glyphs.arrowRight },
  { value: 'vertical', label: __('Vertical'), icon: glyphs.arrowDown },
];

/** The direction of the line, where the blocks stand in it, and whether it wraps. */
export function FlexControls({ layout = {}, onChange, layoutBlockSupport }: LayoutControlsProps) {
  // A missing orientation counts as horizontal, any other value than that as vertical.
  const orientation = getOrientation(layout);
  // The direction changes through turnLayout, not by a plain spread: "space-between" isn't offered
  // in a column, so it becomes "left" there. Wrapping is on unless flexWrap is "nowrap"; a layout
  // without it shows a checked toggle, and the first click stores "nowrap".
  return (
    <>
      <Flex align="end" wrap="wrap">
        <JustificationControl
          className="block-editor-hooks__flex-layout-justification-controls page-block"
          offered={justifications[orientation]}
          onChange={(justifyContent) => onChange({ ...layout, justifyContent })}
          value={layout.justifyContent ?? 'left'}
        />
        {layoutBlockSupport.allowOrientation !== false && (
          <ToggleGroupControl
            className="block-editor-hooks__flex-layout-orientation-controls"
            label={__('Orientation')}
            onChange={(next) => onChange(turnLayout(layout, next as Orientation))}
            value={orientation}
          >
            {getOrientations().map((option) => (
              <ToggleGroupControlOptionIcon key={option.value} {...option} />
            ))}
          </ToggleGroupControl>
        )}
      </Flex>
      <ToggleControl
        checked={layout.flexWrap !== 'nowrap'}
        label={__('Allow to wrap to multiple lines')}
        onChange={(wraps) => onChange({ ...layout, flexWrap: wraps ? 'wrap' : 'nowrap' })}
      />
    </>
  );
}
