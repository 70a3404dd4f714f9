import { useEffect, useState } from 'react';
import { isLinkAddress } from '@/platform';
import { readClipboard } from '@/platform/device';

/** An address on the clipboard that can become a link without a question. */
export async function readCopiedLink(): Promise<string | undefined> {
  const text = await readClipboard().catch(() => '');
  return isLinkAddress(text) ? text : undefined;
}

/** The address on the clipboard, read once. */
export function useCopiedLink(): string | undefined {
  const [url, setURL] = useState<string>();
  useEffect(() => void readCopiedLink().then(setURL), []);
  return url;
}
