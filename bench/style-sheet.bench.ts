// How long a theme takes to become the style sheets of a page.
import type { BlockType } from '@/content';
import { writeSheets } from '@/styles/sheet/output';
import { median, report } from './measure';

const times = <Item>(count: number, make: (index: number) => Item) =>
  Array.from({ length: count }, (_, index) => make(index));

/**
 * The cast is needed because these objects have just three fields. A field that the writing of
 * sheets starts to need has to be added here too. Every third type has a layout, which makes 34 of
 * 100.
 */
const types = times(
  100,
  (index) =>
    ({
      name: `site/block-${index}`,
      selectors: {},
      supports: {
        __experimentalLayout: index % 3 === 0,
        typography: { __experimentalSelector: 'p, li' },
      },
    }) as unknown as BlockType,
);
/**
 * The sizes serve twice below, for fonts and for spacing: 80 colours and two times 60 sizes are
 * the 200 presets of the report.
 */
const presets = {
  colors: times(80, (index) => ({ slug: `shade-${index}`, color: `hsl(${index} 50% 50%)` })),
  sizes: times(60, (index) => ({ slug: `size${index}`, size: `${1 + index / 10}rem` })),
};
const style = {
  color: { text: 'var:preset|color|shade-7', background: '#fff' },
  typography: { fontSize: '2rem', lineHeight: 1.5 },
  spacing: { padding: { top: '1em', bottom: '1em' }, blockGap: '1em' },
  border: { radius: '4px' },
};
const layout = (name: string) => ({
  name,
  className: `is-layout-${name}`,
  displayMode: name,
  spacingStyles: [{ selector: ' > *', rules: { margin: null } }],
});

const settings = {
  color: { palette: { theme: presets.colors } },
  typography: { fluid: true, fontSizes: { theme: presets.sizes } },
  spacing: { spacingSizes: { theme: presets.sizes } },
  layout: { contentSize: '40rem', definitions: ['block', 'flex', 'grid'].map(layout) },
};
/**
 * The same style stands at the root, for two elements, and for each block and its links, which
 * gives 203 places to write.
 */
const styles = {
  ...style,
  elements: { link: style, heading: style },
  blocks: Object.fromEntries(
    types.map(({ name }) => [name, { ...style, elements: { link: style } }]),
  ),
};

const options = { hasBlockGapSupport: true, hasFallbackGapSupport: false };
/**
 * Settings and styles are made beforehand, so the clock covers the writing alone. There is no
 * warm-up; the median keeps a few slow first runs from counting.
 */
const samples = times(50, () => {
  const start = performance.now();
  writeSheets({ settings, styles }, types, options);
  return performance.now() - start;
});
report('200 presets and 100 block types, in ms', median(samples), 20);
