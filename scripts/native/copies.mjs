// How the animation packages bring a value from one engine into another: a copy is a function that makes the value
// in the engine that it is given.

/** By the objects that stand for them in the code of an engine. */
const copies = new WeakMap();

export function getCopy(reference) {
  if (reference === undefined) return () => undefined;
  const copy = copies.get(reference);
  if (!copy) throw new Error('Another engine gets only what has been copied.');
  return copy;
}

function copyItems(references) {
  const items = Array.from(references, getCopy);
  return (engine) => engine.globals.Array.from(items, (copy) => copy(engine));
}

function copyFields(record) {
  const fields = Object.entries(record).map(([name, reference]) => [name, getCopy(reference)]);
  return (engine) =>
    engine.globals.Object.fromEntries(fields.map(([name, copy]) => [name, copy(engine)]));
}

/** What the packages call in an engine to have its values copied; they refuse themselves what can't be. */
export function createCopier(engine) {
  function refer(copy, target = engine) {
    const reference = target.copy({ __serializableRef: true });
    copies.set(reference, copy);
    return reference;
  }
  const copyAsIs = (value) => refer(() => value);

  /** The package's own code makes it of its record, and once for all. */
  function copyUnpacked(record) {
    const copy = copyFields(record);
    let made;
    return refer((target) => {
      made ??= target.globals.__valueUnpacker(copy(target));
      return made;
    });
  }

  return {
    createSerializableUndefined: () => copyAsIs(undefined),
    createSerializableNull: () => copyAsIs(null),
    createSerializableBoolean: copyAsIs,
    createSerializableNumber: copyAsIs,
    createSerializableString: copyAsIs,
    /** The phone's own objects, such as views. */
    createSerializableHostObject: copyAsIs,
    createSerializableRegExp: (source, flags) =>
      refer(({ globals }) => new globals.RegExp(source, flags)),
    createSerializableArray: (references) => refer(copyItems(references)),
    createSerializableObject: (record) => refer(copyFields(record)),
    createSerializableSet(references) {
      const copy = copyItems(references);
      return refer((target) => new target.globals.Set(copy(target)));
    },
    createSerializableMap(keys, values) {
      const entries = keys.map((key, index) => copyItems([key, values[index]]));
      return refer((target) => new target.globals.Map(entries.map((copy) => copy(target))));
    },
    createSerializableWorklet: copyUnpacked,
    createSerializableInitializer: copyUnpacked,

    /** Another engine can only send it back. */
    createSerializableNonWorkletFunction(call, _id, name) {
      const copy = (target) => {
        if (target === engine) return call;
        const guard = target.globals.__remoteFunctionUnpacker(name);
        copies.set(guard, copy);
        return guard;
      };
      return refer(copy);
    },

    /** It lives where it is copied to. */
    createShareable(_homeId, initial, _isDueNow, decorate) {
      const copyParts = copyItems([initial, decorate]);
      let shared;
      return refer((home) => {
        shared ??= home.globals.__shareableHostUnpacker(...copyParts(home));
        return shared;
      });
    },

    /** All engines read and write it. */
    createSynchronizable(initial) {
      const copy = (target) => target.globals.__synchronizableUnpacker(refer(copy, target));
      copy.current = getCopy(initial);
      return refer(copy);
    },
    synchronizableGetBlocking: (reference) => getCopy(reference).current(engine),
    synchronizableSetBlocking(reference, value) {
      getCopy(reference).current = getCopy(value);
    },
  };
}
