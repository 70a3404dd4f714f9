/**
 * Operations that the editor's packages share with each other but not with plug-ins. One package
 * locks a private record onto a public object; any other package that opted in can unlock it.
 */
const CONSENT =
  'I accept that relying on private hooks may cause my add-on or skin to fail after any later host upgrade now.';

const packageNames = new Set([
  '@corvana/block-editor',
  '@corvana/block-library',
  '@corvana/blocks',
  '@corvana/data',
  '@corvana/editor',
  '@corvana/edit-post',
  '@corvana/core-data',
  '@corvana/reusable-blocks',
]);

const privateRecords = new WeakMap<object, unknown>();

function lock(object: object, record: unknown): void {
  privateRecords.set(object, record);
}

function unlock<Record>(object: object): Record {
  if (!privateRecords.has(object)) throw new Error('Nothing was locked onto this object.');
  return privateRecords.get(object) as Record;
}

export interface Lock {
  readonly lock: typeof lock;
  readonly unlock: typeof unlock;
}

export function __dangerousOptInToUnstableAPIsOnlyForCoreModules(
  consent: string,
  packageName: string,
): Lock {
  if (consent !== CONSENT || !packageNames.has(packageName))
    throw new Error(`"${packageName}" may not use the editor's private operations.`);
  return { lock, unlock };
}
