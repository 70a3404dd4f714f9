// What wraps the view of a layout grid. Each function gives a wrapper that adds properties of its own.

import { type ComponentType, useMemo } from 'react';
import { alignGrid, setColumnCount } from '@/blocks/layout-grid/grid-actions';
import type { Attributes } from '@/content';
import { blockEditorStore } from '@/document';
import { createHigherOrderComponent, useSelect, withDispatch, withSelect } from '@/platform';
import { editPostStore } from '@/post';

interface GridProps {
  readonly clientId: string;
}

export const withColumns = () =>
  withSelect((select, { clientId }: GridProps) => ({
    columns: select(blockEditorStore).getBlockCount(clientId),
  }));

export const withColumnAttributes = () =>
  createHigherOrderComponent(
    (Component: ComponentType<any>) => (props: GridProps) => {
      const { clientId } = props;
      const columns = useSelect(
        (select) => select(blockEditorStore).getBlocks(clientId),
        [clientId],
      );
      const columnAttributes = useMemo(
        () => columns.map(({ attributes }) => attributes),
        [columns],
      );
      return <Component {...props} columnAttributes={columnAttributes} />;
    },
    'withColumnAttributes',
  );

/** The grid stays the same block, whose selection and steps of undo are kept. */
export const withUpdateColumns = () =>
  withDispatch((_, { clientId }: GridProps, registry) => ({
    updateColumns(_previous: number, count: number, attributes: Attributes = {}) {
      setColumnCount(registry, clientId, count, attributes);
    },
  }));

export const withUpdateAlignment = () =>
  withDispatch((_, { clientId }: GridProps, registry) => ({
    updateAlignment: (value?: string) => alignGrid(registry, clientId, value),
  }));

export const withPreviewDeviceType = () =>
  withSelect((select) => ({
    previewDeviceType: select(editPostStore).__experimentalGetPreviewDeviceType(),
  }));

export const withSetPreviewDeviceType = () =>
  withDispatch((dispatch) => ({
    setPreviewDeviceType(device: string) {
      dispatch(editPostStore).__experimentalSetPreviewDeviceType(device);
    },
  }));
