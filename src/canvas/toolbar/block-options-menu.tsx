import { memo } from 'react';
import { ToolbarButton, useActionMenu } from '@/controls';
import { blockEditorStore } from '@/document';
import { glyphs, Icon } from '@/icons';
import { __, sprintf, useRegistry, useSelect } from '@/platform';
import { isIOS } from '@/platform/device';
import { getShownType } from '../block/shown-type';
import { getBlockActions, getRights, type MenuOwner } from './block-actions';
import { getSharedRecord } from './reusable-block';

interface BlockOptionsMenuProps extends MenuOwner {
  /** The button's colour. */
  readonly color?: string;
}

/** Opens the list of what can be done to the selected block. */
export const BlockOptionsMenu = memo(function BlockOptionsMenu(props: BlockOptionsMenuProps) {
  const { clientId, wrapBlockMover, wrapBlockSettings } = props;
  const registry = useRegistry();
  const [menu, openMenu] = useActionMenu();
  // After each letter: what else the menu offers is found when it opens.
  const { canMove, canRemove, canDuplicate } = useSelect(
    (_select, registry) => {
      // Asked for early, so that it has come from the site by then.
      getSharedRecord(registry, clientId);
      return getRights(registry, clientId);
    },
    [clientId],
  );
  const hasActions = canRemove || canDuplicate || wrapBlockSettings || (wrapBlockMover && canMove);

  function open() {
    const type = getShownType(registry.select(blockEditorStore), clientId);
    const actions = getBlockActions(registry, props, openMenu);
    openMenu({
      title: sprintf(__('%s block options'), type?.title),
      actions,
      testID: 'block-actions-menu',
    });
  }
  return (
    <>
      <ToolbarButton
        extraProps={{
          hint: isIOS()
            ? __('Double tap to open Action Sheet with available options')
            : __('Double tap to open Bottom Sheet with available options'),
        }}
        icon={<Icon color={props.color} icon={glyphs.moreHorizontalMobile} />}
        isDisabled={!hasActions}
        onClick={open}
        title={__('Open Block Actions Menu')}
      />
      {menu}
    </>
  );
});
