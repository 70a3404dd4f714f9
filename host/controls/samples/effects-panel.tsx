/*
 * Runs the shadow panel in the shared panel sample, with three theme presets and an inherited
 * shadow.
 */
import { EffectsPanel } from '@/page';
import type { SampleProps } from '../samples';
import { StylePanelSample } from '../style-panel-sample';

const presets = {
  theme: [
    { name: 'Near', slug: 'near', shadow: '0 2px 4px rgb(0 0 0 / 40%)' },
    { name: 'Far', slug: 'far', shadow: '0 8px 16px rgb(0 0 0 / 30%)' },
    { name: 'Edge', slug: 'edge', shadow: '4px 4px 0 #1d2b36' },
  ],
};
/**
 * The last part is a slug from the list above, so near leads to 0 2px 4px.
 */
const inherited = { shadow: 'var:preset|shadow|near' };

/** The shadow of something. */
export default (props: SampleProps) => (
  <StylePanelSample
    {...props}
    inherited={inherited}
    panel={EffectsPanel}
    settings={{ shadow: { presets } }}
  />
);
