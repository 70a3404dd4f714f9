import { IndentUI } from '@/blocks/list/edit/indent-ui';
import { type EditProps, InnerBlocks } from '@/canvas';
import { useBlockProps } from '@/page';
import { __ } from '@/platform';
import { RichText } from '@/text';
import { useCopy, useSpace } from '../../list/page/keys';
import type { ListItemAttributes } from '..';
import { useItemField } from '../edit/item-field';

const nestedBlocks = ['core/list'];

/** An item of a list in a web page, with the lists in it. */
export function ListItemPageEdit(props: EditProps<ListItemAttributes>) {
  const { clientId, isSelected } = props;
  const onCopy = useCopy(clientId);
  const element = useBlockProps({
    // Its text says what it is, and takes the focus.
    'aria-label': undefined,
    role: 'listitem',
    tabIndex: undefined,
    onCopy,
    onCut: onCopy,
    onKeyDown: useSpace(clientId),
  });
  return (
    <li {...element}>
      <RichText {...useItemField(props)} kind={__('List text')} />
      <InnerBlocks allowedBlocks={nestedBlocks} renderAppender={false} />
      {isSelected && <IndentUI clientId={clientId} />}
    </li>
  );
}
