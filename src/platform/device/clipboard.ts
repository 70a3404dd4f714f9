import Clipboard from '@react-native-clipboard/clipboard';
import { isIOS } from './phone';

/**
 * An iPhone asks the person before it hands over what another application has copied. Where that is no address
 * of the web, which it tells without a question, nobody is asked for it.
 */
export async function readClipboard(): Promise<string> {
  if (isIOS() && !(await Clipboard.hasWebURL())) return '';
  return Clipboard.getString();
}

export const writeClipboard = async (text: string): Promise<void> => Clipboard.setString(text);
