import { BorderPanel } from '@/page';
import type { SampleProps } from '../samples';
import { StylePanelSample } from '../style-panel-sample';

const settings = { border: { color: true, radius: true, style: true, width: true } };
const inherited = { border: { radius: '6px' } };

/** The border of something, and how round its corners are. */
export default (props: SampleProps) => (
  <StylePanelSample {...props} inherited={inherited} panel={BorderPanel} settings={settings} />
);
