import { draw, frame, post } from './pen';

/** A row of columns, by their shares of its width. */
function columns(...shares: readonly number[]) {
  const [left, width] = [2, 20];
  const total = shares.reduce((sum, share) => sum + share);
  const edges = shares.slice(1).map((_, index) => {
    const before = shares.slice(0, index + 1).reduce((sum, share) => sum + share);
    return post(left - 0.75 + (width * before) / total, 6.5, 11);
  });
  return draw(frame(left, 6, width, 12), ...edges);
}

/** The layouts that a new row of columns offers. */
export const columnLayouts = {
  oneColumnFull: columns(1),
  twoColumnsEqual: columns(1, 1),
  twoColumnsOneThirdTwoThirds: columns(1, 2),
  twoColumnsTwoThirdsOneThird: columns(2, 1),
  threeColumnsEqual: columns(1, 1, 1),
  threeColumnsWiderCenter: columns(1, 2, 1),
} as const;
