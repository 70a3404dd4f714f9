import { Appearance } from 'react-native';
import { choosePhone } from '@/platform/device';
import './native-places';

/** Makes the browser the phone that the page's address asks for: `platform` and `scheme`. */
export function choosePhoneOf(settings: URLSearchParams): void {
  if (settings.get('platform') === 'ios') choosePhone('ios');
  const scheme = settings.get('scheme');
  if (scheme === 'light' || scheme === 'dark') Appearance.setColorScheme(scheme);
}
