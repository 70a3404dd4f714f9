import { Switch as PlainSwitch, type SwitchProps, View } from 'react-native';
import { useColors } from '@/platform/device';
import { keepPress } from '../button/keep-press';

/** A browser has no buttons inside others, so the switch speaks and its row doesn't. */
export const isSwitchSpoken = true;

export function Switch(props: SwitchProps) {
  const { action } = useColors();
  return (
    // The row around it would turn the switch a second time.
    <View {...keepPress}>
      <PlainSwitch
        {...props}
        thumbColor={props.value ? action : undefined}
        trackColor={{ true: `${action}80` }}
      />
    </View>
  );
}
