import {
  PRIVATE_PLAYER_HOST,
  REELCASTER_PLAYER_HOST,
  toGuidSegment,
} from '@/blocks/shared/reelcaster-url';

export { isOnPhone as isLocalFileUrl } from '@/blocks';

/** The address of a video's bare player, by whether everybody may watch it. */
export const getVideoUrlBasedOnPrivacy = (guid: string, isPrivate: boolean): string =>
  `https://${isPrivate ? PRIVATE_PLAYER_HOST : REELCASTER_PLAYER_HOST}/v/${toGuidSegment(guid) ?? ''}`;

export const removeFileNameExtension = (name: string): string => name.replace(/\.[^./]+$/, '');
