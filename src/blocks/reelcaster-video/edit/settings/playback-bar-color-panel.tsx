import { isEmptyObject, pickBy } from 'es-toolkit';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { PanelBody, ToggleControl, useSettled } from '@/controls';
import { PanelColorGradientSettings } from '@/panels';
import { __, useTimer } from '@/platform';
import { PanelsRow } from './panels-row';
import type { VideoSettingsProps } from './settings-props';

const getColorRows = () =>
  [
    { name: 'seekbarColor', label: __('Main', 'vantrel-reelcaster-pkg') },
    { name: 'seekbarLoadingColor', label: __('Loaded', 'vantrel-reelcaster-pkg') },
    { name: 'seekbarPlayedColor', label: __('Progress', 'vantrel-reelcaster-pkg') },
  ] as const;

type BarColors = Partial<Record<ReturnType<typeof getColorRows>[number]['name'], string>>;

/** Milliseconds without another choice: each new colour loads the player again. */
const pause = 2000;

/** The colours as a person has chosen them. The block gets them a moment later, all at once. */
function useBarColors({ attributes, setAttributes }: VideoSettingsProps) {
  const chosen = useRef<BarColors>({});
  const [shown, setShown] = useState(chosen.current);
  const timer = useTimer();
  const settled = useSettled();
  const write = useEffectEvent(() => {
    const changes = pickBy(chosen.current, (color, name) => color !== attributes[name]);
    chosen.current = {};
    if (isEmptyObject(changes)) return;
    settled();
    setAttributes(changes);
  });
  // The sheet may close before that.
  useEffect(() => () => write(), []);
  return {
    colors: { ...attributes, ...shown },
    tryOut(change: BarColors) {
      timer.stop();
      chosen.current = { ...chosen.current, ...change };
      setShown((shown) => ({ ...shown, ...change }));
    },
    keep: () => timer.start(() => write(), pause),
  };
}

/** The colours of the bar below the film, on a page of its own. */
export function PlaybackBarColorPanel(props: VideoSettingsProps) {
  const { attributes, setAttributes } = props;
  const { useAverageColor: isDynamic } = attributes;
  const { colors, tryOut, keep } = useBarColors(props);
  return (
    <PanelsRow
      label={__('Playback Bar Color', 'vantrel-reelcaster-pkg')}
      value={
        isDynamic ? __('Dynamic', 'vantrel-reelcaster-pkg') : __('Manual', 'vantrel-reelcaster-pkg')
      }
    >
      <PanelBody>
        <ToggleControl
          checked={isDynamic}
          help={__('Playback bar colors adapt to the video as it plays.', 'vantrel-reelcaster-pkg')}
          label={__('Dynamic color', 'vantrel-reelcaster-pkg')}
          onChange={(useAverageColor) => setAttributes({ useAverageColor })}
        />
      </PanelBody>
      {!isDynamic && (
        <PanelColorGradientSettings
          settings={getColorRows().map(({ name, label }) => ({
            label,
            colorValue: colors[name] || undefined,
            onColorChange: (color = '') => tryOut({ [name]: color }),
            onColorCleared: () => tryOut({ [name]: '' }),
            onComplete: keep,
          }))}
        />
      )}
    </PanelsRow>
  );
}
