/*
 * Shows the colour panel with each of the listed settings turned on.
 */
import { ColorPanel } from '@/page';
import type { SampleProps } from '../samples';
import { StylePanelSample } from '../style-panel-sample';

const settings = {
  color: { background: true, caption: true, custom: true, heading: true, link: true, text: true },
};
/**
 * The inherited colour is a reference to the preset ink, not a colour value.
 */
const inherited = { color: { text: 'var:preset|color|ink' } };

/** The colours of something, and of the elements inside. */
export default (props: SampleProps) => (
  <StylePanelSample {...props} inherited={inherited} panel={ColorPanel} settings={settings} />
);
