import type { MouseEvent } from 'react';
import { Switch as PlainSwitch, type SwitchProps, View } from 'react-native';
import { useColors } from '@/platform/device';

/** A browser has no buttons inside others, so the switch speaks and its row doesn't. */
export const isSwitchSpoken = true;

/** The row around it takes every press, and would turn the switch a second time. */
const keepPress = { onClick: (event: MouseEvent) => event.stopPropagation() };

export function Switch(props: SwitchProps) {
  const { action } = useColors();
  return (
    <View {...keepPress}>
      <PlainSwitch
        {...props}
        thumbColor={props.value ? action : undefined}
        trackColor={{ true: `${action}80` }}
      />
    </View>
  );
}
