/*
 * Gives the editor a second form in which a stored list can be read, and brings what it reads up
 * to date. `save` draws the markup that such a list was stored with, and `migrate` first renews
 * the font, then turns the text in `values` into items.
 */
import { type DeprecatedForm, RichTextContent } from '@/content';
import { hasPresetFontInStyle, migrateFontFamily } from '../shared/older-looks';
import { migrateToListV2 } from './create-list';
import { metadata } from './saved-form';

/**
 * This form declares neither spacing nor text decoration, so both are taken out of today's
 * supports.
 */
const { spacing, typography, ...supports } = metadata.supports;
const { __experimentalTextDecoration, ...olderTypography } = typography;

/** Lists whose items stand in one text. Also lists of today whose style refers to a preset font. */
export const deprecated: readonly DeprecatedForm[] = [
  {
    attributes: metadata.attributes,
    supports: { ...supports, typography: olderTypography },
    save: ({ attributes: { ordered, values, type, reversed, start } }) => {
      const TagName = ordered ? 'ol' : 'ul';
      return (
        <TagName type={type} reversed={reversed} start={start}>
          <RichTextContent value={values} multiline="li" />
        </TagName>
      );
    },
    isEligible: hasPresetFontInStyle,
    // Inner blocks win over `values`: where there are any, only the font changes.
    migrate: (attributes, innerBlocks) => {
      const migrated = migrateFontFamily(attributes);
      return attributes.values && !innerBlocks.length ? migrateToListV2(migrated) : migrated;
    },
  },
];
