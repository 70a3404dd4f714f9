import { type DeprecatedForm, RichTextContent } from '@/content';
import { hasPresetFontInStyle, migrateFontFamily } from '../shared/migrate-font-family';
import { migrateToListV2 } from './create-list';
import { metadata } from './metadata';

const { spacing, typography, ...supports } = metadata.supports!;
const { __experimentalTextDecoration, ...olderTypography } = typography;

/** Lists whose items stand in one value, and lists of any time with a font in their style. */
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
    migrate: (attributes, innerBlocks) => {
      const migrated = migrateFontFamily(attributes);
      return attributes.values && !innerBlocks.length ? migrateToListV2(migrated) : migrated;
    },
  },
];
