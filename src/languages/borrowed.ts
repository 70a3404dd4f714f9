/** A text without a translation of its own, and the key whose translation says the same. */
interface BorrowedText {
  readonly domain: string;
  readonly text: string;
  readonly key: string;
  /** The text domain of the key. */
  readonly from: string;
}

const borrow = (domain: string, from: string, keys: Readonly<Record<string, string>>) =>
  Object.entries(keys).map(([text, key]): BorrowedText => ({ domain, text, key, from }));

/** Texts that only differ from a translated one by their context, their capitals or their text domain. */
export const borrowedTexts: readonly BorrowedText[] = [
  ...borrow('default', 'default', {
    '%s block': '%s Block',
    'ADD LINK': 'Add link',
    'Border Radius': 'Border radius',
    Columns: 'block title\u0004Columns',
    'Featured Image': 'Featured image',
    'Font Size': 'Font size',
    Inside: 'Button inside',
    Large: 'font size name\u0004Large',
    'Line Height': 'Line height',
    'Link To': 'Link to',
    'Link rel attribute value placeholder\u0004None': 'None',
    Medium: 'font size name\u0004Medium',
    Outside: 'Button outside',
    'Reusable block': 'block title\u0004Reusable block',
    'block-list': 'Blocks',
    Unsupported: 'block title\u0004Unsupported',
    video: 'block keyword\u0004video',
  }),
  ...borrow('default', 'vantrel', {
    'Embed a Facebook post.': 'Embed a Facebook post.',
    'Embed an Instagram post.': 'Embed an Instagram post.',
    'Move Image Backward': 'Move image backward',
    'Move Image Forward': 'Move image forward',
    'image %1$d of %2$d in gallery': 'image %1$d of %2$d in gallery',
  }),
  ...borrow('default', 'vantrel-reelcaster-pkg', {
    Autoplay: 'Autoplay',
    Loading: 'Loading',
    'Loading…': 'Loading',
    Loop: 'Loop',
    Muted: 'Muted',
  }),
  ...borrow('vantrel', 'vantrel', { 'Address Settings': 'Address' }),
  ...borrow('layout-grid', 'default', { 'Column Settings': 'Column settings' }),
];
