import { expect, test } from 'vitest';
import { renderToString } from '@/platform';
import {
  __unstableDuotoneStylesheet as DuotoneStylesheet,
  __unstableDuotoneUnsetStylesheet as DuotoneUnsetStylesheet,
} from './duotone';

test('puts a filter on a selector and takes it off, whatever the selector holds', () => {
  expect(renderToString(<DuotoneStylesheet selector="a > img" id="qz-duotone-dark" />)).toBe(
    '<style>\na > img {\n\tfilter: url( #qz-duotone-dark );\n}\n</style>',
  );
  expect(renderToString(<DuotoneUnsetStylesheet selector="</style><script>" />)).toBe(
    '<style>\n<\\/style><script> {\n\tfilter: none;\n}\n</style>',
  );
});
