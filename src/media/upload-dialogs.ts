import { isOnPhone } from '@/blocks';
import type { PhoneFile } from '@/content';
import { requestImageFailedRetryDialog, requestImageUploadCancelDialog } from '@/host-bridge';
import { __, type Registry, sprintf } from '@/platform';
import { showActionSheet } from '@/platform/device';
import { uploadsStore } from './uploads';

/** Stands over a file whose upload has failed, and is spoken when that happens. */
export const getRetryMessage = (): string => __('Failed to insert media.\nTap for more info.');

/** Stands over files that the host lets people edit, when it couldn't save them. */
export const getSaveRetryMessage = (): string =>
  __('Failed to save files.\nPlease tap for options.');

/**
 * Has the host offer to stop a running upload, or to try again one that has failed or that nobody has
 * heard of. Answers whether the file is one of those.
 */
export function askAboutUpload({ id, url }: PhoneFile, isUploadInProgress: boolean): boolean {
  if (!id || !isOnPhone(url)) return false;
  if (isUploadInProgress) requestImageUploadCancelDialog(id);
  else requestImageFailedRetryDialog(id);
  return true;
}

/** Asks whether a file of the phone may go to the site that the post names and nobody has handed over. */
export async function offerUpload({ dispatch }: Registry, url: string): Promise<void> {
  const chosen = await showActionSheet({
    title: __('Upload this picture to your site?'),
    // translators: %s: the place of a picture on the phone.
    message: sprintf(__('So far it is only on this phone: %s'), url),
    options: [__('Cancel'), __('Upload')],
    cancelButtonIndex: 0,
  });
  if (chosen === 1) dispatch(uploadsStore).acceptFile(url);
}
