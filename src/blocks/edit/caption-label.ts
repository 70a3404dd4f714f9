import { __, htmlToText, sprintf } from '@/platform';

function fill(pattern: string, empty: string, caption?: string): string {
  const text = htmlToText(caption).trim();
  return text ? sprintf(pattern, text) : empty;
}

/** What a screen reader says of the text below a file, by what that is. */
export const describeCaption = {
  audio: (html) => fill(__('Audio caption. %s'), __('Audio caption. Empty'), html),
  embed: (html) => fill(__('Embed caption. %s'), __('Embed caption. Empty'), html),
  gallery: (html) => fill(__('Gallery caption. %s'), __('Gallery caption. Empty'), html),
  image: (html) => fill(__('Image caption. %s'), __('Image caption. Empty'), html),
  video: (html) => fill(__('Video caption. %s'), __('Video caption. Empty'), html),
} satisfies Record<string, (html?: string) => string>;
