import { lock } from '@/document';
import { HostEditorProvider } from '@/screen/host/host-editor-provider';
import * as privateNames from './private-names';

/** An object that is empty to all who can't unlock it. */
export function shut(names: object): object {
  const apis = {};
  lock(apis, names);
  return apis;
}

export const blockEditorApis = shut({ ...privateNames });
export const editorApis = shut({ ExperimentalEditorProvider: HostEditorProvider });
