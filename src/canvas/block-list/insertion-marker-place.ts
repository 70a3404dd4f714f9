import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';

/** The block beside which the next one goes, while a list shows where that is. */
export const useInsertionMarkerPlace = (rootClientId = '', hasInnerAppender: boolean) =>
  useSelect(
    (select) => {
      const { isBlockInsertionPointVisible, getBlockInsertionPoint, getBlockOrder } =
        select(blockEditorStore);
      if (!isBlockInsertionPointVisible()) return undefined;
      const { rootClientId: container = '', index } = getBlockInsertionPoint();
      if (container !== rootClientId) return undefined;
      const order = getBlockOrder(rootClientId);
      // The appender stands at the end, and shows the marker itself.
      if (index === order.length && hasInnerAppender) return undefined;
      return index < order.length
        ? { marker: 'before' as const, clientId: order[index] }
        : { marker: 'after' as const, clientId: order.at(-1) };
    },
    [rootClientId, hasInnerAppender],
  );
