/*
 * Wraps the verse editor with `inElement`, which is always told `pre`.
 */
import { inElement } from '../../page/text-element';
import { VerseEdit } from '../edit/verse';

export const VersePageEdit = inElement(VerseEdit, () => 'pre');
