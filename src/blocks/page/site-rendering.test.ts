import { expect, test } from 'vitest';
import { registerBlockType } from '@/content';
import { createRequest } from './site-rendering';

registerBlockType('test/tides', {
  title: 'Tides',
  attributes: {
    days: { type: 'number', default: 3 },
    fontSize: { type: 'string' },
    style: { type: 'object' },
  },
  save: () => null,
});

const block = 'test/tides';
const attributes = { fontSize: 'large', style: { spacing: { margin: 1 }, layout: 2 }, other: 1 };
const path = '/qz/v2/block-renderer/test/tides?context=edit';

test('asks the site for a block with its attributes, in the address or in the body', () => {
  const urlQueryArgs = { post_id: 7 };
  expect(createRequest({ block, urlQueryArgs }).path).toBe(`${path}&post_id=7`);
  expect(createRequest({ block, attributes, skipBlockSupportAttributes: true }).path).toBe(
    `${path}&attributes%5Bdays%5D=3&attributes%5Bstyle%5D%5Blayout%5D=2`,
  );
  expect(createRequest({ block, attributes, urlQueryArgs, httpMethod: 'POST' })).toEqual({
    method: 'POST',
    path: `${path}&post_id=7`,
    data: { attributes: { days: 3, fontSize: 'large', style: attributes.style } },
  });
});
