import { createBlock } from '@/content';
import { blockEditorStore } from '@/document';
import { __, useRegistry } from '@/platform';
import { Touchable } from '@/platform/device';

/** The room below the post: a tap there goes on with a new paragraph. */
export function EndOfPost() {
  const registry = useRegistry();
  function addParagraph() {
    const end = registry.select(blockEditorStore).getBlockCount();
    registry.dispatch(blockEditorStore).insertBlock(createBlock('core/paragraph'), end);
  }
  const label = __('Add paragraph block');
  return (
    <Touchable
      accessibilityLabel={label}
      accessibilityRole="button"
      onPress={addParagraph}
      style={{ height: 80, width: '100%' }}
      testID={label}
    />
  );
}
