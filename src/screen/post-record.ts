/** The post as the host hands it over, in the form in which the site's records come. */
export interface PostRecord {
  readonly id: number;
  readonly type: string;
  readonly status: string;
  readonly title: { readonly raw: string };
  readonly content: { readonly raw: string };
  /** The id of its featured image. */
  readonly featured_media?: number;
  readonly meta: readonly unknown[];
}
