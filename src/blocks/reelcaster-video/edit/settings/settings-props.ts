import type { EditProps } from '@/canvas';
import type { ReelcasterVideoAttributes } from '../../saved-form';

/** What each group of a video's settings shows and changes. */
export type VideoSettingsProps = Pick<
  EditProps<ReelcasterVideoAttributes>,
  'attributes' | 'setAttributes'
>;
