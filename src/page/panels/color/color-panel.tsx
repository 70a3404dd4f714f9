import { clsx } from 'clsx';
import type { ReactNode } from 'react';
import { getAtPath } from '@/document';
import { Button, ColorIndicator, Dropdown, TabPanel, ToolsPanelItem } from '@/page/controls';
import { decodePreset } from '@/panels';
import { __, sprintf } from '@/platform';
import { getStyleMembers } from '../style-members';
import { StylePanel, type StylePanelProps } from '../style-panel';
import { ColorGradientControl } from './color-gradient-control';
import {
  type ColorChoice,
  type ColorItem,
  clearColors,
  getChoosable,
  getColorItems,
  getTabs,
  resetColors,
  setColor,
} from './color-items';

const byDefault: NonNullable<StylePanelProps['defaultControls']> = {
  text: true,
  background: true,
  link: true,
  heading: true,
  button: true,
  caption: true,
};

export interface ColorPanelProps extends StylePanelProps {
  /** Stands below the colours. */
  readonly children?: ReactNode;
}

/** The colours of something, and of the elements inside. */
export function ColorPanel(props: ColorPanelProps) {
  const { value, onChange, defaultControls = byDefault, children } = props;
  const { settings, show } = getStyleMembers(props);
  const { hasColors, hasGradients, ...choosable } = getChoosable(settings);
  const getOwn = ({ path }: ColorChoice) => decodePreset(settings, getAtPath(value, path));

  const renderChooser = (choice: ColorChoice) => {
    const shown = show(choice.path);
    const set = (color?: string) => onChange(setColor(value, choice, color, settings));
    const chosen = choice.isGradient
      ? { gradientValue: shown, onGradientChange: set }
      : { colorValue: shown, onColorChange: set };
    return (
      <ColorGradientControl
        {...choosable}
        {...chosen}
        enableAlpha
        // What the theme gives can't be taken away.
        clearable={shown === getOwn(choice)}
        headingLevel={3}
        showTitle={false}
      />
    );
  };

  return (
    <StylePanel
      {...props}
      className="color-block-support-panel"
      label={__('Color')}
      resetAllFilter={resetColors}
    >
      <div className="color-block-support-panel__inner-wrapper page-rows">
        {getColorItems(settings).map((item) => (
          <ToolsPanelItem
            key={item.key}
            className="block-editor-tools-panel-color-gradient-settings__item"
            hasValue={() => item.choices.some(getOwn)}
            isShownByDefault={Boolean(defaultControls[item.key])}
            label={item.label}
            onDeselect={() => onChange(clearColors(value, item))}
            panelId={props.panelId}
          >
            <ItemColors item={item} renderChooser={renderChooser} show={show} />
          </ToolsPanelItem>
        ))}
        {children}
      </div>
    </StylePanel>
  );
}

interface ItemColorsProps {
  readonly item: ColorItem;
  readonly show: (path: string) => string | undefined;
  readonly renderChooser: (choice: ColorChoice) => ReactNode;
}

const name = 'block-editor-panel-color-gradient-settings__';

/** A button that shows the colours of an item, and opens what others are chosen from. */
function ItemColors({ item, show, renderChooser }: ItemColorsProps) {
  const tabs = getTabs(item);
  // A gradient hides the colour below it.
  const isSeen = ({ replaces, isGradient, path }: ColorChoice) =>
    !replaces || (isGradient ? Boolean(show(path)) : !show(replaces));
  const first = tabs.find((tab) => !tab.disabled && isSeen(tab));
  return (
    <Dropdown
      className="block-editor-tools-panel-color-gradient-settings__dropdown"
      label={item.label}
      popoverProps={{ placement: 'left-start', offset: 36, shift: true }}
      renderContent={() => (
        <div className={`${name}dropdown-content`}>
          {tabs.length === 1 ? (
            renderChooser(tabs[0])
          ) : (
            <TabPanel initialTabName={first?.name} tabs={tabs}>
              {renderChooser}
            </TabPanel>
          )}
        </div>
      )}
      renderToggle={({ isOpen, onToggle }) => (
        <Button
          aria-expanded={isOpen}
          aria-label={sprintf(__('Color %s styles'), item.label)}
          className={clsx(`${name}dropdown`, isOpen && 'is-open')}
          onClick={onToggle}
        >
          <span className="page-indicators">
            {item.choices.filter(isSeen).map(({ name: choice, path }) => (
              <ColorIndicator key={choice} colorValue={show(path)} />
            ))}
          </span>
          <span className={`${name}color-name`} title={item.label}>
            {item.label}
          </span>
        </Button>
      )}
    />
  );
}
