import { DimensionsPanel } from '@/page';
import type { SampleProps } from '../samples';
import { StylePanelSample } from '../style-panel-sample';

const settings = {
  dimensions: { minHeight: true },
  parentLayout: { type: 'flex', allowSizingOnChildren: true },
  spacing: { blockGap: true, margin: { sides: ['top', 'bottom'] }, padding: true },
};
const inherited = { spacing: { padding: 'var:preset|spacing|40' } };

/** How large something is, and the space in it and around it. */
export default (props: SampleProps) => (
  <StylePanelSample {...props} inherited={inherited} panel={DimensionsPanel} settings={settings} />
);
