/*
 * Defines the list block with its ways in and out. Paragraphs, headings and typed prefixes go
 * through `createList`, which makes one item of each text, while pasted HTML is first narrowed by
 * a schema and then read from the DOM. The way back, `toTextBlocks`, flattens all levels into
 * paragraphs or headings. Lists in an older form pass through `deprecated` before any of this.
 */
import {
  type Attributes,
  type Block,
  type BlockDefinition,
  type BlockDeprecation,
  type BlockTransform,
  type BlockTransforms,
  type ContentSchema,
  createBlock,
  type ElementSchema,
  type RawSchemaOptions,
  RichTextContent,
  richText,
} from '@/content';
import { hasPresetFontInStyle, migrateFontFamily } from '../shared/older-looks';
import { createTextBlocks } from '../shared/texts';
import {
  canBecomeBlocks,
  createListBlockFromDOMElement,
  createListElement,
  migrateToListV2,
} from './create-list';
import { type ListAttributes, metadata, save } from './saved-form';

/**
 * What remains are the supports of the older form, which knows no spacing and no text decoration.
 */
const { spacing, typography, ...supports } = metadata.supports;
const { __experimentalTextDecoration, ...olderTypography } = typography;

/**
 * Older forms: lists whose items stand in one text, and lists of today whose style refers to a
 * preset font.
 */
const deprecated: readonly BlockDeprecation[] = [
  {
    attributes: metadata.attributes,
    supports: { ...supports, typography: olderTypography },
    // The items come from `values` here and not from inner blocks. This markup has to equal the
    // stored one, or the editor won't recognise the older form.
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
      // A list without old text, or with items that are blocks already, needs nothing but the new
      // font.
      if (!attributes.values || innerBlocks.length) return migrated;
      const element = createListElement(migrated);
      // The check and the migration share one element, so `values` is parsed once. If the check
      // fails, the list keeps its items in `values`.
      return canBecomeBlocks(element) ? migrateToListV2(migrated, element) : migrated;
    },
  },
];

const createList = (texts: readonly string[], attributes?: Attributes) =>
  createBlock(
    'core/list',
    attributes,
    texts.map((content) => createBlock('core/list-item', { content })),
  );

/**
 * Splits the rich text and not the HTML, so a format that spans a line break is closed and opened
 * again: bold text over two lines gives two bold items.
 */
const splitLines = (html: string) =>
  richText.split(richText.create({ html }), '\n').map((value) => richText.toHTMLString({ value }));

/** What is read of a pasted list: items, which hold text and further lists. */
function getListSchema({ phrasingContentSchema }: RawSchemaOptions): ContentSchema {
  // A copy, as the two lines that add `ol` and `ul` would otherwise change the schema passed in.
  // `children` points back to this same object, so lists may be nested to any depth.
  const itemContent: Record<string, ElementSchema> = { ...phrasingContentSchema };
  const children = { li: { children: itemContent } };
  itemContent.ol = { attributes: ['type', 'start', 'reversed'], children };
  itemContent.ul = { children };
  return { ol: itemContent.ol, ul: itemContent.ul };
}

/**
 * Blocks with the texts of all items. Nested ones follow the item that they are nested in. What else a post
 * holds in a list stays as it is.
 */
const toTextBlocks = (name: string, blocks: readonly Block[]): readonly Block[] =>
  blocks.flatMap((block) => {
    // A function, so that blocks returned whole are not searched. For an item A with B nested in
    // it, followed by C, the result is A, B, C.
    const inner = () => toTextBlocks(name, block.innerBlocks);
    if (block.name === 'core/list') return inner();
    // Returned with its own inner blocks, whatever they are.
    if (block.name !== 'core/list-item') return block;
    return [...createTextBlocks(name, { content: block.attributes.content }), ...inner()];
  });

const typed = (prefix: string, attributes?: Attributes): BlockTransform => ({
  type: 'prefix',
  prefix,
  // `content` is the text behind the prefix: "1." before "Milk" gives an ordered list with the
  // item "Milk".
  transform: (content) => createList([content], attributes),
});

const toTexts = (name: string): BlockTransform => ({
  type: 'block',
  blocks: [name],
  // The attributes of the list are dropped, so a start value or a reversed order doesn't survive.
  transform: (_, innerBlocks) => toTextBlocks(name, innerBlocks),
});

const transforms: BlockTransforms<ListAttributes> = {
  from: [
    {
      type: 'block',
      isMultiBlock: true,
      blocks: ['core/paragraph', 'core/heading'],
      // One block with three lines gives three items. Two such blocks give two items, each with
      // its line breaks still inside.
      transform: (blocks) =>
        createList(
          blocks.length === 1
            ? splitLines(blocks[0].content ?? '')
            : blocks.map(({ content }) => content),
        ),
    },
    {
      type: 'raw',
      selector: 'ol,ul',
      schema: getListSchema,
      transform: createListBlockFromDOMElement,
    },
    typed('*'),
    typed('-'),
    typed('1.', { ordered: true }),
    typed('1)', { ordered: true }),
  ],
  to: [toTexts('core/paragraph'), toTexts('core/heading')],
};

export const list: BlockDefinition<ListAttributes> = {
  name: metadata.name,
  metadata,
  settings: { icon: 'list', save, deprecated, transforms },
};
