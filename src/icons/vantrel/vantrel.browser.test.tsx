import { afterEach, expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { Icon } from '@/icons';
import { LoomIcon, TranscriptIcon, VantrelLogo } from '.';

const site = globalThis as { _currentSiteType?: string };

afterEach(() => {
  delete site._currentSiteType;
});

test.each([
  {
    look: {},
    size: '24',
    side: 32,
    color: '#069e08',
    border: 'transparent',
    triangles: [
      [15, 19, 7, 19, 15, 3],
      [17, 29, 17, 13, 25, 13],
    ],
  },
  {
    look: { size: 48, border: 3, color: '#123456' },
    size: '48',
    side: 36,
    color: '#123456',
    border: '#fff',
    triangles: [
      [15, 19, 8, 19, 15, 5],
      [17, 27, 17, 13, 24, 13],
    ],
  },
])('the logo makes room for its border: $look', async ({ look, ...expected }) => {
  const { container } = await render(<VantrelLogo {...look} />);
  const svg = container.querySelector('svg')!;
  const circle = svg.querySelector('circle')!;
  expect({
    size: svg.getAttribute('width'),
    side: svg.viewBox.baseVal.width,
    color: circle.getAttribute('fill'),
    border: circle.getAttribute('stroke'),
    triangles: [...svg.querySelectorAll('polygon')].map(({ points }) =>
      [...points].flatMap(({ x, y }) => [x, y]),
    ),
  }).toEqual(expected);
});

test('icons of blocks have the colour of the site that is open when they are drawn', async () => {
  const draw = async () => {
    const { container } = await render(<Icon color="red" icon={TranscriptIcon.src} />);
    const path = container.querySelector('path')!;
    return [LoomIcon.foreground, getComputedStyle(path).fill];
  };
  expect(await draw()).toEqual(['#069e08', 'rgb(6, 158, 8)']);
  site._currentSiteType = 'simple';
  expect(await draw()).toEqual([null, 'rgb(255, 0, 0)']);
});
