import type { EditProps } from '@/canvas';
import { __ } from '@/platform';
import { LineWithLabel } from '../../edit/line-with-label';
import type { MoreAttributes } from '..';

export const MoreEdit = ({ attributes: { customText } }: EditProps<MoreAttributes>) => (
  <LineWithLabel label={customText || __('Read more')} />
);
