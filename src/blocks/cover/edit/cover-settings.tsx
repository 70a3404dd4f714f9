import { useMemo } from 'react';
import { type MediaItem, readFocalPoint } from '@/blocks';
import type { EditProps } from '@/canvas';
import {
  type Action,
  ActionRow,
  BottomSheet,
  PanelBody,
  RangeControl,
  RowArrow,
  ToggleControl,
  UnitControl,
  useCustomUnits,
} from '@/controls';
import { useSetting } from '@/document';
import {
  FittedMedia,
  FocalPointMark,
  IMAGE_DEFAULT_FOCAL_POINT,
  type UploadFlags,
  useMovingPoint,
} from '@/media';
import {
  type FocalPointParams,
  InspectorControls,
  PanelColorGradientSettings,
  useSettingsNavigation,
  useTrial,
} from '@/panels';
import { __ } from '@/platform';
import { useMobileGlobalStylesColors } from '@/styles';
import { VIDEO_BACKGROUND_TYPE } from '../background-type';
import {
  COVER_DEFAULT_HEIGHT,
  COVER_MAX_HEIGHT,
  getLeastHeight,
  getOverlayColorChange,
  getOverlayGradientChange,
  getUnitChange,
  NO_OVERLAY,
} from '../changes';
import type { CoverAttributes } from '../saved-form';
import type { CompleteChange } from './cover-look';
import { useOverlay } from './cover-look';

interface CoverSettingsProps
  extends Pick<EditProps<CoverAttributes>, 'clientId' | 'attributes' | 'setAttributes'> {
  readonly complete: CompleteChange;
}

export interface CoverMediaProps extends CoverSettingsProps, UploadFlags {
  readonly clearAction: Action;
  readonly openMediaOptions: () => void;
  /** Gets the picture when it has been edited. */
  readonly onEditMedia: (media: MediaItem) => void;
}

export function CoverSettingsPanel(props: CoverMediaProps) {
  const { attributes, setAttributes, complete, openMediaOptions } = props;
  const { url, dimRatio } = attributes;
  return (
    <InspectorControls>
      <PanelBody title={__('Media')}>
        {url ? (
          <CoverMedia {...props} url={url} />
        ) : (
          <ActionRow label={__('Add image or video')} onPress={openMediaOptions} />
        )}
      </PanelBody>
      <CoverOverlayPanel {...props} />
      {url && (
        <PanelBody>
          <RangeControl
            label={__('Opacity')}
            max={100}
            min={0}
            onChange={(ratio) => setAttributes(complete({ dimRatio: ratio }))}
            separatorType="topFullWidth"
            value={dimRatio}
          />
        </PanelBody>
      )}
      <CoverHeight {...props} />
    </InspectorControls>
  );
}

/** The picture or film with its spot, and what can be done with it. */
function CoverMedia(props: CoverMediaProps & { readonly url: string }) {
  const { url, attributes, setAttributes, clearAction } = props;
  const { hasParallax, backgroundType } = attributes;
  const focalPoint = readFocalPoint(attributes.focalPoint);
  const isVideo = backgroundType === VIDEO_BACKGROUND_TYPE;
  const point = useMovingPoint(focalPoint);
  return (
    <>
      <FittedMedia
        image={{
          editButton: true,
          highlightSelected: false,
          isSelected: true,
          isUploadFailed: props.isUploadFailed,
          isUploadInProgress: props.isUploadInProgress,
          onSelectMediaUploadOption: props.onEditMedia,
          openMediaOptions: props.openMediaOptions,
          mediaPickerOptions: [clearAction],
        }}
        isVideo={isVideo}
        mostHeight={150}
        url={url}
      >
        {!hasParallax && <FocalPointMark point={point} />}
      </FittedMedia>
      <FocalPointCell
        disabled={hasParallax}
        focalPoint={focalPoint}
        isVideo={isVideo}
        onFocalPointChange={(chosen) => setAttributes({ focalPoint: chosen })}
        url={url}
      />
      {!isVideo && (
        <ToggleControl
          checked={hasParallax === true}
          label={__('Fixed background')}
          onChange={(isFixed) =>
            setAttributes({
              hasParallax: isFixed,
              focalPoint: isFixed ? undefined : IMAGE_DEFAULT_FOCAL_POINT,
            })
          }
        />
      )}
      <ActionRow isDestructive label={clearAction.label} onPress={clearAction.onPress} />
    </>
  );
}

interface FocalPointCellProps extends FocalPointParams {
  readonly disabled?: boolean;
}

function FocalPointCell({ disabled, ...params }: FocalPointCellProps) {
  const { navigate } = useSettingsNavigation();
  return (
    <BottomSheet.Cell
      disabled={disabled}
      label={__('Edit focal point')}
      leftAlign
      onPress={() => navigate('FocalPoint', params)}
    >
      <RowArrow />
    </BottomSheet.Cell>
  );
}

function CoverOverlayPanel({ clientId, attributes, setAttributes, complete }: CoverSettingsProps) {
  const palette = useMobileGlobalStylesColors();
  const gradients = useMobileGlobalStylesColors('gradients');
  const { color, gradient } = useOverlay(attributes);
  const { tryOut, keep } = useTrial(clientId, setAttributes);
  // The colour screen keeps these functions while the cover changes.
  const answers = useMemo(() => {
    const show = (changes: Partial<CoverAttributes>) => tryOut(complete(changes));
    return {
      onColorChange: (value?: string) =>
        show(value ? getOverlayColorChange(value, palette) : NO_OVERLAY),
      onGradientChange: (value?: string) =>
        show(value ? getOverlayGradientChange(value, gradients) : NO_OVERLAY),
      onColorCleared: () => show(NO_OVERLAY),
      onComplete: keep,
    };
  }, [complete, tryOut, keep, palette, gradients]);
  return (
    <PanelColorGradientSettings
      settings={[{ label: __('Color'), colorValue: color, gradientValue: gradient, ...answers }]}
      title={__('Overlay')}
    />
  );
}

const heights = { px: 430, em: 20, rem: 20, vw: 20, vh: 50 };

function CoverHeight({ attributes, setAttributes }: CoverSettingsProps) {
  const { minHeight, minHeightUnit = 'px' } = attributes;
  const units = useCustomUnits({
    availableUnits: useSetting('spacing.units') ?? Object.keys(heights),
    defaultValues: heights,
  });
  return (
    <PanelBody title={__('Dimensions')}>
      <UnitControl
        key={minHeightUnit}
        label={__('Minimum height')}
        max={COVER_MAX_HEIGHT}
        min={getLeastHeight(minHeightUnit)}
        onChange={(height) => {
          if (minHeight || height !== COVER_DEFAULT_HEIGHT) setAttributes({ minHeight: height });
        }}
        onUnitChange={(unit) => setAttributes(getUnitChange(attributes, unit))}
        unit={minHeightUnit}
        units={units}
        value={minHeight || COVER_DEFAULT_HEIGHT}
      />
    </PanelBody>
  );
}
