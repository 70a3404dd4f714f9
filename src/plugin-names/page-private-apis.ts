import * as pageNames from './page-private-names';
import { shut } from './private-apis';
import * as privateNames from './private-names';

/** The colour panel is that of a web page; the phone's opens in its sheet. */
export const pageBlockEditorApis = shut({ ...privateNames, ...pageNames });
