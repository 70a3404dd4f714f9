import { useEffect, useEffectEvent } from 'react';
import type { EditProps } from '@/canvas';
import { HorizontalRule } from '@/controls';
import { blockEditorStore } from '@/document';
import { useRegistry } from '@/platform';
import { editPostStore } from '@/post';
import { useColorProps } from '@/styles';
import type { SeparatorAttributes } from '../saved-form';

/**
 * Has a line of an older post stop fading, which it does by a class of its own, when somebody gives
 * it another colour.
 */
function useOpacityMigration(
  opacity: string | undefined,
  color: string | undefined,
  setAttributes: EditProps<SeparatorAttributes>['setAttributes'],
): void {
  const registry = useRegistry();
  const update = useEffectEvent(() => {
    // Somebody who chooses a colour has the settings open. Otherwise it was an undo, or the post
    // was opened.
    if (opacity !== 'css' || !registry.select(editPostStore).isEditorSidebarOpened()) return;
    const { continueStep } = registry.dispatch(blockEditorStore);
    continueStep(() => setAttributes({ opacity: 'alpha-channel' }));
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: only another colour counts
  useEffect(() => update(), [color]);
}

export function SeparatorEdit({ attributes, setAttributes }: EditProps<SeparatorAttributes>) {
  const color = useColorProps(attributes).style.backgroundColor;
  const backgroundColor = color === undefined ? undefined : String(color);
  useOpacityMigration(attributes.opacity, backgroundColor, setAttributes);
  return <HorizontalRule lineStyle={Boolean(backgroundColor) && { backgroundColor }} />;
}
