/*
 * Declares what the tiled gallery block stores and builds the HTML that goes into a post. `saveAs`
 * turns a `GalleryForm` into a save function, which picks the images, has `layOut` arrange them,
 * renders one figure per image and hands the figures to `TiledGalleryLayout` to be dealt into rows
 * and columns. The figures carry `data-*` attributes from which the `images` query reads the
 * gallery back, so markup and schema have to change together. Forms differ in the functions and
 * flags of `GalleryForm`; the rendering is shared, so a change to it reaches each form made by
 * `saveAs`.
 */
import { clsx } from 'clsx';
import type { ComponentProps, ReactNode } from 'react';
import type { AttributeSchema, AttributesOf, Block, BlockMetadata, Save } from '@/content';
import { __, _x } from '@/platform';
import type { SupportAttributes } from '@/styles';
import { isSimpleSite } from '@/vantrel';
import { isBlobURL } from '../shared/blob-urls';
import { firstRegisteredCategory } from '../shared/first-registered-category';
import { lumoraizedImgProps, type TiledGalleryImage } from './image-address';
import { type ColumnWidths, type GalleryLayout, getColumnWidths, layOut } from './layout';
import {
  isSquareishLayout,
  LAYOUT_CIRCLE,
  LAYOUT_STYLES,
  MAX_ROUNDED_CORNERS,
} from './layout-styles';
import { dealIntoRows } from './mosaic';

/**
 * The attribute names given here have to match those that `TiledGalleryImageSave` writes on its
 * `img`, or stored galleries lose the value when they are parsed. `as const` keeps `source` a
 * literal type, which the schema check below relies on.
 */
const fromImage = (attribute: string) =>
  ({ source: 'attribute', selector: 'img', attribute }) as const;

/**
 * Only `images` is read from the markup, by the class that each saved figure bears. The others
 * have no source there, so they depend on the block's comment.
 */
export const attributes = {
  align: { type: 'string', default: 'center' },
  className: { type: 'string', default: 'is-style-rectangular' },
  columns: { type: 'number' },
  columnWidths: { type: 'array', default: [] },
  ids: { type: 'array', default: [] },
  imageFilter: { type: 'string' },
  // While it is edited, a gallery has image blocks instead.
  images: {
    type: 'array',
    default: [],
    source: 'query',
    selector: '.tiled-gallery__item',
    query: {
      alt: fromImage('alt'),
      height: fromImage('data-height'),
      id: fromImage('data-id'),
      link: fromImage('data-link'),
      url: fromImage('data-url'),
      width: fromImage('data-width'),
    },
  },
  imageCrop: { type: 'boolean', default: true },
  linkTo: { type: 'string', default: 'none' },
  roundedCorners: { type: 'integer', default: 0 },
} as const satisfies AttributeSchema;

export type TiledGalleryAttributes = Omit<AttributesOf<typeof attributes>, 'images'> & {
  readonly images: readonly TiledGalleryImage[];
} & SupportAttributes;

/**
 * Functions rather than strings, so that a label is translated when `styles` is read and not when
 * the module loads.
 */
const styleLabels: Readonly<Record<string, () => string>> = {
  rectangular: () => _x('Tiled mosaic', 'Tiled gallery layout', 'vantrel'),
  circle: () => _x('Circles', 'Tiled gallery layout', 'vantrel'),
  square: () => _x('Square tiles', 'Tiled gallery layout', 'vantrel'),
  columns: () => _x('Tiled columns', 'Tiled gallery layout', 'vantrel'),
};

/**
 * Width and height of each example picture. The order matters: the index plus one is the number in
 * the file's address, so the third pair, 304 by 203, belongs to `example-3`.
 */
const examplePictures = [
  [160, 95],
  [160, 107],
  [304, 203],
  [312, 207],
  [152, 101],
  [152, 105],
] as const;

