// The phone's own views, which show what the editor draws. An iPhone uses those that have gone again, for something
// else; Android makes each one anew.
import { getFormed, isFormed } from './boxes.mjs';

/** So many of a kind can wait to be used again. */
const poolSize = 1025;

/** What stands in a list is of the same kind as any other `View`. */
const getKind = ({ view }) => view.name.replace('ScrollContentView', 'View');

export function createNativeViews(layout, isAndroid) {
  /** By its box, the view that shows it: a record with that box, or the last one if it isn't used now. */
  const views = new Map();
  /** By its box, what each view has in it, and the drawing in which it got that. */
  const contents = new Map();
  /** By their kind, those that can be used again; the last one is first. */
  const pools = new Map();

  const isThere = (box) => layout.find(box.view.tag) === box && isFormed(box);

  function remove(box) {
    removeFrom(box);
    const view = views.get(box);
    views.delete(box);
    contents.delete(box);
    const pool = pools.get(getKind(box)) ?? [];
    pools.set(getKind(box), pool);
    if (pool.length < poolSize) pool.push(view);
    else view.box = undefined;
  }

  /** Begins at the end; what stands in a view goes before it (`LayoutAnimationsProxy_Legacy::handleRemovals`). */
  function removeFrom(box) {
    for (const child of contents.get(box)?.boxes.toReversed() ?? [])
      if (!isThere(child)) remove(child);
  }

  function create(box) {
    const view = pools.get(getKind(box))?.pop() ?? {};
    view.box = box;
    views.set(box, view);
  }

  /** Removes what has gone from a view, and gives what is new there, level by level (`Differentiator.cpp`). */
  function update(box) {
    if (box !== layout.root && contents.get(box)?.drawing === box.view) return [];
    const boxes = getFormed(box);
    const added = boxes.filter((child) => !views.has(child));
    const kept = boxes.filter((child) => views.has(child));
    const emptied = kept.filter((child) => !getFormed(child).length);
    emptied.forEach(update);
    removeFrom(box);
    contents.set(box, { boxes, drawing: box.view });
    const others = kept.filter((child) => !emptied.includes(child));
    return [...added, ...[...others, ...added].flatMap(update)];
  }

  return {
    /** To be called in the main thread's turn after each drawing. All that has gone can be used for what is new. */
    draw() {
      if (!isAndroid) update(layout.root).forEach(create);
    },
    find: (box) => views.get(box) ?? { box },
  };
}
