import { trimEnd } from 'es-toolkit';
import { Fragment, type ReactNode } from 'react';

const pattern =
  /^[\w!#$%&'*+\-/=?^{|}~](\.?[\w!#$%&'*+\-/=?^`{|}~])*@[a-z\d](-*\.?[a-z\d])*\.[a-z](-?[a-z\d])+$/i;

/** Whether a word becomes a link. Stored posts rely on it, so it is no question of taste. */
function isEmailAddress(word: string): boolean {
  if (word.length > 254 || !pattern.test(word)) return false;
  const [name = '', host = ''] = word.split('@');
  return name.length <= 64 && host.split('.').every((label) => label.length <= 63);
}

const punctuation = [...'.,/#!$%^&*;:{}=-_`~()]['];

/**
 * A text in which each e-mail address is a link. Punctuation behind an address is no part of the
 * link's text, but of its target: stored posts have it so.
 */
export const renderEmail = (text: string): ReactNode =>
  text.split(/(\s+)/).map((word, index) => {
    const address = trimEnd(word, punctuation);
    if (!isEmailAddress(address)) return word;
    return (
      // biome-ignore lint/suspicious/noArrayIndexKey: the words are written once, and stay in order.
      <Fragment key={index}>
        <a href={`mailto:${word}`}>{address}</a>
        {word.slice(address.length)}
      </Fragment>
    );
  });
