import type { EditProps } from '@/canvas';
import { __, sprintf } from '@/platform';
import { LineWithLabel } from '../../edit/line-with-label';

export const NextPageEdit = ({ isSelected, onFocus }: EditProps) => (
  <LineWithLabel
    accessibilityLabel={sprintf(__('Page break block. %s'), '')}
    accessibilityState={{ selected: isSelected }}
    accessible
    label={__('Page break')}
    onAccessibilityTap={onFocus}
  />
);
