import { useRef, useState } from 'react';
import { Image } from 'react-native';
import { noticesStore } from '@/notices';
import { __, isURL, useDispatch } from '@/platform';

/**
 * Gives a function for an address that somebody has typed. It takes the address once there is a
 * picture.
 */
export function useTypedAddress(take: (url: string) => void) {
  const { createErrorNotice } = useDispatch(noticesStore);
  const [awaited, setAwaited] = useState<string>();
  // By the time the picture comes, the person may have typed another address or picked a file.
  const latest = useRef<string>(undefined);

  function wait(url?: string) {
    latest.current = url;
    setAwaited(url);
  }
  function insert(url: string) {
    if (!isURL(url)) return void createErrorNotice(__('Invalid URL.'));
    const answer = (react: () => void) => () => {
      if (latest.current !== url) return;
      wait();
      react();
    };
    wait(url);
    Image.getSize(
      url,
      answer(() => take(url)),
      answer(() => void createErrorNotice(__('Image file not found.'))),
    );
  }
  return { insert, isLoading: awaited !== undefined, forget: () => wait() };
}
