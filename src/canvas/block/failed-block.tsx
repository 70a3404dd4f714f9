import { useEffect, useState } from 'react';
import { getBlockType } from '@/content';
import { blockEditorStore } from '@/document';
import { __, useSelect } from '@/platform';
import { Warning } from './warning';

interface FailedBlockProps {
  readonly clientId: string;
  readonly name: string;
  /** Something in the block, or in those inside it, isn't as it was when its view failed. */
  readonly onChange: () => void;
}

/** Stands in for a block whose view has failed. The block itself stays as it is. */
export function FailedBlock({ clientId, name, onChange }: FailedBlockProps) {
  const block = useSelect((select) => select(blockEditorStore).getBlock(clientId), [clientId]);
  const [failed] = useState(block);
  useEffect(() => {
    if (block !== failed) onChange();
  }, [block, failed, onChange]);
  const type = getBlockType(name);
  return <Warning icon={type?.icon} message={__('Problem displaying block')} title={type?.title} />;
}
