/*
 * Shows one image of the gallery in the editor, with buttons to move and remove it, and fills in
 * what the gallery doesn't know about it yet. It keeps no state: selection, order and attributes
 * belong to the parent, which is told of each change through callbacks. Once the site's record of
 * the image has arrived, missing fields are handed up through setAttributes and come back as
 * props. While the address is still a blob, the picture is only a background with a waiting sign
 * over it.
 */
import { clsx } from 'clsx';
import type { CSSProperties, KeyboardEvent } from 'react';
import { useEffect } from 'react';
import { isBlobURL, type MediaRecord } from '@/blocks';
import { coreStore } from '@/entities';
import { glyphs } from '@/icons';
import { Button } from '@/page/controls';
import { __, useSelect } from '@/platform';
import { Waiting } from '../../page/waiting';
import { lumoraizedImgProps, type TiledGalleryImage } from '../image-address';

export interface TiledGalleryImageEditProps {
  readonly image: TiledGalleryImage;
  /** For screen readers. */
  readonly label: string;
  readonly layoutStyle: string | null;
  readonly linkTo: string;
  readonly imageFilter?: string;
  readonly columns?: number;
  readonly isSelected: boolean;
  /**
   * Both this and isLastItem are true for an only image, which then gets no move buttons.
   */
  readonly isFirstItem: boolean;
  readonly isLastItem: boolean;
  readonly style?: CSSProperties;
  readonly onSelect: () => void;
  readonly onRemove: () => void;
  readonly onMoveBackward: () => void;
  readonly onMoveForward: () => void;
  /**
   * Takes only the fields that change; the parent merges them into the image.
   */
  readonly setAttributes: (changes: TiledGalleryImage) => void;
}

/** What the site knows of an image and the gallery doesn't. */
function findMissing(image: TiledGalleryImage, record: MediaRecord): TiledGalleryImage {
  const known: TiledGalleryImage = {
    alt: record.alt_text,
    height: record.media_details?.height,
    link: record.link,
    url: record.source_url,
    width: record.media_details?.width,
  };
  // A value the image already has is never replaced, but an empty one counts as missing. Empty
  // values of the record are left out too, so that they can't be reported as missing again and
  // again.
  const missing = Object.entries(known).filter(
    ([name, value]) => value && !image[name as keyof TiledGalleryImage],
  );
  return Object.fromEntries(missing);
}

/** An image of a tiled gallery in a web page. The selected one can be moved and removed. */
export function TiledGalleryImageEdit(props: TiledGalleryImageEditProps) {
  const { image, isSelected, imageFilter, onRemove } = props;
  const { id, url = '' } = image;
  // An image without an id has no record to ask for. The id may be text, hence the conversion.
  const record: MediaRecord | undefined = useSelect(
    (select) => (id ? select(coreStore).getMedia(Number(id)) : undefined),
    [id],
  );
  // Runs after every render, as it has no dependency list. It comes to rest because fields that
  // were filled in are no longer missing; without the check for an empty result each render would
  // cause another change. A new width and height also change the image's ratio, and with it the
  // layout.
  useEffect(() => {
    const missing = record && findMissing(image, record);
    if (missing && Object.keys(missing).length) props.setAttributes(missing);
  });

  const isTransient = isBlobURL(url);
  // The key works on the selected image alone, so one that merely has the focus isn't removed.
  const removeByKey = ({ key }: KeyboardEvent) => {
    if (isSelected && (key === 'Backspace' || key === 'Delete')) onRemove();
  };
  // Focus selects as well as a click, so the images can be chosen with the Tab key. The image
  // properties are spread last and win over those above them.
  const picture = (
    <>
      {/* biome-ignore lint/a11y/useSemanticElements: a button can't be a picture */}
      <img
        alt={image.alt}
        aria-label={props.label}
        aria-pressed={isSelected}
        data-height={image.height}
        data-id={id}
        data-link={image.link}
        data-url={url}
        data-width={image.width}
        onClick={isSelected ? undefined : props.onSelect}
        onFocus={isSelected ? undefined : props.onSelect}
        onKeyDown={removeByKey}
        // biome-ignore lint/a11y/noNoninteractiveElementToInteractiveRole: a picture to select
        role="button"
        style={isTransient ? { backgroundImage: `url(${url})` } : undefined}
        tabIndex={0}
        {...(!isTransient && lumoraizedImgProps(image, props))}
      />
      {isTransient && <Waiting />}
    </>
  );
  // Only whether there is a target matters here. With linkTo "attachment" and no link known yet,
  // or with any value other than these two, the picture stands without an anchor.
  const target = { media: url, attachment: image.link }[props.linkTo];
  return (
    <figure
      className={clsx(
        'tiled-gallery__item',
        isSelected && 'is-selected',
        isTransient && 'is-transient',
        imageFilter && `filter__${imageFilter}`,
      )}
      style={props.style}
    >
      {!(props.isFirstItem && props.isLastItem) && <Movers {...props} />}
      <div className="tiled-gallery__item__inline-menu">
        <Button
          className="tiled-gallery__item__remove"
          disabled={!isSelected}
          icon={glyphs.close}
          iconSize={18}
          label={__('Remove image', 'vantrel')}
          onClick={onRemove}
        />
      </div>
      {/* biome-ignore lint/a11y/useValidAnchor: it looks like a link, and leads nowhere yet */}
      {target ? <a>{picture}</a> : picture}
    </figure>
  );
}

/**
 * At either end the button is marked with aria-disabled and has no handler, while disabled itself
 * depends on the selection alone. Moving an image to the end therefore doesn't disable the button
 * that was just pressed.
 */
function Movers(props: TiledGalleryImageEditProps) {
  const { isSelected, isFirstItem, isLastItem } = props;
  // With a single column the images stand on top of one another, so the arrows point up and down.
  const isStack = props.columns === 1;
  return (
    <div className="tiled-gallery__item__move-menu">
      <Button
        aria-disabled={isFirstItem}
        className="tiled-gallery__item__move-backward"
        disabled={!isSelected}
        icon={isStack ? glyphs.chevronUp : glyphs.chevronLeft}
        iconSize={18}
        label={__('Move image backward', 'vantrel')}
        onClick={isFirstItem ? undefined : props.onMoveBackward}
      />
      <Button
        aria-disabled={isLastItem}
        className="tiled-gallery__item__move-forward"
        disabled={!isSelected}
        icon={isStack ? glyphs.chevronDown : glyphs.chevronRight}
        iconSize={18}
        label={__('Move image forward', 'vantrel')}
        onClick={isLastItem ? undefined : props.onMoveForward}
      />
    </div>
  );
}
