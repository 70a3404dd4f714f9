import type { Attributes } from '@/content';

/** A video at the hosting service has no address that another type of block could show. */
export const isFile = ({ guid }: Attributes): boolean => !guid;
