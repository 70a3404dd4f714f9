import { debounce } from 'es-toolkit';
import { useState } from 'react';
import { createHigherOrderComponent, speak } from '@/platform';

/** Hands a component `speak`, and `debouncedSpeak` for what changes with every key. */
export const withSpokenMessages = createHigherOrderComponent(
  (Component) => (props) => {
    const [debouncedSpeak] = useState(() => debounce(speak, 500));
    return <Component {...props} debouncedSpeak={debouncedSpeak} speak={speak} />;
  },
  'withSpokenMessages',
);
