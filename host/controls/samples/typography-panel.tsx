/*
 * Hands the typography panel to the shared style panel sample, with its text settings switched on
 * and a font and line height that count as given by the theme.
 */
import { TypographyPanel } from '@/page';
import type { SampleProps } from '../samples';
import { StylePanelSample } from '../style-panel-sample';

const settings = {
  typography: {
    customFontSize: true,
    fontStyle: true,
    fontWeight: true,
    letterSpacing: true,
    lineHeight: true,
    textColumns: true,
    textDecoration: true,
    textTransform: true,
  },
};
const inherited = { typography: { fontFamily: 'var:preset|font-family|book', lineHeight: 1.6 } };

/** What texts look like. */
export default (props: SampleProps) => (
  <StylePanelSample {...props} inherited={inherited} panel={TypographyPanel} settings={settings} />
);
