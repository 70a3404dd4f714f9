import { memo } from 'react';
import { createSlotFill, ToolbarButton } from '@/controls';
import { glyphs, Icon } from '@/icons';
import { __, useDispatch } from '@/platform';
import { editPostStore } from '@/post';

const { Fill, Slot } = createSlotFill('SettingsToolbarButton');

/** What the slot gives to the button, as its `fillProps`. */
interface SettingsPlace {
  readonly color?: string;
}

/** Opens the settings of the selected block. Every `InspectorControls` brings one. */
export const BlockSettingsButton = Object.assign(
  memo(() => {
    const { openGeneralSidebar } = useDispatch(editPostStore);
    return (
      <Fill>
        {({ color }: SettingsPlace) => (
          <ToolbarButton
            // It is the same for all blocks, and needn't be made anew for the next one.
            key="settings"
            icon={<Icon color={color} icon={glyphs.cog} />}
            onClick={() => openGeneralSidebar('edit-post/block')}
            title={__('Open Settings')}
          />
        )}
      </Fill>
    );
  }),
  { Slot },
);
