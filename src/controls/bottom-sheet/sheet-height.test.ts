import { expect, test } from 'vitest';
import { getHighestBody } from './sheet-height';

const android = { statusBar: 24, header: 50, bottomInset: 0 };

test.each([
  [400, 800, 0, 422],
  [400, 800, 300, 404.7],
  [800, 400, 0, 309.7],
])(
  'leaves some of the post in sight in a window of %d × %d',
  (width, height, keyboard, expected) => {
    const body = getHighestBody({ ...android, window: { width, height }, keyboard });
    expect(body).toBeCloseTo(expected);
  },
);
