/*
 * Shows many web controls that share one record of values, keyed by label. A control reads its
 * entry and writes it back through set, which reports the label with the value and then stores it.
 * The helpers field and choice make the usual props for this, and controls with differently named
 * props, such as checked, values or isPressed, are tied to the record by hand.
 */
import { useState } from 'react';
import { glyphs } from '@/icons';
import {
  BorderBoxControl,
  BoxControl,
  Button,
  ButtonGroup,
  ColorPalette,
  CustomSelectControl,
  Dropdown,
  DuotonePicker,
  GradientPicker,
  Menu,
  MenuItem,
  NumberControl,
  PanelBody,
  Placeholder,
  RangeControl,
  SelectControl,
  TabPanel,
  TextareaControl,
  TextControl,
  ToggleControl,
  ToggleGroupControl,
  ToggleGroupControlOptionIcon,
  ToolsPanel,
  ToolsPanelItem,
  Tooltip,
  UnitControl,
} from '@/page/controls';
import { usePreferredColorScheme } from '@/platform/device';
import type { SampleProps } from '../samples';

/**
 * The colours are grouped under a name. The palette and the border control take the groups, while
 * the duotone picker takes the list inside the first one.
 */
const colors = [
  {
    name: 'Theme',
    colors: [
      { name: 'Sea', slug: 'sea', color: '#1f7f9b' },
      { name: 'Sand', slug: 'sand', color: '#f2e3c6' },
    ],
  },
];
const gradients = [
  { name: 'Dusk', slug: 'dusk', gradient: 'linear-gradient(135deg,#1f7f9b 0%,#f2e3c6 100%)' },
];
const duotones = [{ name: 'Shore', slug: 'shore', colors: ['#123d4a', '#f2e3c6'] }];
/**
 * These entries are identified by key and name, where the plain select is given value and label,
 * so this list and sides cannot be exchanged.
 */
const weights = [
  { key: 'light', name: 'Light', weight: 300 },
  { key: 'bold', name: 'Bold', weight: 700 },
];
/**
 * Serves two controls: the select takes the list as its options, and the toggle group spreads each
 * entry, icon included, over an option of its own.
 */
const sides = [
  { value: 'left', label: 'Left', icon: glyphs.justifyLeft },
  { value: 'right', label: 'Right', icon: glyphs.justifyRight },
];

/** The controls of an editor in a web page. Each reports its name with what was chosen. */
export default function PageControlsSample({ report }: SampleProps) {
  // A label without an entry reads as undefined. The values are untyped because the controls store
  // different things, such as a string for Width and a boolean for Wrap.
  const [values, setValues] = useState<Record<string, any>>({ Width: '650px', Color: '#1f7f9b' });
  // Goes into the CSS color-scheme, on which the system colour Canvas and the browser's own form
  // fields depend.
  const colorScheme = usePreferredColorScheme();
  // Called twice: set('Layout') gives a handler, and set('Layout')('Flex') reports ['Layout',
  // 'Flex'] and stores it. The updater merges into the latest record, so two changes in one event
  // both remain. A deselected tool stores undefined, for which hasValue is false just as for a
  // label never set.
  const set = (label: string) => (value: unknown) => {
    report([label, value]);
    setValues((former) => ({ ...former, [label]: value }));
  };
  // The label is both the visible text and the key, so two fields with the same label would share
  // one value.
  const field = (label: string) => ({ label, value: values[label], onChange: set(label) });
  // Leaves out the label, for the pickers in the tabs, whose titles already name them.
  const choice = (label: string) => ({ value: values[label], onChange: set(label) });
  return (
    <div style={{ colorScheme, overflow: 'auto', flex: 1, background: 'Canvas' }}>
      <PanelBody title="Fields">
        <UnitControl {...field('Width')} help="Of the whole column." min={0} />
        <NumberControl {...field('Columns')} max={6} min={1} />
        <RangeControl {...field('Size')} max={10} min={0} />
        <TextControl {...field('Text')} placeholder="Nothing yet" />
        <TextareaControl {...field('Style')} />
        <ToggleControl checked={values.Wrap} label="Wrap" onChange={set('Wrap')} />
        <SelectControl {...field('List')} options={sides} />
        <CustomSelectControl {...field('Weight')} options={weights} />
        <ToggleGroupControl {...field('Side')}>
          {sides.map((side) => (
            <ToggleGroupControlOptionIcon key={side.value} {...side} />
          ))}
        </ToggleGroupControl>
        <BoxControl label="Padding" onChange={set('Padding')} values={values.Padding} />
        <BorderBoxControl {...field('Border')} colors={colors} enableAlpha enableStyle />
      </PanelBody>
      <PanelBody title="Colors">
        <TabPanel
          tabs={[
            { name: 'color', title: 'Solid' },
            { name: 'gradient', title: 'Gradient' },
            { name: 'duotone', title: 'Duotone' },
          ]}
        >
          {({ name }) => {
            // The names tested here must match those in tabs, because a name that fits neither
            // test falls through to the duotone picker.
            if (name === 'color')
              return <ColorPalette {...choice('Color')} colors={colors} enableAlpha />;
            if (name === 'gradient')
              return <GradientPicker {...choice('Gradient')} gradients={gradients} />;
            // Gets two lists: single colours, here Sea and Sand, and ready pairs, here Shore.
            return (
              <DuotonePicker
                {...choice('Duotone')}
                colorPalette={colors[0].colors}
                duotonePalette={duotones}
              />
            );
          }}
        </TabPanel>
      </PanelBody>
      <ToolsPanel label="Tools" resetAll={() => setValues({})}>
        {['Height', 'Gap'].map((label) => (
          <ToolsPanelItem
            key={label}
            hasValue={() => Boolean(values[label])}
            isShownByDefault={label === 'Height'}
            label={label}
            onDeselect={() => set(label)(undefined)}
          >
            <UnitControl {...field(label)} />
          </ToolsPanelItem>
        ))}
      </ToolsPanel>
      <PanelBody title="Buttons">
        <Tooltip text="It changes nothing yet.">
          <Button onClick={() => set('Help')(true)}>Help</Button>
        </Tooltip>
        <ButtonGroup aria-label="Layout">
          {['Flow', 'Flex'].map((name) => (
            <Button
              key={name}
              isPressed={values.Layout === name}
              onClick={() => set('Layout')(name)}
            >
              {name}
            </Button>
          ))}
        </ButtonGroup>
        <Dropdown
          label="Menu"
          renderContent={({ onClose }) => (
            <Menu label="Menu">
              <MenuItem
                icon={values.Mark && glyphs.check}
                info="On every block"
                isSelected={values.Mark}
                onClick={() => set('Mark')(!values.Mark)}
                role="menuitemcheckbox"
                shortcut="Ctrl+M"
              >
                Mark
              </MenuItem>
              <MenuItem onClick={onClose}>Close</MenuItem>
            </Menu>
          )}
          renderToggle={({ isOpen, onToggle }) => (
            <Button aria-expanded={isOpen} onClick={onToggle} variant="secondary">
              Menu
            </Button>
          )}
        />
        <Placeholder icon={glyphs.blockTable} instructions="Say how large it is." label="Table">
          <Button onClick={() => set('Table')(true)} variant="primary">
            Create
          </Button>
        </Placeholder>
      </PanelBody>
    </div>
  );
}
