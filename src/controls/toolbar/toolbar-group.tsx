import { Children, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { usePreferredColorSchemeStyle } from '@/platform/device';
import { ToolbarButton, type ToolbarControl } from './toolbar-button';

export interface ToolbarGroupRowProps {
  readonly passedStyle?: StyleProp<ViewStyle>;
  readonly children?: ReactNode;
}

/** Its first border divides neighbouring groups. */
export const ToolbarGroupRow = ({ passedStyle, children }: ToolbarGroupRowProps) => (
  <View style={[usePreferredColorSchemeStyle(styles.row, styles.rowDark), passedStyle]}>
    {children}
  </View>
);

/** One set of controls, or several with a line between them. */
export type ToolbarControls = readonly ToolbarControl[] | readonly (readonly ToolbarControl[])[];

const isSets = (controls: ToolbarControls): controls is readonly (readonly ToolbarControl[])[] =>
  Array.isArray(controls[0]);

export interface ToolbarGroupProps extends ToolbarGroupRowProps {
  readonly controls?: ToolbarControls;
}

/** Buttons made of records, then the children. */
export function ToolbarGroup({ controls = [], children, passedStyle }: ToolbarGroupProps) {
  if (!controls.length && !Children.toArray(children).length) return null;
  const sets = isSets(controls) ? controls : [controls as readonly ToolbarControl[]];
  return (
    <ToolbarGroupRow passedStyle={passedStyle}>
      {sets.flatMap((set, setIndex) =>
        set.map((control, index) => (
          <ToolbarButton
            key={[setIndex, index].join()}
            containerClassName={setIndex && !index ? 'has-left-divider' : undefined}
            {...control}
          />
        )),
      )}
      {children}
    </ToolbarGroupRow>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    borderStartWidth: 1,
    borderColor: '#e9eff3',
    paddingHorizontal: 5,
  },
  rowDark: { borderColor: '#525354' },
});
