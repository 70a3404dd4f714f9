import type { ComponentType, ReactNode } from 'react';
import type { BlockStyleObject } from '@/document';
import { type ResetAllFilter, ToolsPanel, type ToolsPanelProps } from '@/page/controls';
import type { BlockStyleSettings } from '@/styles';

/** What a panel for a part of a style works on. */
export interface StylePanelProps {
  /** Stands around the items; a panel with a menu of its own when absent. */
  readonly as?: ComponentType<StyleItemsProps>;
  /** What a person has set. It is replaced, never changed. */
  readonly value: BlockStyleObject;
  readonly onChange: (value: BlockStyleObject) => void;
  /** What holds, with all that the theme gives: this is shown. The value itself when absent. */
  readonly inheritedValue?: BlockStyleObject;
  /** What is offered, and the presets. */
  readonly settings: BlockStyleSettings;
  readonly panelId?: string;
  /** The items in sight before a person asks for more. */
  readonly defaultControls?: Readonly<Record<string, boolean>>;
}

/** What is given to the component around the items. */
export interface StyleItemsProps extends Pick<StylePanelProps, 'value' | 'onChange' | 'panelId'> {
  /** Takes away all that the panel can set. */
  readonly resetAllFilter: ResetAllFilter<BlockStyleObject>;
  readonly children?: ReactNode;
}

interface FrameProps
  extends StyleItemsProps,
    Pick<StylePanelProps, 'as'>,
    Pick<ToolsPanelProps, 'label' | 'className'> {}

/** The component around the items of a panel. */
export function StylePanel({ as: Items, label, className, ...props }: FrameProps) {
  const { value, onChange, panelId, resetAllFilter, children } = props;
  if (Items) return <Items {...{ value, onChange, panelId, resetAllFilter }}>{children}</Items>;
  return (
    <ToolsPanel
      className={className}
      label={label}
      panelId={panelId}
      resetAll={() => onChange(resetAllFilter(value))}
    >
      {children}
    </ToolsPanel>
  );
}
