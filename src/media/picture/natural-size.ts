import { useEffect, useState } from 'react';
import { Image } from 'react-native';
import { type Attributes, type Block, getBlockType } from '@/content';
import { createPostMemory, useTimer } from '@/platform';

type StoredBlock = Pick<Block, 'name' | 'attributes'>;

/** How large a picture is by itself, in pixels. */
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
const sizes = createPostMemory<string, NaturalSize>();

/** Where the same pictures were before: on the phone, or on the site in another size. */
const formerAddresses = createPostMemory<string, string>();

/**
 * To be called when the files of a block get other addresses and are the same files. What was shown of
 * them stays until the new address has something to show: a site may need a while for that.
 */
export function keepShowing({ name, attributes }: StoredBlock, changes: Attributes): void {
  const list = getBlockType(name)?.files?.list;
  const [before = [], after = []] = [list?.(attributes), list?.({ ...attributes, ...changes })];
  if (before.length !== after.length) return;
  for (const [index, { url }] of after.entries()) {
    const former = before[index].url;
    if (url && former && url !== former) formerAddresses.set(url, former);
  }
}

/** A picture of the phone has two addresses on the site at most: as it was uploaded, and in a size. */
const mostAddresses = 3;

function findLoaded(url: string): Picture | undefined {
  let address: string | undefined = url;
  for (let count = 0; address && count < mostAddresses; count++) {
    const size = sizes.get(address);
    if (size) return { url: address, size };
    address = formerAddresses.get(address);
  }
  return undefined;
}

/** In milliseconds, between two attempts to load a picture: the site may need a while for a new one. */
const firstPause = 2000;
const longestPause = 60_000;

/** What is to be shown for an address. A new picture has the place of the former one while it is loaded. */
export function usePicture(url: string): Picture {
  const [last, setLast] = useState<Picture>();
  const timer = useTimer();
  useEffect(() => {
    const size = sizes.get(url);
    if (size) return setLast({ url, size });
    let isWanted = true;
    let pause = firstPause;
    const load = () => Image.getSize(url, receive, fail);
    function receive(width: number, height: number) {
      if (!width || !height) return fail();
      const size = { width, height, aspectRatio: width / height };
      sizes.set(url, size);
      if (isWanted) setLast({ url, size });
    }
    function fail() {
      if (!isWanted) return;
      setLast({ url });
      if (pause > longestPause) return;
      timer.start(load, pause);
      pause *= 2;
    }
    load();
    return () => {
      isWanted = false;
      timer.stop();
    };
  }, [url, timer]);
  return findLoaded(url) ?? { url, size: last?.size };
}
