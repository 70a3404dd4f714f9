const extensions = /(?:^|\.)(?:avi|mpg|mpeg|mov|mp4|m4v|ogg|ogv|webm|wmv)$/;

/** Whether an address leads to a film, as far as the address tells. */
export const isVideoType = (url = ''): boolean =>
  url.startsWith('data:video/') || extensions.test(url);