export const metadata = {
  name: 'vantrel/tiled-gallery',
  // Getters, here and below, put off translation and the look at the site until someone reads the
  // value.
  get title() {
    return __('Tiled Gallery', 'vantrel');
  },
  get description() {
    const description = __(
      'Display multiple images in an elegantly organized tiled layout.',
      'vantrel',
    );
    // The sentence about the network of servers is added only where this is not a simple site.
    if (isSimpleSite()) return description;
    const service = __("Serves images using Vantrel's fast global network of servers.", 'vantrel');
    return `${description} ${service}`;
  },
  get keywords() {
    return ['columns', 'images', 'photos', 'pictures', 'square', 'circle', 'mosaic'].map((word) =>
      _x(word, 'block search term', 'vantrel'),
    );
  },
  get category() {
    return firstRegisteredCategory('media', 'layout');
  },
  get styles() {
    // Each style in `LAYOUT_STYLES` needs an entry in `styleLabels` under the same name; without
    // one this call throws.
    return LAYOUT_STYLES.map((style) => ({ ...style, label: styleLabels[style.name]() }));
  },
  attributes,
  providesContext: { imageCrop: 'imageCrop' },
  supports: {
    align: ['center', 'wide', 'full'],
    color: { gradients: true, text: false },
    customClassName: false,
    html: false,
    spacing: { margin: true, padding: true },
    __experimentalHideChildBlockControls: true,
  },
  example: {
    attributes: {
      align: 'center',
      className: 'is-style-rectangular',
      linkTo: 'none',
      images: examplePictures.map(([width, height], index) => ({
        alt: '',
        link: '',
        url: `https://corvana.example/examples/tiled-gallery_example-${index + 1}.jpg`,
        width,
        height,
      })),
    },
  },
} satisfies BlockMetadata;

/** What the saved forms of a gallery differ in. */
export interface GalleryForm {
  /**
   * Handed to `layOut` as it is, so a form without it passes `undefined`.
   */
  readonly getDefaultColumns?: (images: readonly TiledGalleryImage[]) => number;
  /** Absent where columns have no widths of their own. */
  readonly getColumnWidths?: typeof getColumnWidths;
  /**
   * When this gives `undefined`, the image is saved without a `src`, and a link to the media has
   * no target either.
   */
  readonly getAddress: (image: TiledGalleryImage, layoutStyle: string | null) => string | undefined;
  /** For screen readers, one for each image. */
  readonly getLabels?: (count: number) => readonly string[];
  /**
   * Permits links but doesn't force them: `linkTo` must also name a target that the image has.
   */
  readonly hasLinks?: true;
  readonly hasFilters?: true;
  readonly hasRoundedCorners?: true;
  /** For pages in the fast form that search engines keep. */
  readonly hasLayoutHint?: true;
}

/**
 * Props of a `div` are accepted too, and whatever the component doesn't take for itself ends up on
 * the outermost element.
 */
interface TiledGalleryLayoutProps extends GalleryLayout, ComponentProps<'div'> {
  readonly columnWidths?: ColumnWidths;
  /** The images as they are drawn, in order. */
  readonly items: readonly ReactNode[];
}

/** The images in their rows and columns. */
export const TiledGalleryLayout = (props: TiledGalleryLayoutProps) => {
  const { layoutStyle, rows, columnWidths, items, ...root } = props;
  // Squareish layouts tell their column count by class, so a row dealt into three columns gets
  // `columns-3`. The others rely on the widths below.
  const isSquareish = isSquareishLayout(layoutStyle);
  return (
    <div {...root}>
      <div className="tiled-gallery__gallery">
        {dealIntoRows(items, rows).map((columns, row) => (
          <div
            // biome-ignore lint/suspicious/noArrayIndexKey: a row has nothing else of its own
            key={row}
            className={clsx('tiled-gallery__row', isSquareish && `columns-${columns.length}`)}
          >
            {columns.map((images, column) => {
              // Widths are looked up by row, then column. A missing list, row or entry leaves the
              // column without a style, while `63.97072` becomes a `flex-basis` of `63.97072%`.
              const width = columnWidths?.[row]?.[column];
              return (
                <div
                  // biome-ignore lint/suspicious/noArrayIndexKey: nor has a column
                  key={column}
                  className="tiled-gallery__col"
                  style={width ? { flexBasis: `${width}%` } : undefined}
                >
                  {images}
                </div>
              );
            })}
          </div>
        ))}
      </div>
    </div>
  );
};

interface TiledGalleryImageSaveProps {
  readonly image: TiledGalleryImage;
  /** The address of the copy that is shown. */
  readonly src?: string;
  readonly href?: string;
  readonly label?: string;
  readonly filter?: string;
  readonly hasLayoutHint?: boolean;
}

