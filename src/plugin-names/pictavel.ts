// What plug-ins take from the maker's own set of pictures, one by one.

import { glyphs } from '@/icons';
import { Pictavel } from '@/icons/pictavel';

export const { clipboard, noticeOutline } = glyphs;
export const { empty, pages, posts, refresh, search } = Pictavel;
