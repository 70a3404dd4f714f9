import { type ComponentType, useState } from 'react';
import { useWindowDimensions, View } from 'react-native';
import {
  getSizeOptions,
  isOnPhone,
  type MediaItem,
  type MediaRecord,
  readWholeNumber,
} from '@/blocks';
import { type EditProps, GridTile } from '@/canvas';
import { blockEditorStore } from '@/document';
import { BlockIcon } from '@/inserter';
import { addMedia, describeFiles, MediaPlaceholder, type MediaPlaceholderProps } from '@/media';
import { __, sprintf, useRegistry, useSelect } from '@/platform';
import { BlockCaption } from '@/text';
import { getBoxStyle } from '../../edit/block-look';
import { describeCaption } from '../../edit/caption-label';
import { useMediaRecords } from '../../edit/image-records';
import { useWasJustAdded } from '../../edit/just-added';
import { defaultColumnsNumberV1, getShownColumns } from '../layout';
import {
  getDestinationOptions,
  LINK_DESTINATION_ATTACHMENT_QZ_CORE,
  LINK_DESTINATION_MEDIA_QZ_CORE,
  LINK_DESTINATION_NONE,
} from '../link-destinations';
import { type GalleryItem, getImagesChange, resizeItem, toGalleryItem } from '../own-images';
import type { GalleryAttributes } from '../saved-form';
import { GalleryImage } from './gallery-image';
import { GalleryPanel, type GalleryPanelProps } from './gallery-panel';

type Items = readonly GalleryItem[];

/** Points between two pictures. */
const spacing = 15;

/**
 * Gives what people can do to the pictures. The host may answer late, so each change begins with
 * the pictures of that moment.
 */
function useItemActions(clientId: string) {
  const registry = useRegistry();
  const { updateBlockAttributes, endStep } = registry.dispatch(blockEditorStore);
  function change(getNext: (items: Items) => Items, others?: Partial<GalleryAttributes>) {
    const attributes = registry.select(blockEditorStore).getBlockAttributes(clientId);
    if (!attributes) return;
    const changes = getImagesChange(getNext(attributes.images), attributes);
    updateBlockAttributes(clientId, { ...changes, ...others });
  }
  /** Makes a change that is a step of undo by itself, also right after a caption was written. */
  function changeInStep(...args: Parameters<typeof change>) {
    endStep();
    change(...args);
    endStep();
  }
  return {
    add(picked: readonly MediaItem[]) {
      const { sizeSlug, linkTo = LINK_DESTINATION_NONE } = registry
        .select(blockEditorStore)
        .getBlockAttributes(clientId)!;
      changeInStep(
        (items) => {
          const present = items.map(
            (item): MediaItem => ({ ...item, id: readWholeNumber(item.id) }),
          );
          const added = addMedia(present, picked).slice(present.length);
          return [...items, ...added.map((file) => toGalleryItem(file, sizeSlug))];
        },
        { linkTo },
      );
      describeFiles(registry, clientId);
    },
    edit: (index: number, changes: Partial<GalleryItem>) =>
      change((items) => items.map((item, at) => (at === index ? { ...item, ...changes } : item))),
    remove: (index: number) => changeInStep((items) => items.filter((_, at) => at !== index)),
    move: (index: number, to: number) =>
      changeInStep((items) => {
        const moved = [...items];
        [moved[index], moved[to]] = [moved[to], moved[index]];
        return moved;
      }),
    resize: (sizeSlug: string, records: readonly MediaRecord[]) =>
      changeInStep((items) => items.map((item) => resizeItem(item, sizeSlug, records)), {
        sizeSlug,
      }),
  };
}

/** The position of the chosen picture, until the gallery is left or gets other pictures. */
function useChosenImage(isSelected: boolean, count: number) {
  const [chosen, setChosen] = useState<{ readonly index: number; readonly count: number }>();
  const isThere = isSelected && chosen?.count === count;
  if (chosen && !isThere) setChosen(undefined);
  return [
    isThere ? chosen.index : undefined,
    (index?: number) => setChosen(index === undefined ? undefined : { index, count }),
  ] as const;
}

interface LegacyGalleryEditProps extends EditProps<GalleryAttributes> {
  /** The settings. */
  readonly Panel?: ComponentType<GalleryPanelProps>;
  /** Asks for pictures. */
  readonly Placeholder?: ComponentType<MediaPlaceholderProps>;
}

