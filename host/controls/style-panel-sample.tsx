/*
 * Runs a single style panel beside something that wears its result. What the panel hands back
 * becomes the state; laid over the inherited style, it is compiled to CSS for the wearer and goes
 * back into the panel as its inherited value.
 */
import { toMerged } from 'es-toolkit';
import { type ComponentType, type ReactNode, useLayoutEffect, useState } from 'react';
import { type BlockStyleObject, blockEditorStore } from '@/document';
import { EditorStyles, type StylePanelProps } from '@/page';
import { useDispatch } from '@/platform';
import { type BlockStyleSettings, compileCSS, type SiteStyles } from '@/styles';
import { useGlobalStylesOutputWithConfig } from '@/styles/sheet';
import { siteTheme } from '../site/theme';
import { PageFrame } from './page-frame';
import type { SampleProps } from './samples';

export interface StylePanelSampleProps extends SampleProps {
  readonly panel: ComponentType<StylePanelProps>;
  /** What may be set, beside the theme's presets. */
  readonly settings: Partial<BlockStyleSettings>;
  /** What the theme gives. */
  readonly inherited?: BlockStyleObject;
  /** Something else that wears the style. */
  readonly renderWearer?: (style: BlockStyleObject) => ReactNode;
}

/**
 * The first rule makes the border solid but without width, so that a width alone is enough to make
 * it visible. It has to come first: the rules after it have the same selector and win by their
 * order.
 */
const wear = (style: BlockStyleObject) => ({
  css: [
    '.wearer { outline: 1px dotted; border: 0 solid }',
    compileCSS(style, { selector: '.wearer' }),
    compileCSS(style.elements?.link, { selector: '.wearer a' }),
  ].join(''),
});

/** A style panel, and a box that wears what is set there. Reports each style. */
export function StylePanelSample(props: StylePanelSampleProps) {
  const { panel: Panel, inherited = {}, renderWearer, report } = props;
  const [value, setValue] = useState<BlockStyleObject>({});
  const settings = toMerged(siteTheme.settings!, props.settings) as BlockStyleSettings;
  const { updateSettings } = useDispatch(blockEditorStore);
  // `void` drops what the call returns, which React would otherwise take for a cleanup function.
  useLayoutEffect(
    () => void updateSettings({ __experimentalFeatures: siteTheme.settings }),
    [updateSettings],
  );
  const [styles = []] = useGlobalStylesOutputWithConfig(siteTheme);
  // What is set wins over what is inherited, but a member that is undefined leaves the inherited
  // one in place.
  const worn: SiteStyles = toMerged(inherited, value);
  const wearer = (
    <div className="wearer">
      Tide and <a href="#wearer">time</a>
    </div>
  );
  return (
    <>
      <EditorStyles styles={[...styles, wear(worn), { css: worn.css }]} />
      <PageFrame canvas={renderWearer?.(worn) ?? wearer}>
        <Panel
          inheritedValue={worn}
          onChange={(next) => {
            // Reports what was set by itself, before the theme's part is merged in.
            report(next);
            setValue(next);
          }}
          settings={settings}
          value={value}
        />
      </PageFrame>
    </>
  );
}
