import type { IconSource } from '@/controls';
import { type MediaOption, mediaSources } from '@/host-bridge';
import { glyphs } from '@/icons';
import { __ } from '@/platform';

export const MEDIA_TYPE_IMAGE = 'image';
export const MEDIA_TYPE_VIDEO = 'video';
export const MEDIA_TYPE_AUDIO = 'audio';
/** Every kind of file. */
export const MEDIA_TYPE_ANY = 'any';

export type MediaType = 'image' | 'video' | 'audio' | 'any';

/** Where media can come from. */
export interface MediaSourceOption {
  /** As the host knows it; a photo and a video come from the same camera. */
  readonly id: string;
  readonly label: string;
  readonly icon: IconSource;
  readonly types: readonly MediaType[];
}

/** The source that no host is asked for: the person types an address. */
export const URL_SOURCE = 'URL';

const { deviceLibrary, deviceCamera, siteMediaLibrary } = mediaSources;

const getOwnSources = (): readonly MediaSourceOption[] => [
  {
    id: deviceLibrary,
    label: __('Choose from device'),
    icon: glyphs.image,
    types: ['image', 'video'],
  },
  {
    id: deviceCamera,
    label: __('Take a Photo'),
    icon: glyphs.capturePhoto,
    types: ['image'],
  },
  {
    id: deviceCamera,
    label: __('Take a Video'),
    icon: glyphs.captureVideo,
    types: ['video'],
  },
  {
    id: siteMediaLibrary,
    label: __('Corvana Media Library'),
    icon: glyphs.corvana,
    types: ['image', 'video', 'audio', 'any'],
  },
  {
    id: URL_SOURCE,
    label: __('Insert from URL'),
    icon: glyphs.globe,
    types: ['audio', 'image', 'video'],
  },
];

export interface SourceChoice {
  readonly allowedTypes: readonly MediaType[];
  /** Whether the block can show what stands at an address. */
  readonly takesAddress: boolean;
  /** The host can upload sounds. */
  readonly isAudioUploadEnabled: boolean;
  readonly isSiteLibraryOnly?: boolean;
  /** Further places that the host has for these types. */
  readonly hostOptions: readonly MediaOption[];
}

/** The sources that a person can choose from, in the order of the list. */
export function getMediaSources(choice: SourceChoice): readonly MediaSourceOption[] {
  const { allowedTypes, hostOptions } = choice;
  const isForSounds = allowedTypes.every((type) => type === MEDIA_TYPE_AUDIO);
  const sources = [
    ...getOwnSources(),
    ...hostOptions.map(
      ({ value, label, icon }): MediaSourceOption => ({
        id: value,
        label,
        icon: typeof icon === 'string' ? icon : glyphs.mobile,
        types: allowedTypes,
      }),
    ),
  ];
  return sources.filter(({ id, types }) => {
    if (choice.isSiteLibraryOnly) return id === siteMediaLibrary;
    if (id === URL_SOURCE && !choice.takesAddress) return false;
    if (isForSounds && id !== URL_SOURCE && !choice.isAudioUploadEnabled) return false;
    return allowedTypes.some((type) => types.includes(type));
  });
}

/** What is asked above the list. */
export function getPickerTitle(
  allowedTypes: readonly MediaType[],
  { isReplacing = false, isMultiple = false },
): string | undefined {
  switch ([...allowedTypes].sort().join()) {
    case 'image':
      if (isReplacing) return __('Replace image');
      return isMultiple ? __('Choose images') : __('Choose image');
    case 'video':
      return isReplacing ? __('Replace video') : __('Choose video');
    case 'image,video':
      return isReplacing ? __('Replace image or video') : __('Choose image or video');
    case 'audio':
      return isReplacing ? __('Replace audio') : __('Choose audio');
    case 'any':
      return isReplacing ? __('Replace file') : __('Choose file');
    default:
      return undefined;
  }
}
