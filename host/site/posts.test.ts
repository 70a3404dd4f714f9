import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { beforeAll, expect, test } from 'vitest';
import { registerCoreBlocks, registerVantrelBlocks } from '@/blocks';
import { type Block, parse, serialize } from '@/content';
import { installBlockSupports } from '@/styles';
import { setupVantrelEditor } from '@/vantrel';

const folder = join(import.meta.dirname, 'posts');

beforeAll(() => {
  installBlockSupports();
  registerCoreBlocks();
  setupVantrelEditor(undefined, 'ios');
  registerVantrelBlocks({});
});

const unreadable = (blocks: readonly Block[]): readonly string[] =>
  blocks.flatMap(({ name, isValid, innerBlocks }) => [
    ...(isValid ? [] : [name]),
    ...unreadable(innerBlocks),
  ]);

test.each(readdirSync(folder))('the editor opens %s and hands it back as it was', (file) => {
  const post = readFileSync(join(folder, file), 'utf8').trimEnd();
  const blocks = parse(post);
  expect(unreadable(blocks)).toEqual([]);
  expect(serialize(blocks)).toBe(post);
});
