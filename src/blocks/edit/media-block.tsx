import { BlockControls, type EditProps } from '@/canvas';
import { ToolbarButton, ToolbarGroup } from '@/controls';
import { blockEditorStore } from '@/document';
import { glyphs } from '@/icons';
import { useDispatch, useSelect } from '@/platform';

type SelectedBlock = Pick<EditProps, 'clientId' | 'isSelected'>;

/** The attribute of a selected block whose text has the caret. */
export const useSelectedText = (isSelected: boolean): string | undefined =>
  useSelect(
    (select) =>
      isSelected ? select(blockEditorStore).getSelectionStart().attributeKey : undefined,
    [isSelected],
  );

/** Which part of a selected block a person is at: what it shows, or the text below. */
export function useMediaSelection({ clientId, isSelected }: SelectedBlock) {
  const { selectionChange } = useDispatch(blockEditorStore);
  const text = useSelectedText(isSelected);
  return {
    isMediaSelected: isSelected && text !== 'caption',
    /** Selects the media, which takes the caret out of the caption. */
    selectMedia: () => void selectionChange(clientId),
  };
}

interface ReplaceButtonProps {
  readonly title: string;
  readonly onClick: () => void;
}

/** The button in the block's toolbar that asks for another file. */
export const ReplaceButton = (button: ReplaceButtonProps) => (
  <BlockControls>
    <ToolbarGroup>
      <ToolbarButton icon={glyphs.replace} {...button} />
    </ToolbarGroup>
  </BlockControls>
);
