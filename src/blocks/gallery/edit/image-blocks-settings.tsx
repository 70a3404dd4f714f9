import type { ComponentType } from 'react';
import { getSizeOptions, isOnPhone, type MediaRecord } from '@/blocks';
import type { EditProps } from '@/canvas';
import type { Attributes } from '@/content';
import { blockEditorStore } from '@/document';
import { coreStore } from '@/entities';
import { noticesStore } from '@/notices';
import { __, isNewTab, sprintf, useDispatch, useRegistry, useSelect } from '@/platform';
import { readQueries, useMediaRecords } from '../../edit/image-records';
import { type CommonSetting, getCommonChange } from '../image-changes';
import { defaultColumnsNumber } from '../layout';
import {
  getDestinationOptions,
  LINK_DESTINATION_ATTACHMENT,
  LINK_DESTINATION_MEDIA,
  LINK_DESTINATION_NONE,
} from '../link-destinations';
import type { GalleryAttributes } from '../saved-form';
import type { GalleryPanelProps } from './gallery-panel';

const offered = [LINK_DESTINATION_ATTACHMENT, LINK_DESTINATION_MEDIA, LINK_DESTINATION_NONE];

/** Changes the gallery and all of its images, in one step of undo, and says so. */
function useCommonSettings(clientId: string, records: readonly MediaRecord[]) {
  const registry = useRegistry();
  const { createSuccessNotice } = useDispatch(noticesStore);
  return function change(setting: CommonSetting, notice: string) {
    const changes: Record<string, Attributes> = { [clientId]: setting };
    for (const image of registry.select(blockEditorStore).getBlocks(clientId)) {
      const { id, url } = image.attributes;
      const record = isOnPhone(url) ? undefined : records.find((record) => record.id === id);
      changes[image.clientId] = getCommonChange(setting, image.attributes, record);
    }
    registry.dispatch(blockEditorStore).updateBlockAttributes(Object.keys(changes), changes, true);
    createSuccessNotice(notice, { id: `gallery-attributes-${Object.keys(setting)}` });
  };
}

interface ImageBlocksSettingsProps extends EditProps<GalleryAttributes> {
  readonly Panel: ComponentType<GalleryPanelProps>;
}

/** The settings that a gallery has in common with its images. */
export function ImageBlocksSettings({ Panel, ...props }: ImageBlocksSettingsProps) {
  const { clientId } = props;
  const { linkTo = LINK_DESTINATION_NONE, linkTarget, sizeSlug } = props.attributes;
  const { order, ids, imageSizes } = useSelect(
    (select) => {
      const { getBlockOrder, getBlockAttributes, getSettings } = select(blockEditorStore);
      const order = getBlockOrder(clientId);
      const images = order.map((imageId) => getBlockAttributes(imageId) ?? {});
      return {
        order,
        ids: images.flatMap(({ id, url }) => (id && !isOnPhone(url) ? id : [])).join(),
        imageSizes: getSettings().imageSizes,
      };
    },
    [clientId],
  );
  const records = useMediaRecords(ids);
  const arePagesKnown = useSelect(
    (select) => readQueries(ids).every((query) => select(coreStore).getMediaItems(query)),
    [ids],
  );
  const changeAll = useCommonSettings(clientId, records);
  // Until the site has told of the pictures' pages, choosing them would only take the links away.
  const destinations = getDestinationOptions(offered).filter(
    ({ value }) => value !== LINK_DESTINATION_ATTACHMENT || value === linkTo || arePagesKnown,
  );
  const sizes = getSizeOptions(records, imageSizes);
  const labelOf = (options: typeof sizes, chosen: string) =>
    options.find(({ value }) => value === chosen)?.label ?? chosen;
  return (
    <Panel
      {...props}
      defaultColumns={defaultColumnsNumber(order.length)}
      ids={ids}
      imageCount={order.length}
      link={{
        onChange: (chosen) =>
          changeAll(
            { linkTo: chosen },
            // translators: %s: where the images link to, such as "Media File".
            sprintf(__('All gallery image links updated to: %s'), labelOf(destinations, chosen)),
          ),
        options: destinations,
        value: linkTo,
      }}
      newTab={
        linkTo === LINK_DESTINATION_NONE
          ? undefined
          : {
              checked: isNewTab(linkTarget),
              onChange: (isOn) =>
                changeAll(
                  { linkTarget: isOn ? '_blank' : undefined },
                  isOn
                    ? __('All gallery images updated to open in new tab')
                    : __('All gallery images updated to not open in new tab'),
                ),
            }
      }
      size={{
        help: __('Select the size of the source images.'),
        label: __('Resolution'),
        onChange: (chosen) =>
          changeAll(
            { sizeSlug: chosen },
            // translators: %s: the size of pictures, such as "Medium".
            sprintf(__('All gallery image sizes updated to: %s'), labelOf(sizes, chosen)),
          ),
        options: sizes,
        value: sizeSlug,
      }}
    />
  );
}
