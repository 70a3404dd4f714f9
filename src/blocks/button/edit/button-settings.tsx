/*
 * Renders the native editor's settings for a button: its radius, width and link. The link's rows
 * come from one helper, so the separate sheet and the settings panel edit the same attributes
 * under the same labels. No state is held here: values are read from `attributes` at each render,
 * and changes go straight out through `setAttributes`.
 */
import type { EditProps } from '@/canvas';
import {
  BottomSheetSelectControl,
  CSS_UNITS,
  filterUnitsWithSettings,
  PanelBody,
  UnitControl,
} from '@/controls';
import { InspectorControls, LinkSettingsNavigation } from '@/panels';
import { __, _x } from '@/platform';
import type { ButtonAttributes } from '../saved-form';
import { readRadius } from './button-size';

type ButtonProps = Pick<EditProps<ButtonAttributes>, 'attributes' | 'setAttributes'>;

/** The link's rows, which stand in a sheet of their own and among the settings. */
const getLinkProps = ({ attributes, setAttributes }: ButtonProps) => ({
  url: attributes.url,
  rel: attributes.rel,
  linkTarget: attributes.linkTarget,
  setAttributes,
  hasPicker: true,
  options: {
    url: { label: __('Button Link URL'), placeholder: __('Add URL'), autoFocus: true },
    openInNewTab: { label: __('Open in new tab') },
    linkRel: {
      label: __('Link Rel'),
      placeholder: _x('None', 'Link rel attribute value placeholder'),
    },
  },
});

interface LinkSheetProps extends ButtonProps {
  readonly isVisible: boolean;
  readonly onClose: () => void;
}

/**
 * The remaining props go to `getLinkProps`, which picks what it needs, so a caller may pass more,
 * as `ButtonEdit` does.
 */
export function ButtonLinkSheet({ isVisible, onClose, ...button }: LinkSheetProps) {
  const unlink = {
    label: __('Remove link'),
    onPress() {
      // All three go in one update, so that no `rel` or target outlives the address it belonged
      // to.
      button.setAttributes({ url: undefined, rel: undefined, linkTarget: undefined });
      onClose();
    },
  };
  return (
    <LinkSettingsNavigation
      {...getLinkProps(button)}
      actions={[unlink]}
      isVisible={isVisible}
      onClose={onClose}
      showIcon
      withBottomSheet
    />
  );
}

const radiusUnits = filterUnitsWithSettings(['px', 'em', 'rem'], CSS_UNITS);

/**
 * A function, so that `Auto` is translated at render and not when the module loads.
 */
const getWidths = () => [
  { value: 0, label: __('Auto') },
  ...[25, 50, 75, 100].map((value) => ({ value, label: `${value}%` })),
];

export function ButtonSettings(button: ButtonProps) {
  const { attributes, setAttributes } = button;
  // 0 stands for Auto in the list but isn't stored: choosing it, or the present width once more,
  // sets undefined. With 50 set, choosing 50 clears it and choosing 75 stores 75.
  const { style, width = 0 } = attributes;
  // Where corners have radii of their own, this is the first one's, and the next change replaces
  // them all by a single length.
  const { value: radius, unit } = readRadius(style?.border?.radius);
  // Copies `style` and `border` so that their other settings survive. At 8px, a new value of 10
  // stores `10px`, while switching to em stores `8em`: the number isn't converted.
  const setRadius = (radius: string) =>
    setAttributes({ style: { ...style, border: { ...style?.border, radius } } });
  return (
    <InspectorControls>
      <PanelBody title={__('Border Settings')}>
        <UnitControl
          label={__('Border Radius')}
          max={50}
          min={0}
          onChange={(value) => setRadius(`${value}${unit}`)}
          onUnitChange={(unit) => setRadius(`${radius}${unit}`)}
          unit={unit}
          units={radiusUnits}
          value={radius}
        />
      </PanelBody>
      <PanelBody title={__('Width Settings')}>
        <BottomSheetSelectControl
          label={__('Button width')}
          onChange={(chosen) =>
            setAttributes({ width: chosen === width ? undefined : chosen || undefined })
          }
          options={getWidths()}
          value={width}
        />
      </PanelBody>
      <PanelBody title={__('Link Settings')}>
        <LinkSettingsNavigation {...getLinkProps(button)} />
      </PanelBody>
    </InspectorControls>
  );
}
