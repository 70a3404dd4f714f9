import { useState } from 'react';
import type { Content } from '../phone/host';

const delimiters = /(<!--.*?-->)/;

interface SavedPostProps {
  readonly content: Content;
  readonly close: () => void;
}

/** The post as the editor handed it over. */
export function SavedPost({ content: { html, title, changed, counts }, close }: SavedPostProps) {
  const parts = html.split(delimiters);
  const [copied, setCopied] = useState<string>();
  const copy = () => navigator.clipboard.writeText(html).then(() => setCopied(html));
  return (
    <>
      <header>
        <h2>{title || 'No title'}</h2>
        <button type="button" onClick={copy}>
          {copied === html ? 'Copied' : 'Copy'}
        </button>
        <button type="button" onClick={close}>
          Close
        </button>
      </header>
      <p>
        {changed ? 'Changed' : 'Not changed'} since it was last saved
        <br />
        Words: {counts.wordCount} · characters: {counts.characterCount} · paragraphs:{' '}
        {counts.paragraphCount} · blocks: {counts.blockCount}
      </p>
      <pre>
        {parts.map((part, index) =>
          // biome-ignore lint/suspicious/noArrayIndexKey: the parts of one text never move.
          index % 2 ? <i key={index}>{part}</i> : part,
        )}
      </pre>
    </>
  );
}
