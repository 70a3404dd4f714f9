import Clipboard from '@react-native-clipboard/clipboard';

export const readClipboard = (): Promise<string> => Clipboard.getString();

export const writeClipboard = async (text: string): Promise<void> => Clipboard.setString(text);
