import { Children, type ReactNode } from 'react';
import { View } from 'react-native';
import { createSlotFill, type SlotProps } from '@/controls';
import { useBlockControlsVisibility } from '@/document';
import { deprecated } from '@/platform';
import { BlockSettingsButton } from './block-settings-button';

const settings = createSlotFill('InspectorControls');

/** Only the default group is shown on a phone. */
const groups = {
  default: settings,
  settings,
  advanced: createSlotFill('InspectorAdvancedControls'),
  border: createSlotFill('InspectorControlsBorder'),
  color: createSlotFill('InspectorControlsColor'),
  filter: createSlotFill('InspectorControlsFilter'),
  dimensions: createSlotFill('InspectorControlsDimensions'),
  list: createSlotFill('InspectorControlsListView'),
  styles: createSlotFill('InspectorControlsStyles'),
  typography: createSlotFill('InspectorControlsTypography'),
  position: createSlotFill('InspectorControlsPosition'),
};

export type InspectorGroup = keyof typeof groups;

interface GroupProps {
  readonly group?: InspectorGroup;
  /** The former name of `group`. */
  readonly __experimentalGroup?: InspectorGroup;
}

function getGroup({ group = 'default', __experimentalGroup: former }: GroupProps, caller: string) {
  if (former)
    deprecated(`\`__experimentalGroup\` property in \`${caller}\``, {
      since: '6.2',
      version: '6.4',
      alternative: '`group`',
    });
  const name = former ?? group;
  if (!Object.hasOwn(groups, name)) {
    console.warn(`Unknown InspectorControls group "${name}" provided.`);
    return undefined;
  }
  return groups[name];
}

export interface InspectorControlsProps extends GroupProps {
  readonly children?: ReactNode;
}

/** Puts a block's settings into the settings sheet while the block is selected. */
function InspectorControlsFill({ children, ...group }: InspectorControlsProps) {
  const isVisible = useBlockControlsVisibility();
  const place = getGroup(group, 'InspectorControlsFill');
  if (!place || !isVisible) return null;
  return (
    <>
      <place.Fill>
        <View>{children}</View>
      </place.Fill>
      {Children.count(children) > 0 && <BlockSettingsButton />}
    </>
  );
}

interface InspectorControlsSlotProps extends GroupProps, Omit<SlotProps, 'name'> {}

function InspectorControlsSlot({
  group,
  __experimentalGroup,
  ...slot
}: InspectorControlsSlotProps) {
  const place = getGroup({ group, __experimentalGroup }, 'InspectorControlsSlot');
  return place && <place.Slot {...slot} />;
}

export const InspectorControls = Object.assign(InspectorControlsFill, {
  Slot: InspectorControlsSlot,
});

/** Settings that few people need; a phone doesn't show them. */
export const InspectorAdvancedControls = Object.assign(
  (props: InspectorControlsProps) => <InspectorControlsFill {...props} group="advanced" />,
  {
    Slot: (props: InspectorControlsSlotProps) => (
      <InspectorControlsSlot {...props} group="advanced" />
    ),
    slotName: 'InspectorAdvancedControls',
  },
);
