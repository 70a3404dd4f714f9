import { type ComponentType, createElement } from 'react';
import { View } from 'react-native';
import { getDefaultBlockName } from '@/content';
import { blockEditorStore } from '@/document';
import { useSelect } from '@/platform';
import { ReadableContentView } from '../alignment/readable-content-view';
import { DefaultBlockAppender } from './default-block-appender';

/** Draws a container's own appender. */
export type RenderAppender = ComponentType<{ readonly showSeparator?: boolean }>;

interface ListAppenderProps {
  readonly rootClientId?: string;
  readonly renderAppender?: RenderAppender;
  readonly showSeparator: boolean;
}

/** Adds a block at the end of a list. A locked container has none. */
export function ListAppender({ rootClientId, renderAppender, showSeparator }: ListAppenderProps) {
  const { isLocked, takesText, isEmpty } = useSelect(
    (select) => {
      const { getTemplateLock, canInsertBlockType, getBlockCount } = select(blockEditorStore);
      return {
        isLocked: Boolean(getTemplateLock(rootClientId)),
        takesText: canInsertBlockType(getDefaultBlockName()!, rootClientId),
        isEmpty: !getBlockCount(rootClientId),
      };
    },
    [rootClientId],
  );
  if (isLocked) return null;
  if (renderAppender) return createElement(renderAppender, { showSeparator });
  return (
    takesText && (
      <DefaultBlockAppender
        containerStyle={markerStyle}
        placeholder={isEmpty ? undefined : ''}
        rootClientId={rootClientId}
        showSeparator={showSeparator}
      />
    )
  );
}

const markerStyle = { paddingTop: 12 };

/** Stands in a list without blocks. */
export const EmptyListAppender = (props: ListAppenderProps) => (
  <View style={{ width: '100%', marginVertical: 16 }}>
    <ReadableContentView align={props.renderAppender && 'full'}>
      <ListAppender {...props} />
    </ReadableContentView>
  </View>
);
