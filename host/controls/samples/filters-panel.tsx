/*
 * Shows the filters panel with a picture that wears the chosen duotone. The same color settings go
 * to the panel and to the lookup in Picture, so a preset offered by the one can be resolved by the
 * other.
 */
import type { BlockStyleObject } from '@/document';
import { FiltersPanel } from '@/page';
import { getValueFromVariable, type SiteStyles } from '@/styles';
import { DuotoneFilter } from '@/styles/sheet';
import type { SampleProps } from '../samples';
import { StylePanelSample } from '../style-panel-sample';

const color = {
  custom: true,
  customDuotone: true,
  duotone: {
    theme: [
      { name: 'Shore', slug: 'shore', colors: ['#123d4a', '#f2e3c6'] },
      { name: 'Dusk', slug: 'dusk', colors: ['#2b1d42', '#ffb199'] },
    ],
  },
};

function Picture({ filter }: SiteStyles) {
  const colors = getValueFromVariable({ settings: { color } }, '', filter?.duotone);
  // Only a list of colours counts. Otherwise neither the filter element nor the reference to its
  // id is drawn, so the style never points to a missing filter.
  const isColored = Array.isArray(colors);
  return (
    <>
      {isColored && <DuotoneFilter colors={colors} id="duotone" />}
      <img
        alt="Lighthouse"
        className="wearer"
        src="media/lighthouse.svg"
        style={{ height: 200, filter: isColored ? 'url(#duotone)' : undefined }}
      />
    </>
  );
}

/** Two colours in place of those of a picture. */
export default (props: SampleProps) => (
  <StylePanelSample
    {...props}
    panel={FiltersPanel}
    renderWearer={(style: BlockStyleObject) => <Picture {...style} />}
    settings={{ color }}
  />
);
