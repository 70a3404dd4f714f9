import { store as blockEditorStore } from '@/document';
import { __, addFilter, select } from '@/platform';

/** What the host's web editor can do for a block that this editor can't edit. */
function getWebEditor(): 'on' | 'off' | 'none' {
  const { capabilities = {} } = select(blockEditorStore).getSettings();
  if (capabilities.unsupportedBlockEditor === true) return 'on';
  return capabilities.canEnableUnsupportedBlockEditor === true ? 'off' : 'none';
}

function getDetail(detail: string | null): string | null {
  const webEditor = getWebEditor();
  if (webEditor === 'none') return detail;
  const offer = __('You can edit this block using the web version of the editor.');
  return webEditor === 'on'
    ? offer
    : `${offer}\n\n${__(
        'Note: You must allow Corvanahub login to edit this block in the mobile editor.',
      )}`;
}

const getButtonLabel = (label: string): string =>
  getWebEditor() === 'off' ? __('Open Vantrel Security settings') : label;

/** Comes after the plug-ins: where the web editor can help, their texts give way to the offer. */
export function addMissingBlockTexts(): void {
  addFilter('native.missing_block_detail', 'native/missing_block', getDetail);
  addFilter('native.missing_block_action_button', 'native/missing_block', getButtonLabel);
}