/** A gallery that keeps its pictures itself, for hosts that want no image blocks in it. */
export function LegacyGalleryEdit(allProps: LegacyGalleryEditProps) {
  const { Panel = GalleryPanel, Placeholder = MediaPlaceholder, ...props } = allProps;
  const { clientId, attributes, isSelected } = props;
  const images: Items = attributes.images;
  const count = images.length;
  const actions = useItemActions(clientId);
  const [chosen, choose] = useChosenImage(isSelected, count);
  const isNarrow = useWindowDimensions().width < 600;
  const columns = attributes.columns || defaultColumnsNumberV1(attributes);
  const wasJustAdded = useWasJustAdded(props);
  const getMove = (index: number, to: number) =>
    to >= 0 && to < count
      ? () => {
          actions.move(index, to);
          choose(to);
        }
      : undefined;
  return (
    <View style={getBoxStyle(props.style)}>
      {isSelected && count > 0 && (
        <OwnImagesSettings {...props} Panel={Panel} resize={actions.resize} />
      )}
      <View
        style={{ flexDirection: 'row', flexWrap: 'wrap', margin: -spacing / 2, marginBottom: 0 }}
      >
        {images.map((item, index) => (
          <GridTile
            index={index}
            // biome-ignore lint/suspicious/noArrayIndexKey: two pictures may be the same file
            key={index}
            numOfColumns={getShownColumns(columns, isNarrow)}
            tileCount={count}
          >
            <View style={{ padding: spacing / 2 }}>
              <GalleryImage
                accessibilityLabel={
                  // translators: %1$d: a picture's place, counted from 1. %2$d: how many there are.
                  sprintf(__('image %1$d of %2$d in gallery'), index + 1, count)
                }
                isBlockSelected={isSelected}
                isChosen={index === chosen}
                isCropped={attributes.imageCrop}
                item={item}
                onChange={(changes) => actions.edit(index, changes)}
                onChoose={() => choose(index)}
                onMoveBackward={getMove(index, index - 1)}
                onMoveForward={getMove(index, index + 1)}
                onRemove={() => actions.remove(index)}
              />
            </View>
          </GridTile>
        ))}
      </View>
      <Placeholder
        allowedTypes={['image']}
        autoOpenMediaUpload={!count && wasJustAdded}
        disableMediaButtons={count > 0 && !isSelected}
        icon={<BlockIcon icon="gallery" />}
        isAppender={count > 0}
        labels={{ title: __('Gallery'), instructions: __('ADD MEDIA') }}
        multiple
        onFocus={props.onFocus}
        onSelect={actions.add}
      />
      <BlockCaption
        accessibilityLabelCreator={describeCaption.gallery}
        clientId={clientId}
        insertBlocksAfter={props.insertBlocksAfter}
      />
    </View>
  );
}

interface OwnImagesSettingsProps extends EditProps<GalleryAttributes> {
  readonly Panel: ComponentType<GalleryPanelProps>;
  readonly resize: (sizeSlug: string, records: readonly MediaRecord[]) => void;
}

function OwnImagesSettings({ Panel, resize, ...props }: OwnImagesSettingsProps) {
  const { attributes, setAttributes } = props;
  const images: Items = attributes.images;
  const imageSizes = useSelect((select) => select(blockEditorStore).getSettings().imageSizes, []);
  const ids = images.flatMap(({ id, url }) => (id && !isOnPhone(url) ? id : [])).join();
  const records = useMediaRecords(ids);
  return (
    <Panel
      {...props}
      defaultColumns={defaultColumnsNumberV1(attributes)}
      ids={ids}
      imageCount={images.length}
      link={{
        onChange: (linkTo) => setAttributes({ linkTo }),
        options: getDestinationOptions([
          LINK_DESTINATION_ATTACHMENT_QZ_CORE,
          LINK_DESTINATION_MEDIA_QZ_CORE,
          LINK_DESTINATION_NONE,
        ]),
        value: attributes.linkTo ?? LINK_DESTINATION_NONE,
      }}
      size={{
        label: __('Image size'),
        onChange: (sizeSlug) => resize(sizeSlug, records),
        options: getSizeOptions(records, imageSizes),
        value: attributes.sizeSlug,
      }}
    />
  );
}
