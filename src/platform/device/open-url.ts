import { Linking } from 'react-native';
import { getProtocol, isValidProtocol } from '@/platform';

/** Has the phone open the address; false when no application can, or when it would run a script. */
export async function openURL(url: string): Promise<boolean> {
  if (!isValidProtocol(getProtocol(url)) || !(await Linking.canOpenURL(url))) return false;
  await Linking.openURL(url);
  return true;
}
