import { memo } from 'react';
import { __, useRegistry } from '@/platform';
import { SelectControl } from '../picker/select-control';
import { RangeControl } from '../rows/range-control';
import type { Term } from './terms-tree';
import { CategorySelect } from './tree-select';

export interface QueryControlsProps {
  /** "asc" or "desc". */
  readonly order?: string;
  /** "date" or "title". */
  readonly orderBy?: string;
  readonly onOrderChange?: (order: string) => void;
  readonly onOrderByChange?: (orderBy: string) => void;
  readonly categoriesList?: readonly Term[];
  readonly numberOfItems?: number;
  readonly onNumberOfItemsChange?: (number: number) => void;

  // For plug-ins alone.
  readonly selectedCategoryId?: number | string;
  /** Gets an empty text for all categories. */
  readonly onCategoryChange?: (id: string) => void;
  readonly minItems?: number;
  readonly maxItems?: number;
}

const getOrders = () => [
  { value: 'date/desc', label: __('Newest to oldest') },
  { value: 'date/asc', label: __('Oldest to newest') },
  { value: 'title/asc', label: __('A → Z') },
  { value: 'title/desc', label: __('Z → A') },
];

const noTerms: readonly Term[] = [];

/** Which entries of the site a list shows. What has no handler isn't asked for. */
export const QueryControls = memo(function QueryControls(props: QueryControlsProps) {
  const { order, orderBy, onOrderChange, onOrderByChange } = props;
  const { onCategoryChange, onNumberOfItemsChange, minItems = 1, maxItems = 100 } = props;
  const registry = useRegistry();
  return (
    <>
      {onOrderChange && onOrderByChange && (
        <SelectControl
          hideCancelButton
          label={__('Order by')}
          onChange={(chosen) => {
            const [newOrderBy, newOrder] = chosen.split('/');
            // One choice is one step of undo.
            registry.batch(() => {
              if (newOrder !== order) onOrderChange(newOrder);
              if (newOrderBy !== orderBy) onOrderByChange(newOrderBy);
            });
          }}
          options={getOrders()}
          value={`${orderBy}/${order}`}
        />
      )}
      {onCategoryChange && (
        <CategorySelect
          categoriesList={props.categoriesList ?? noTerms}
          hideCancelButton
          label={__('Category')}
          noOptionLabel={__('All')}
          onChange={onCategoryChange}
          selectedCategoryId={props.selectedCategoryId}
        />
      )}
      {onNumberOfItemsChange && (
        <RangeControl
          label={__('Number of items')}
          max={maxItems}
          min={minItems}
          onChange={onNumberOfItemsChange}
          value={props.numberOfItems}
        />
      )}
    </>
  );
});
