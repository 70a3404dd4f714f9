import { isString } from 'es-toolkit';
import { type FieldChecks, optional, readRecord } from '@/platform';

/** What the site's proxy answers for an address. Much of it comes from the provider as it is. */
export interface EmbedPreview {
  /** The HTML to embed; false when there is no such provider. */
  readonly html?: string | false;
  readonly type?: string;
  readonly provider_name?: string;
  readonly provider_url?: string;
  readonly url?: string;
  readonly thumbnail_url?: string;
  readonly title?: string;
  readonly [other: string]: unknown;
}

const checks: FieldChecks<EmbedPreview> = {
  html: optional((html) => html === false || isString(html)),
  type: optional(isString),
  provider_name: optional(isString),
  provider_url: optional(isString),
  url: optional(isString),
  thumbnail_url: optional(isString),
  title: optional(isString),
};

export const readEmbedPreview = (answer: unknown): EmbedPreview | false =>
  readRecord(answer, checks) ?? false;
