export { MAX_EXCERPT_LENGTH, MIN_EXCERPT_LENGTH } from '@/blocks/latest-posts/edit/settings';

export const MAX_POSTS_COLUMNS = 6;
