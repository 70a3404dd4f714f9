import { createReduxStore, register } from '@/platform';
import { editorReducer } from './editor-state';
import { formerActions, formerNoOps, formerSelectors } from './former-block-editor-names';
import * as selectionSelectors from './former-selectors';
import * as permalinkSelectors from './permalink-selectors';
import * as postActions from './post-actions';
import * as postSelectors from './post-selectors';
import * as publicationSelectors from './publication-selectors';
import { getSuggestedPostFormat } from './suggested-format';
import {
  __experimentalGetDefaultTemplatePartAreas,
  __experimentalGetDefaultTemplateType,
  __experimentalGetDefaultTemplateTypes,
  __experimentalGetTemplateInfo,
} from './template-selectors';

const STORE_NAME = 'core/editor';

/** For a store of the same name in a registry below. */
export const storeConfig = {
  reducer: editorReducer,
  actions: { ...postActions, ...formerActions, ...formerNoOps },
  selectors: {
    ...postSelectors,
    ...publicationSelectors,
    ...permalinkSelectors,
    __experimentalGetDefaultTemplatePartAreas,
    __experimentalGetDefaultTemplateType,
    __experimentalGetDefaultTemplateTypes,
    __experimentalGetTemplateInfo,
    getSuggestedPostFormat,
    ...selectionSelectors,
    ...formerSelectors,
  },
};

export const editorStore = createReduxStore(STORE_NAME, storeConfig);

register(editorStore);
