import { Linking } from 'react-native';
import { getProtocol, isValidProtocol } from '@/platform';

/** Has the phone open the address; false when no application can, or when it would run a script. */
export async function openURL(url: string): Promise<boolean> {
  if (!isValidProtocol(getProtocol(url))) return false;
  try {
    await Linking.openURL(url);
    return true;
  } catch (failure) {
    // Asked beforehand, Android denies every application that the host's manifest doesn't name.
    if (await Linking.canOpenURL(url)) throw failure;
    return false;
  }
}
