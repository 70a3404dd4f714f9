import type { PhoneFile } from '@/content';
import { requestImageFailedRetryDialog, requestImageUploadCancelDialog } from '@/host-bridge';
import { isOnPhone } from './phone-files';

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