/**
 * Draws one figure. The `tiled-gallery__item` class is more than a look: the `images` query finds
 * the stored pictures by it.
 */
const TiledGalleryImageSave = (props: TiledGalleryImageSaveProps) => {
  const { image, src, href, label, filter, hasLayoutHint } = props;
  // `data-url` keeps the image's own address beside `src`, which may point to another copy, so
  // parsing gets back the original.
  const picture = (
    <img
      alt={image.alt}
      aria-label={label}
      data-height={image.height}
      data-id={image.id}
      data-link={image.link}
      data-url={image.url}
      data-width={image.width}
      src={src}
      data-amp-layout={hasLayoutHint ? 'responsive' : undefined}
    />
  );
  return (
    <figure className={clsx('tiled-gallery__item', filter && `filter__${filter}`)}>
      {href ? <a href={href}>{picture}</a> : picture}
    </figure>
  );
};

/**
 * The images that a gallery shows: while it is edited, those of its image blocks. One that has no picture
 * yet is nothing to readers.
 */
export const getImages = (
  { images }: Pick<TiledGalleryAttributes, 'images'>,
  innerBlocks: readonly Block[],
): readonly TiledGalleryImage[] =>
  innerBlocks.length
    ? innerBlocks.map(({ attributes }) => attributes).filter(({ url }) => url)
    : images;

/** Makes the save function of a form. */
export const saveAs =
  (form: GalleryForm): Save<TiledGalleryAttributes> =>
  ({ attributes, innerBlocks }) => {
    const images = getImages(attributes, innerBlocks);
    // A gallery without images has no markup at all, and its remaining attributes stand in the
    // comment alone.
    if (!images.length) return null;
    const { className, linkTo, imageFilter, roundedCorners } = attributes;
    // The layout is reckoned from the complete list, including images that are not drawn below.
    const layout = layOut(images, attributes, form.getDefaultColumns);
    const { layoutStyle, rows } = layout;
    // Circles take no corner class, nor do forms without rounded corners. Elsewhere a radius above
    // `MAX_ROUNDED_CORNERS` is cut to that maximum, and 0 adds no class.
    const corners =
      form.hasRoundedCorners && layoutStyle !== LAYOUT_CIRCLE
        ? Math.min(roundedCorners, MAX_ROUNDED_CORNERS)
        : 0;

    const labels = form.getLabels?.(images.length);
    // There must be one entry for each image, even if it is null: the rows were laid out for the
    // full count, and dropping an entry would move the later images into the wrong columns.
    const items = images.map((image, index) => {
      // The editor alone can show it so far.
      if (isBlobURL(image.url)) return null;
      const src = form.getAddress(image, layoutStyle);
      // A `linkTo` without an entry, such as the default `none`, finds `undefined`, and the
      // picture is then drawn without a link.
      const targets: Readonly<Record<string, string | undefined>> = {
        media: src,
        attachment: image.link,
      };
      return (
        <TiledGalleryImageSave
          // biome-ignore lint/suspicious/noArrayIndexKey: two images may be the same file
          key={index}
          filter={form.hasFilters && imageFilter}
          hasLayoutHint={form.hasLayoutHint}
          href={form.hasLinks && targets[linkTo]}
          image={image}
          label={labels?.[index]}
          src={src}
        />
      );
    });
    // Called, not drawn: the supports give their classes and styles to the element that comes back.
    return TiledGalleryLayout({
      ...layout,
      className: clsx(className, corners > 0 && `has-rounded-corners-${corners}`),
      columnWidths: isSquareishLayout(layoutStyle)
        ? undefined
        : form.getColumnWidths?.(images, rows, attributes.columnWidths),
      items,
    });
  };

/** What today's form and the last one before it have in common. */
export const latestForm: GalleryForm = {
  // Takes just `src` from the computed props, so anything else they hold stays out of the post.
  getAddress: (image, layoutStyle) => lumoraizedImgProps(image, { layoutStyle }).src,
  getColumnWidths,
  hasRoundedCorners: true,
  hasLayoutHint: true,
};

/**
 * Since `latestForm` sets neither `hasLinks` nor `hasFilters`, this form writes no links and no
 * filter classes, whatever the attributes say.
 */
export const save = saveAs(latestForm);
