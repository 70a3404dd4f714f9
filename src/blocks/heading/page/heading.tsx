import { inElement } from '../../page/text-element';
import { HeadingEdit } from '../edit/heading';

export const HeadingPageEdit = inElement(HeadingEdit, ({ level }) => `h${level}`);
