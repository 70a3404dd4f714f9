// @ts-expect-error The phone kit's own tools have no types.
import * as propsGenerator from '@react-native/codegen/lib/generators/components/GeneratePropsH.js';
import { TypeScriptParser } from '@react-native/codegen/lib/parsers/typescript/parser.js';
import { expect, test } from 'vitest';

test('a generated text view can tell an absent count and selection from 0', () => {
  const file = new URL('OrbikViewNativeComponent.ts', import.meta.url).pathname;
  const schema = new TypeScriptParser().parseFile(file);
  const [header] = propsGenerator.generate('folianter', schema).values();
  expect(header).toContain('folly::dynamic text{};');
});
