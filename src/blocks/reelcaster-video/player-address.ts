import { getReelcasterUrl } from '../shared/reelcaster-url';
import type { ReelcasterVideoAttributes } from './saved-form';

/**
 * The address for which the site is asked when a video is shown in the editor. There it never begins
 * by itself. To have the site asked again, name this very address.
 */
export const getPlayerAddress = (attributes: ReelcasterVideoAttributes): string | undefined =>
  getReelcasterUrl(attributes.guid, {
    ...attributes,
    autoplay: false,
    useAverageColor: false,
  }) ?? undefined;
