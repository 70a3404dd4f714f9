import type { ReactNode } from 'react';

/** What stands before the number, and the number from its first digit or the sign before that. */
const pattern = /^(\D*?)([+(/]?\d.*)$/s;

/** A text in which the phone number is a link. It may say first whose or what number that is. */
export function renderPhone(text: string): ReactNode {
  const [, prefix, number] = pattern.exec(text) ?? [];
  if (!number) return text;
  const plus = number.startsWith('+') ? '+' : '';
  return (
    <>
      {prefix?.trim() && <span className="phone-prefix">{prefix}</span>}
      <a href={`tel:${plus}${number.replace(/\D/g, '')}`}>{number}</a>
    </>
  );
}
