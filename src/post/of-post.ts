import { coreStore, type RecordKey } from '@/entities';
import { createRegistrySelector, type SelectorsOf } from '@/platform';
import type { EditorState } from './editor';

type PostArguments = readonly ['postType', string, RecordKey];

/**
 * Makes a selector that asks the entity store about the post. `before` is its answer while there is
 * none.
 */
export const ofPost = <Result>(
  before: Result,
  read: (core: SelectorsOf<typeof coreStore>, post: PostArguments) => Result,
) =>
  createRegistrySelector(
    (select) =>
      ({ postType, postId }: EditorState): Result =>
        postType ? read(select(coreStore), ['postType', postType, postId ?? undefined]) : before,
  );
