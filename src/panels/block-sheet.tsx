import { PagedSheet, type PagedSheetProps, SettledContext } from '@/controls';
import { blockEditorStore } from '@/document';
import { useDispatch } from '@/platform';

/**
 * A sheet in which a block is changed: whatever a person chooses there is undone by itself. The block
 * is seen above it.
 */
export function BlockSheet(props: PagedSheetProps) {
  const { endStep } = useDispatch(blockEditorStore);
  return (
    <SettledContext value={endStep}>
      <PagedSheet showsSubject {...props} />
    </SettledContext>
  );
}
