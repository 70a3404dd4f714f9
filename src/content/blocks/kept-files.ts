import type { Attributes } from './attributes';

/** The host counts the files of the phone as it likes; the site's ids are numbers. */
type HostId = number | string;

/** A file of the phone, under the id that the host gave it. */
export interface PhoneFile {
  readonly id?: HostId;
  readonly url?: string;
}

/** A file in the site's media library. */
export interface SiteFile {
  readonly id?: number;
  /** `id` as the host has written it, for blocks that keep it like that. */
  readonly writtenId?: HostId;
  readonly url?: string;
  /** What else the host tells of the file, such as the id that a film has at a video service. */
  readonly metadata?: Readonly<Record<string, unknown>>;
}

/**
 * The files that blocks of a type keep. The host uploads those of the phone, and when that ends the
 * block may have no view, so its type says what is written in it.
 */
export interface KeptFiles<Own = Attributes> {
  /** Whether 7 and "7" are the same file: the ids may be texts here and numbers there. */
  readonly hasTextIds?: true;
  /**
   * Whether the site's file is taken without an address, too. A video service may tell of none, and
   * the site finds the film by its id.
   */
  readonly needsNoAddress?: true;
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
  /**
   * For files that the host itself lets people edit: what changes when it has saved one, which may
   * have another address and another id since, on the phone once more.
   */
  save?(file: PhoneFile, by: PhoneFile, attributes: Own): Partial<Own>;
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
