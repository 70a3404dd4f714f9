/** A host may name a file of the phone by its path alone. A post would seek that on the site. */
export const toFileAddress = (url: string): string =>
  /^\/(?!\/)/.test(url) ? `file://${encodeURI(url).replace(/[?#]/g, encodeURIComponent)}` : url;
