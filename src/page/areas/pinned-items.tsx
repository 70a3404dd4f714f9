/*
 * Carries buttons from wherever they are rendered to the toolbar of a screen. The fill and the
 * slot build the same name from their scope, so buttons of one screen don't turn up in another.
 */
import { clsx } from 'clsx';
import type { ComponentProps } from 'react';
import { Fill, Slot, type SlotProps } from '@/controls';

interface Scoped {
  /** The screen, such as "core/edit-post". */
  readonly scope: string;
}

const PinnedItemsFill = ({
  scope,
  ...fill
}: Scoped & Omit<ComponentProps<typeof Fill>, 'name'>) => (
  <Fill {...fill} name={`PinnedItems/${scope}`} />
);

interface PinnedItemsSlotProps extends Scoped, Omit<SlotProps, 'name' | 'children'> {
  readonly className?: string;
}

/**
 * Takes the items through a function in order to count them: with none, the wrapper is left out
 * too and no empty box remains.
 */
const PinnedItemsSlot = ({ scope, className, ...slot }: PinnedItemsSlotProps) => (
  <Slot {...slot} name={`PinnedItems/${scope}`}>
    {(items) =>
      items.length > 0 && <div className={clsx(className, 'interface-pinned-items')}>{items}</div>
    }
  </Slot>
);

/** Buttons that people keep in the toolbar of a screen. */
export const PinnedItems = Object.assign(PinnedItemsFill, { Slot: PinnedItemsSlot });
