import { getAccessibleBlockLabel } from '@/content';
import { blockEditorStore } from '@/document';
import { type Registry, speak } from '@/platform';
import { getShownType } from './shown-type';

/** Says what a block is, where it stands and what is written in it. */
export function speakOfBlock(
  registry: Registry,
  clientId: string | null,
  direction?: 'vertical' | 'horizontal',
): void {
  const canvas = registry.select(blockEditorStore);
  const type = getShownType(canvas, clientId);
  if (!clientId || !type) return;
  const row = canvas.getBlockIndex(clientId) + 1;
  const attributes = canvas.getBlockAttributes(clientId)!;
  speak(getAccessibleBlockLabel(type, attributes, row, direction), 'assertive');
}
