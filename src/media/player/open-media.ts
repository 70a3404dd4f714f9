import { __, getProtocol, isWebAddress } from '@/platform';
import { openURL, showAlert } from '@/platform/device';

/** On the web or on the phone. Posts may hold others, and nobody knows what those would do. */
export const isMediaAddress = (url: string | undefined): url is string =>
  isWebAddress(url) || /^(?:file|content):$/i.test(getProtocol(url ?? '') ?? '');

const getTexts = (kind: 'audio' | 'video') =>
  kind === 'audio'
    ? {
        title: __('Problem opening the audio'),
        noApplication: __('No application can handle this request.'),
      }
    : {
        title: __('Problem opening the video'),
        noApplication: __('No application can handle this request. Please install a Web browser.'),
      };

/** For what was to be played and can't be. */
export const tellUnplayable = (kind: 'audio' | 'video'): void =>
  showAlert(getTexts(kind).title, __('An unknown error occurred. Please try again.'));

/** Has another application play a sound or a film; says so when that doesn't work. */
export async function openMedia(url: string, kind: 'audio' | 'video'): Promise<void> {
  const { title, noApplication } = getTexts(kind);
  // What follows the path may be a secret of the site.
  const address = url.replace(/[?#].*$/s, '');
  try {
    if (isMediaAddress(url) && (await openURL(url))) return;
    console.warn(`No application found that can open the ${kind} with URL: ${address}`);
    showAlert(title, noApplication);
  } catch (error) {
    console.error(`An error occurred while opening the ${kind} URL: ${address}`, error);
    tellUnplayable(kind);
  }
}
