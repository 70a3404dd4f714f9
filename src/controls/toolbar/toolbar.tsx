import { createContext, type ReactNode, type Ref } from 'react';
import { View, type ViewProps } from 'react-native';
import { deprecated } from '@/platform';
import { ToolbarGroup, type ToolbarGroupProps } from './toolbar-group';
import { toolbarKeys } from './toolbar-keys';

/** Has a value inside a labelled toolbar. */
export const ToolbarContext = createContext<Readonly<Record<string, unknown>> | undefined>(
  undefined,
);

const inside = { isInToolbar: true };

export interface ToolbarProps extends ViewProps, Pick<ToolbarGroupProps, 'controls'> {
  readonly ref?: Ref<View>;
  readonly label?: string;
  readonly children?: ReactNode;
}

/** A toolbar with a spoken name. */
export function Toolbar({ label, controls, children, style, ...view }: ToolbarProps) {
  if (!label) {
    deprecated('Using Toolbar without label prop', {
      since: '5.6',
      alternative: 'ToolbarGroup component',
    });
    return (
      <ToolbarGroup controls={controls} passedStyle={style}>
        {children}
      </ToolbarGroup>
    );
  }
  return (
    <View
      {...toolbarKeys}
      {...view}
      accessibilityLabel={label}
      accessibilityRole="toolbar"
      style={[{ flexDirection: 'row' }, style]}
    >
      <ToolbarContext value={inside}>{children}</ToolbarContext>
    </View>
  );
}
