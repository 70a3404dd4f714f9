import { useEffect, useState } from 'react';
import { onKeyboard } from '@/platform/device';
import { HeaderToolbar } from './header-toolbar';

/** The bar at the foot of the screen; it knows whether the keyboard is up. */
export function Header() {
  const [isKeyboardVisible, setKeyboardVisible] = useState(false);
  useEffect(() => {
    const subscriptions = [
      onKeyboard('keyboardDidShow', () => setKeyboardVisible(true)),
      onKeyboard('keyboardDidHide', () => setKeyboardVisible(false)),
    ];
    return () => {
      for (const subscription of subscriptions) subscription.remove();
    };
  }, []);
  return <HeaderToolbar showKeyboardHideButton={isKeyboardVisible} />;
}
