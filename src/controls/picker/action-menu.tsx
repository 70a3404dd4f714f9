import { useEffect, useRef, useState } from 'react';
import { Picker, type PickerInstance, type PickerOption } from './picker';

export interface MenuAction extends PickerOption {
  run(): void;
}

export interface ActionMenu {
  readonly title?: string;
  /** Found when the menu opens: what can be done to a block needn't be known at each letter. */
  readonly actions: readonly MenuAction[];
  /** On iOS: which of them is shown as dangerous. */
  readonly destructiveValue?: string;
  readonly testID?: string;
}

/**
 * Gives a menu to draw and the function that opens it. What was chosen is done when the menu has gone,
 * so it may open the next one, or remove the block that the menu belongs to.
 */
export function useActionMenu(getAnchor?: () => number | undefined) {
  const [menu, openMenu] = useState<ActionMenu>();
  const picker = useRef<PickerInstance>(null);
  const chosen = useRef<MenuAction>(undefined);
  useEffect(() => {
    if (menu) picker.current?.presentPicker();
  }, [menu]);

  function runChosen() {
    const action = chosen.current;
    chosen.current = undefined;
    action?.run();
  }
  const drawn = menu && (
    <Picker
      ref={picker}
      destructiveValue={menu.destructiveValue}
      getAnchor={getAnchor}
      hideCancelButton
      leftAlign
      onChange={(value) => {
        chosen.current = menu.actions.find((action) => action.value === value);
      }}
      onHide={runChosen}
      options={menu.actions}
      testID={menu.testID}
      title={menu.title}
    />
  );
  return [drawn, openMenu] as const;
}
