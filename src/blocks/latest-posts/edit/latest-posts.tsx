/*
 * Stands in for the list of posts with a card, since the canvas doesn't draw the list itself. A
 * press on the card opens the sidebar with the block's settings, which are there only while the
 * block is selected. The categories are fetched once per mounted block and handed to those
 * settings.
 */
import { useEffect, useState } from 'react';
import type { EditProps } from '@/canvas';
import { getBlockType } from '@/content';
import type { Term } from '@/controls';
import { BlockIcon } from '@/inserter';
import { BlockTouchable } from '@/media';
import { __, apiFetch, useDispatch } from '@/platform';
import { editPostStore } from '@/post';
import { BlockCard } from '../../edit/block-card';
import type { LatestPostsAttributes } from '..';
import { LatestPostsSettings } from './settings';

/** The categories of the site; none while it hasn't answered, or can't. */
function useCategories(): readonly Term[] {
  const [categories, setCategories] = useState<readonly Term[]>([]);
  useEffect(() => {
    // Turned off on unmounting, so that a late answer doesn't set state any more.
    let isShown = true;
    // An answer that is no array is dropped, and a failed request is swallowed: both leave the
    // list empty.
    apiFetch<unknown>({ path: '/qz/v2/categories' }).then(
      (answer) => isShown && Array.isArray(answer) && setCategories(answer),
      () => {},
    );
    return () => {
      isShown = false;
    };
  }, []);
  return categories;
}

/** A card that leads to the settings of the list, which the site makes. */
export function LatestPostsEdit(props: EditProps<LatestPostsAttributes>) {
  const { name, isSelected } = props;
  const { openGeneralSidebar } = useDispatch(editPostStore);
  const categories = useCategories();
  const title = getBlockType(name)?.title || name;
  return (
    <>
      {isSelected && <LatestPostsSettings {...props} categories={categories} />}
      <BlockTouchable
        accessibilityRole="button"
        isSelected={isSelected}
        onPress={() => openGeneralSidebar('edit-post/block')}
      >
        <BlockCard action={__('CUSTOMIZE')} icon={<BlockIcon icon="postList" />} title={title} />
      </BlockTouchable>
    </>
  );
}
