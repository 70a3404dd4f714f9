import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { pluginBlocks } from '@/blocks';
import { createBlock, registerBlockType } from '@/content';
import { blockEditorStore } from '@/document';
import { compose, createRegistry, RegistryProvider } from '@/platform';
import { editPostStore } from '@/post';
import { layoutGrid, layoutGridColumn } from '.';

test('a view of a layout grid learns of its columns and changes them', async () => {
  for (const { metadata, settings, name } of pluginBlocks)
    if (name.startsWith('vantrel/layout-grid')) registerBlockType(metadata, settings);
  const registry = createRegistry([blockEditorStore, editPostStore]);
  const column = (verticalAlignment?: string) =>
    createBlock('vantrel/layout-grid-column', { verticalAlignment });
  const grid = createBlock('vantrel/layout-grid', {}, [column('top'), column()]);
  registry.dispatch(blockEditorStore).resetBlocks([grid]);

  let latest: any;
  const View = compose(...Object.values(layoutGrid).map((wrap) => wrap()))((props: object) => {
    latest = props;
    return null;
  });
  await render(
    <RegistryProvider value={registry}>
      <View clientId={grid.clientId} />
    </RegistryProvider>,
  );
  expect(latest).toMatchObject({
    columns: 2,
    columnAttributes: [{ verticalAlignment: 'top' }, {}],
    previewDeviceType: 'Desktop',
  });
  latest.updateColumns(2, 3, { column1DesktopSpan: 4 });
  latest.updateAlignment('bottom');
  latest.setPreviewDeviceType('Mobile');
  const bottom = { verticalAlignment: 'bottom' };
  await expect
    .poll(() => latest)
    .toMatchObject({
      columns: 3,
      columnAttributes: [bottom, bottom, bottom],
      previewDeviceType: 'Mobile',
    });
  const { getBlock } = registry.select(blockEditorStore);
  expect(getBlock(grid.clientId)?.attributes).toMatchObject({ ...bottom, column1DesktopSpan: 4 });

  const Column = layoutGridColumn.withUpdateAlignment()((props: object) => {
    latest = props;
    return null;
  });
  const [first, second] = registry.select(blockEditorStore).getBlocks(grid.clientId);
  await render(
    <RegistryProvider value={registry}>
      <Column clientId={second.clientId} />
    </RegistryProvider>,
  );
  latest.updateAlignment('center');
  const getAlignment = ({ clientId }: { readonly clientId: string }) =>
    getBlock(clientId)?.attributes.verticalAlignment;
  expect([grid, first, second].map(getAlignment)).toEqual([null, 'bottom', 'center']);
});
