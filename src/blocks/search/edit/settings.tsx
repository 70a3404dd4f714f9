import type { EditProps } from '@/canvas';
import { PanelBody, SelectControl, ToggleControl } from '@/controls';
import { InspectorControls } from '@/panels';
import { __ } from '@/platform';
import type { SearchAttributes } from '..';

const getPositions = () => [
  { value: 'button-inside', label: __('Button inside'), summary: __('Inside') },
  { value: 'button-outside', label: __('Button outside'), summary: __('Outside') },
  { value: 'no-button', label: __('No button'), summary: __('No button') },
];

type SettingsProps = Pick<EditProps<SearchAttributes>, 'attributes' | 'setAttributes'>;

export function SearchSettings({ attributes, setAttributes }: SettingsProps) {
  const { showLabel, buttonPosition, buttonUseIcon } = attributes;
  const positions = getPositions();
  return (
    <InspectorControls>
      <PanelBody title={__('Search settings')}>
        <ToggleControl
          checked={!showLabel}
          label={__('Hide search heading')}
          onChange={(isHidden) => setAttributes({ showLabel: !isHidden })}
        />
        <SelectControl
          hideCancelButton
          label={__('Button position')}
          onChange={(position) => setAttributes({ buttonPosition: position })}
          options={positions}
          summary={positions.find(({ value }) => value === buttonPosition)?.summary ?? ''}
          value={buttonPosition}
        />
        {buttonPosition !== 'no-button' && (
          <ToggleControl
            checked={buttonUseIcon}
            label={__('Use icon button')}
            onChange={(isIcon) => setAttributes({ buttonUseIcon: isIcon })}
          />
        )}
      </PanelBody>
    </InspectorControls>
  );
}
