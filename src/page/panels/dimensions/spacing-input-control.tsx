import { useState } from 'react';
import { blockEditorStore } from '@/document';
import { glyphs } from '@/icons';
import { Button, Flex, FlexItem } from '@/page/controls';
import { __, sprintf, useSelect } from '@/platform';
import { LABELS } from '@/styles';
import { CustomSpacing, SpacingList, SpacingSlider } from './spacing-fields';
import {
  findPresetValue,
  fitOnSlider,
  isCustomSpacing,
  type SpacingOption,
  showSpacing,
} from './spacing-options';

export interface SpacingInputControlProps {
  readonly spacingSizes: readonly SpacingOption[];
  /** The most frequent one where the sides differ. */
  readonly value?: string;
  readonly isMixed?: boolean;
  readonly side: keyof typeof LABELS;
  /** Gets nothing when the space is taken away. */
  readonly onChange: (value?: string) => void;
  /** What the space is for. */
  readonly type: string;
  readonly minimumCustomValue?: number;
}

/** Whether a length of one's own is set here. One that comes from elsewhere opens its field. */
function useCustomMode(value: string | undefined) {
  const [isCustom, setCustom] = useState(false);
  const [former, setFormer] = useState<string>();
  if (value !== former) {
    setFormer(value);
    if (isCustomSpacing(value)) setCustom(true);
  }
  return [isCustom, setCustom] as const;
}

const name = 'components-spacing-sizes-control__';

/** One space: from those of the theme, or a length of one's own. */
export function SpacingInputControl(props: SpacingInputControlProps) {
  const { spacingSizes: options, side, value, isMixed = false, onChange, type } = props;
  const [isCustom, setCustom] = useCustomMode(findPresetValue(value, options));
  const isCustomAllowed = useSelect(
    (select) => !select(blockEditorStore).getSettings().disableCustomSpacingSizes,
    [],
  );
  const shown = showSpacing(options, value, isMixed);
  const hasSlider = fitOnSlider(options);
  const Presets = hasSlider ? SpacingSlider : SpacingList;
  const field = {
    label: sprintf(__('%1$s %2$s'), LABELS[side], type.toLowerCase()),
    shown,
    onChange,
  };
  const isAll = side === 'all';
  return (
    <Flex align="end">
      <FlexItem isBlock>
        {/* As high without a name: the field below must not move when it gets one. */}
        <Flex
          className={isAll ? undefined : `${name}side-labels`}
          justify="space-between"
          style={{ minHeight: 22 }}
        >
          {!isAll && <span className={`${name}side-label page-label`}>{LABELS[side]}</span>}
          {hasSlider && !isCustom && shown.name && (
            <span className={`${name}hint-${isAll ? 'all' : 'single'} page-label`}>
              {shown.name}
            </span>
          )}
        </Flex>
        {isCustom ? (
          <CustomSpacing {...field} isMixed={isMixed} min={props.minimumCustomValue} />
        ) : (
          <Presets {...field} options={options} />
        )}
      </FlexItem>
      {isCustomAllowed && (
        <Button
          className={`${name}custom-toggle-${isAll ? 'all' : 'single'}`}
          icon={glyphs.settings}
          isPressed={isCustom}
          label={isCustom ? __('Use size preset') : __('Set custom size')}
          onClick={() => setCustom(!isCustom)}
        />
      )}
    </Flex>
  );
}
