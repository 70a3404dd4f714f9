import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import { isOnPhone } from '../phone-files';

/** Of a picture as it is, in pixels. */
export interface NaturalSize {
  readonly width: number;
  readonly height: number;
  readonly aspectRatio: number;
}

interface Picture {
  readonly url: string;
  /** Absent as long as nothing can be shown. */
  readonly size?: NaturalSize;
}

/** By address: a picture that is scrolled back in has its height at once, and nothing jumps. */
const sizes = new Map<string, NaturalSize>();

/**
 * What is to be shown for an address. The phone's copy stays until that of the site has been loaded,
 * and any picture keeps the place of the former one until its own size is known.
 */
export function usePicture(url: string): Picture {
  const [last, setLast] = useState<Picture>();
  useEffect(() => {
    const size = sizes.get(url);
    if (size) return setLast({ url, size });
    let isWanted = true;
    const show = (size?: NaturalSize) => {
      if (isWanted) setLast((former) => ({ url, size: size ?? former?.size }));
    };
    const receive = (width: number, height: number) => {
      if (!width || !height) return show();
      const size = { width, height, aspectRatio: width / height };
      sizes.set(url, size);
      show(size);
    };
    Image.getSize(url, receive, () => show());
    return () => {
      isWanted = false;
    };
  }, [url]);

  const size = sizes.get(url);
  if (size) return { url, size };
  const isCopyThere = last && isOnPhone(last.url) && !isOnPhone(url);
  return isCopyThere ? last : { url, size: last?.size };
}
