import { useEffect, useRef, useState } from 'react';
import { useAfterSheet } from '../bottom-sheet/after-sheet';
import type { Action } from './entry';
import { Picker, type PickerInstance, type PickerProps } from './picker';

export interface ActionMenu
  extends Pick<PickerProps<never>, 'title' | 'accessibilityLabel' | 'testID'> {
  /** Found when the menu opens: what can be done to a block needn't be known at each letter. */
  readonly actions: readonly Action[];
}

/**
 * Gives a menu to draw, which is there while it is open, and the function that opens it or changes the
 * open one. What was chosen is done when the menu has gone, so it may open the next one, or remove the
 * block that the menu belongs to.
 */
export function useActionMenu() {
  const [menu, openMenu] = useState<ActionMenu>();
  const picker = useRef<PickerInstance>(null);
  const isOpen = useRef(false);
  const afterMenu = useAfterSheet();
  useEffect(() => {
    if (!menu || isOpen.current) return;
    isOpen.current = true;
    picker.current?.presentPicker();
  }, [menu]);

  function leave() {
    isOpen.current = false;
    openMenu(undefined);
    afterMenu.run();
  }
  const drawn = menu && (
    <Picker
      {...menu}
      ref={picker}
      hideCancelButton
      leftAlign
      onChange={(position) => afterMenu.ask(menu.actions[position].onPress)}
      onHide={leave}
      options={menu.actions.map((action, value) => ({ ...action, value }))}
    />
  );
  return [drawn, openMenu] as const;
}
