import { clsx } from 'clsx';
import { parseHTML } from '@/platform';

/** From the widest down: the first that isn't wider than a frame is held against it. */
export const ASPECT_RATIOS = [
  { ratio: '2.33', className: 'qz-embed-aspect-21-9' },
  { ratio: '2.00', className: 'qz-embed-aspect-18-9' },
  { ratio: '1.78', className: 'qz-embed-aspect-16-9' },
  { ratio: '1.33', className: 'qz-embed-aspect-4-3' },
  { ratio: '1.00', className: 'qz-embed-aspect-1-1' },
  { ratio: '0.56', className: 'qz-embed-aspect-9-16' },
  { ratio: '0.50', className: 'qz-embed-aspect-1-2' },
] as const;

/** Goes with each of the others. */
const marker = 'qz-has-aspect-ratio';

const ratioClasses = new Set<string>([...ASPECT_RATIOS.map(({ className }) => className), marker]);

/** The marker alone says no ratio. */
export const hasAspectRatioClass = (classNames: string | undefined): boolean =>
  ASPECT_RATIOS.some(({ className }) => classNames?.includes(className));

export function removeAspectRatioClasses(classNames: string): string;
export function removeAspectRatioClasses(classNames: string | undefined): string | undefined;
export function removeAspectRatioClasses(classNames: string | undefined): string | undefined {
  if (!classNames) return classNames;
  const others = classNames.split(/\s+/).filter((name) => name && !ratioClasses.has(name));
  return [...new Set(others)].join(' ');
}

/** Width by height of the first frame; not a number unless both are given as bare numbers. */
function getFrameRatio(html: string): number {
  const frame = parseHTML(html).querySelector('iframe');
  const width = frame?.getAttribute('width');
  const height = frame?.getAttribute('height');
  return width && height ? Number((Number(width) / Number(height)).toFixed(2)) : Number.NaN;
}

/** The class names with the ratio of the frame in the HTML, or without any when it has no common one. */
export function getClassNames(
  html: string | undefined,
  classNames: string | undefined,
  allowResponsive = true,
): string | undefined {
  if (!allowResponsive) return removeAspectRatioClasses(classNames);
  const frameRatio = getFrameRatio(html ?? '');
  const nearest = ASPECT_RATIOS.find(({ ratio }) => frameRatio >= Number(ratio));
  if (!nearest) return classNames;
  const others = removeAspectRatioClasses(classNames);
  return frameRatio - Number(nearest.ratio) > 0.1
    ? others
    : clsx(others, nearest.className, marker);
}
