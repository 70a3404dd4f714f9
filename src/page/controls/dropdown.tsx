/*
 * Joins a toggle to a popover. The wrapping div serves as the anchor, and the toggle decides when
 * its content is rendered and hands over the state whose onClose the popover calls.
 */
import { type ComponentProps, useState } from 'react';
import { Dropdown as Toggled } from '@/controls';
import { Popover, type PopoverPlace, type PopoverProps } from './popover';

export interface DropdownProps extends ComponentProps<typeof Toggled> {
  readonly className?: string;
  /**
   * Spread after the offset of 4 pixels, so an offset given here wins.
   */
  readonly popoverProps?: PopoverPlace & Pick<PopoverProps, 'className' | 'variant'>;
  /** What the opened part is called. */
  readonly label?: string;
}

/** A popover that a button opens, and that a press elsewhere or Escape closes. */
export function Dropdown({ className, popoverProps, label, ...toggled }: DropdownProps) {
  // State and not a ref, because setting it renders again and so hands the popover its anchor.
  const [anchor, setAnchor] = useState<HTMLDivElement | null>(null);
  return (
    <div ref={setAnchor} className={className}>
      <Toggled
        {...toggled}
        renderContent={(state) => (
          <Popover
            offset={4}
            {...popoverProps}
            anchor={anchor}
            focusOnMount
            label={label}
            onClose={state.onClose}
          >
            {toggled.renderContent(state)}
          </Popover>
        )}
      />
    </div>
  );
}
