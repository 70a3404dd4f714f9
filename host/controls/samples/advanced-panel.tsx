/*
 * Wraps the advanced panel in a titled body and gives the result to the style panel sample, with
 * empty settings.
 */
import { AdvancedPanel, type StylePanelProps } from '@/page';
import { PanelBody } from '@/page/controls';
import type { SampleProps } from '../samples';
import { StylePanelSample } from '../style-panel-sample';

const Panel = (props: StylePanelProps) => (
  <PanelBody title="Advanced">
    <AdvancedPanel {...props} />
  </PanelBody>
);

/** A person's own CSS. */
export default (props: SampleProps) => <StylePanelSample {...props} panel={Panel} settings={{}} />;
