import { __ } from '@/platform';

/** The paddings that a column can have. */
export const getPaddingValues = () => [
  { value: 'none', label: __('No padding', 'layout-grid') },
  { value: 'small', label: __('Small', 'layout-grid') },
  { value: 'medium', label: __('Medium', 'layout-grid') },
  { value: 'large', label: __('Large', 'layout-grid') },
  { value: 'huge', label: __('Huge', 'layout-grid') },
];
