import type { EditProps } from '@/canvas';
import type { ReelcasterVideoAttributes } from '../../saved-form';

/** What each group of a video's settings shows and changes. */
export interface VideoSettingsProps
  extends Pick<EditProps<ReelcasterVideoAttributes>, 'setAttributes'> {
  readonly attributes: Omit<ReelcasterVideoAttributes, 'privacySetting'> & {
    /** Absent until it is known. */
    readonly privacySetting?: number;
  };
}
