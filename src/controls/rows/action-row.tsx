import { useColors } from '@/platform/device';
import type { Action } from '../picker/entry';
import { TextControl, type TextControlProps } from './text-control';

export interface ActionRowProps
  extends Omit<TextControlProps, 'value' | 'onChange'>,
    Pick<Action, 'isDestructive'> {}

/** Something to do among a block's settings. */
export function ActionRow({ isDestructive, labelStyle, ...row }: ActionRowProps) {
  const { action, danger } = useColors();
  return (
    <TextControl
      leftAlign
      {...row}
      labelStyle={[{ color: isDestructive ? danger : action }, labelStyle]}
    />
  );
}
