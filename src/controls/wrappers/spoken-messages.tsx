import { debounce } from 'es-toolkit';
import { useState } from 'react';
import { createHigherOrderComponent } from '@/platform';
import { announce } from '@/platform/device';

/** Has the screen reader say the message. Phones know no politeness: it comes at once. */
export const speak = (message: string, _politeness?: string): void => announce(message);

/** Hands a component `speak`, and `debouncedSpeak` for what changes with every key. */
export const withSpokenMessages = createHigherOrderComponent(
  (Component) => (props) => {
    const [debouncedSpeak] = useState(() => debounce(speak, 500));
    return <Component {...props} debouncedSpeak={debouncedSpeak} speak={speak} />;
  },
  'withSpokenMessages',
);
