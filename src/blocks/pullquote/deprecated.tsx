/*
 * Describes the older saved forms of the pullquote, so that stored posts can still be read and
 * brought to the present attributes. Each entry pairs the attributes to read with a `save` that
 * writes the old markup and a `migrate` for the result. All the forms hold the quote as several
 * paragraphs, which migration joins into one value. The two coloured forms also move their main
 * colour to the border or the background.
 */
import { clsx } from 'clsx';
import {
  type AttributeSchema,
  type Attributes,
  type BlockDeprecation,
  isRichTextEmpty,
  RichTextContent,
} from '@/content';
import { cleanEmptyObject, getColorClassName } from '@/styles';
import { getParagraphs, takeContent } from '../shared/texts';
import { metadata } from './saved-form';

/**
 * Whether the main colour is the background, as in this one style; in all others it is the
 * border's.
 */
const isSolid = ({ className }: Attributes) => className?.includes('is-style-solid-color');

/**
 * Taken from the present metadata, so a change to these attributes there also changes how the old
 * forms are read.
 */
const { citation, textAlign } = metadata.attributes;
/**
 * The quote here is everything inside the `blockquote` as a run of `p` elements, whereas the
 * present form reads a single `p`.
 */
const severalParagraphs: AttributeSchema = {
  value: { type: 'string', source: 'html', selector: 'blockquote', multiline: 'p' },
  citation,
};

/**
 * `figureStyle` is the raw inline style of the figure, read so that `getBorderColor` can find a
 * preset's colour value in it.
 */
const colored: AttributeSchema = {
  ...severalParagraphs,
  mainColor: { type: 'string' },
  customMainColor: { type: 'string' },
  textColor: { type: 'string' },
  customTextColor: { type: 'string' },
  figureStyle: { type: 'string', source: 'attribute', selector: 'figure', attribute: 'style' },
};

const { align } = metadata.supports;

/**
 * Two paragraphs with the contents "a" and "b" become "a<br>b", which fits into the one `p` of the
 * present form.
 */
const joinParagraphs = (attributes: Attributes): Attributes => ({
  ...attributes,
  value: getParagraphs(attributes.value).map(takeContent).join('<br>'),
});

/** The colour of the border. For a preset the post holds its value only in the inline style. */
const getBorderColor = ({ mainColor, customMainColor, figureStyle }: Attributes) =>
  customMainColor ?? (mainColor && /border-color:([^;]+)/.exec(figureStyle ?? '')?.[1]);

interface QuoteProps {
  readonly attributes: Attributes;
  readonly className?: string;
  readonly citationTag?: string;
}

/**
 * Shared by all the older forms. The attributes it isn't given leave no trace, so a form without
 * colours passes just `value` and `citation`.
 */
const Quote = ({ attributes, className, citationTag = 'cite' }: QuoteProps) => {
  const { value, citation, textColor, customTextColor } = attributes;
  // A preset colour is written as a class and a custom one as an inline style; the class wins when
  // there is one.
  const textClass = getColorClassName('color', textColor);
  const isColored = (textColor || customTextColor) && 'has-text-color';
  return (
    <blockquote
      className={clsx(className, isColored, textClass) || undefined}
      style={{ color: textClass ? undefined : customTextColor }}
    >
      <RichTextContent value={value} multiline />
      {!isRichTextEmpty(citation) && <RichTextContent tagName={citationTag} value={citation} />}
    </blockquote>
  );
};

/**
 * Makes a form of pullquotes with a main colour. The class "has-background" came later than the
 * rest.
 */
const coloredForm = ({
  marksBackground,
}: {
  /**
   * Whether a solid figure with a main colour also has the class "has-background". The markup must
   * match what was stored, so both variants are needed.
   */
  readonly marksBackground: boolean;
}): BlockDeprecation => ({
  attributes: colored,
  supports: { align },
  save: ({ attributes }) => {
    const { mainColor, customMainColor } = attributes;
    const quote = <Quote attributes={attributes} />;
    if (!isSolid(attributes))
      return <figure style={{ borderColor: getBorderColor(attributes) }}>{quote}</figure>;
    const mainClass = getColorClassName('background-color', mainColor);
    const isMarked = marksBackground && (mainClass || customMainColor) && 'has-background';
    return (
      <figure
        className={clsx(isMarked, mainClass) || undefined}
        style={{ backgroundColor: mainClass ? undefined : customMainColor }}
      >
        {quote}
      </figure>
    );
  },
  // The names taken out here either go under a new name or are dropped; the rest, such as
  // `citation` and `textColor`, passes through in `others`.
  migrate: (attributes) => {
    const {
      value,
      className,
      mainColor,
      customMainColor,
      customTextColor,
      figureStyle,
      ...others
    } = joinParagraphs(attributes);
    // A custom text colour survives only without a preset text colour, and then only if the main
    // colour is custom or the form is the one without "has-background".
    const keepsText = !others.textColor && (customMainColor || !marksBackground);
    const text = keepsText ? customTextColor : undefined;
    if (isSolid(attributes)) {
      // A preset goes into `backgroundColor` by name, a custom colour into the `style` object, so
      // just one of them is set.
      const background = mainColor ? undefined : customMainColor;
      const style = cleanEmptyObject({ color: { background, text } });
      return { value, className, backgroundColor: mainColor, textAlign: 'left', style, ...others };
    }
    // With `mainColor` set and a figure style of "border-color:#c00", this is "#c00": the value
    // goes into `style` and `borderColor` stays undefined. The preset's name is used only if no
    // value was found.
    const color = getBorderColor(attributes);
    const style = cleanEmptyObject({ border: { color }, color: { text } });
    return { value, className, borderColor: color ? undefined : mainColor, style, ...others };
  },
});

/**
 * The coloured form with "has-background" stands before the one without it. The last two entries
 * read the coloured attributes but write no colours in their markup.
 */
export const deprecated: readonly BlockDeprecation[] = [
  {
    attributes: { ...severalParagraphs, textAlign },
    supports: metadata.supports,
    save: ({ attributes: { textAlign, value, citation } }) => (
      <figure className={textAlign && `has-text-align-${textAlign}`}>
        <Quote attributes={{ value, citation }} />
      </figure>
    ),
    migrate: joinParagraphs,
  },
  coloredForm({ marksBackground: true }),
  coloredForm({ marksBackground: false }),
  {
    attributes: colored,
    supports: { align },
    save: ({ attributes: { value, citation } }) => <Quote attributes={{ value, citation }} />,
    migrate: joinParagraphs,
  },
  {
    attributes: {
      ...colored,
      citation: { ...citation, selector: 'footer' },
      align: { type: 'string', default: 'none' },
    },
    // The default of 'none' means there is an align class even without a chosen alignment:
    // "alignnone".
    save: ({ attributes: { align, value, citation } }) => (
      <Quote attributes={{ value, citation }} className={`align${align}`} citationTag="footer" />
    ),
    migrate: joinParagraphs,
  },
];
