/*
 * Describes saved forms of the file block that differ from the current one in the button's class,
 * the supports or the `fileId` attribute, so that posts holding them stay readable.
 */
import { type Attributes, type DeprecatedForm, isRichTextEmpty } from '@/content';
import { __, sprintf } from '@/platform';
import { buttonClass, metadata, saveFile } from './saved-form';

const supports = { anchor: true, align: true };
/**
 * The last form knows no `fileId`.
 */
const { fileId, ...withoutFileId } = metadata.attributes;

const getPreviewLabel = ({ fileName }: Attributes) =>
  isRichTextEmpty(fileName)
    ? __('PDF embed')
    : /* translators: %s: filename. */ sprintf(__('Embed of %s.'), fileName);

const plainButton = saveFile({ getPreviewLabel });

export const deprecated: readonly DeprecatedForm[] = [
  { attributes: metadata.attributes, supports, save: saveFile({ getPreviewLabel, buttonClass }) },
  { attributes: metadata.attributes, supports, save: plainButton },
  { attributes: withoutFileId, supports, save: plainButton },
];
