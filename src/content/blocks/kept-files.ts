import type { Attributes } from './attributes';

/** A file of the phone, under the id that the host gave it. */
export interface PhoneFile {
  readonly id?: number | string;
  readonly url?: string;
}

/** A file in the site's media library. */
export interface SiteFile {
  readonly id?: number;
  readonly url?: string;
  /** What else the host tells of the file, such as the id that a film has at a video service. */
  readonly metadata?: Readonly<Record<string, unknown>>;
}

/**
 * The files that blocks of a type keep. The host uploads those of the phone, and when that ends the
 * block may have no view, so its type says what is written in it.
 */
export interface KeptFiles<Own = Attributes> {
  /** Whether the ids are kept as texts, whatever the host's are. */
  readonly hasTextIds?: true;
  /**
   * Whether the host is asked to upload a file that it hasn't heard of, such as one that was
   * pasted.
   */
  readonly areImported?: true;
  list(attributes: Own): readonly PhoneFile[];
  /**
   * What changes when the host, while it uploads a file, says where a copy of it can be shown from.
   */
  showCopy?(file: PhoneFile, url: string, attributes: Own): Partial<Own>;
  /**
   * What changes when the site's file takes the place of the phone's, or nothing does (an empty
   * record) because the upload was given up. A failed one changes nothing: it can be tried again.
   */
  replace(file: PhoneFile, by: SiteFile, attributes: Own): Partial<Own>;
  /** What changes when the site has told more of a file that has just come into the block. */
  describe?(record: Attributes, attributes: Own): Partial<Own>;
  /** Where a block keeps many files: whether the site has told of this one before. */
  isDescribed?(file: PhoneFile): boolean;
  /**
   * What changes in a block inside this one when the site has told more of its file. Takes the
   * place of what the inner block's type says.
   */
  describeInner?(record: Attributes, inner: Attributes, attributes: Own): Attributes;
}
