import { memo } from 'react';
import { BlockBody } from './block-body';
import { type Surroundings, useEnclosingBlockWidth } from './surroundings';
import { useShownBlock } from './use-shown-block';

interface BlockWrapperProps {
  readonly clientId: string;
  readonly surroundings: Surroundings;
}

/** A block without a row of its own. It isn't measured, and counts as wide as the block around it. */
export const BlockWrapper = memo(function BlockWrapper(props: BlockWrapperProps) {
  const { clientId, surroundings } = props;
  const block = useShownBlock(clientId);
  const blockWidth = useEnclosingBlockWidth();
  const { marginHorizontal } = surroundings;
  return block && <BlockBody {...{ block, blockWidth, surroundings, marginHorizontal }} />;
});
