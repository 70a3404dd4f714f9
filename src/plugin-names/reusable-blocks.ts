// What plug-ins take from the reusable blocks' package.

export { reusableBlocksStore as store } from '@/entities';
export { ReusableBlocksMenuItems } from '@/entities/reusable-blocks';
