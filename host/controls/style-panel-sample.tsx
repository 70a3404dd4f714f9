import { toMerged } from 'es-toolkit';
import {
  type ComponentType,
  type CSSProperties,
  type ReactNode,
  useLayoutEffect,
  useState,
} from 'react';
import { type BlockStyleObject, blockEditorStore } from '@/document';
import { EditorStyles, type StylePanelProps } from '@/page';
import { useDispatch } from '@/platform';
import { usePreferredColorScheme } from '@/platform/device';
import { type BlockStyleSettings, compileCSS, type SiteStyles } from '@/styles';
import { useGlobalStylesOutputWithConfig } from '@/styles/sheet';
import { siteTheme } from '../site/theme';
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

const page: CSSProperties = {
  display: 'flex',
  flexWrap: 'wrap',
  alignContent: 'flex-start',
  alignItems: 'flex-start',
  flex: 1,
  overflow: 'auto',
  background: 'Canvas',
};
/** In sight while somebody goes through the settings. */
const canvas: CSSProperties = {
  flex: '2 1 300px',
  position: 'sticky',
  top: 0,
  zIndex: 1,
  maxHeight: '40vh',
  overflow: 'auto',
};
const sidebar: CSSProperties = { flex: '1 1 300px', minWidth: 0 };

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
  const colorScheme = usePreferredColorScheme();
  const { updateSettings } = useDispatch(blockEditorStore);
  useLayoutEffect(
    () => void updateSettings({ __experimentalFeatures: siteTheme.settings }),
    [updateSettings],
  );
  const [styles = []] = useGlobalStylesOutputWithConfig(siteTheme);
  const worn: SiteStyles = toMerged(inherited, value);
  return (
    <div style={{ ...page, colorScheme }}>
      <EditorStyles styles={[...styles, wear(worn), { css: worn.css }]} />
      <div className="editor-styles-wrapper" style={canvas}>
        {renderWearer?.(worn) ?? (
          <div className="wearer">
            Tide and <a href="#wearer">time</a>
          </div>
        )}
      </div>
      <div style={sidebar}>
        <Panel
          inheritedValue={worn}
          onChange={(next) => {
            report(next);
            setValue(next);
          }}
          settings={settings}
          value={value}
        />
      </div>
    </div>
  );
}
