import { memo } from 'react';
import { BlockBody } from './block-body';
import type { Surroundings } from './surroundings';
import { useShownBlock } from './use-shown-block';

interface BlockWrapperProps {
  readonly clientId: string;
  readonly surroundings: Surroundings;
}

/** A block without a row of its own. */
export const BlockWrapper = memo(function BlockWrapper(props: BlockWrapperProps) {
  const { clientId, surroundings } = props;
  const block = useShownBlock(clientId);
  const { marginHorizontal } = surroundings;
  return block && <BlockBody {...{ block, surroundings, marginHorizontal }} />;
});
