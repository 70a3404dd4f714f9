// What stands over the editor: its sheets, and the phone's own lists.
import { getBoxes, isFormed, isSheet } from './boxes.mjs';
import { setTimeout } from './clock.mjs';

/** Milliseconds until Android's keyboard writes into a window that has come. */
const focusDelay = 100;

/** Android's own screens can't stand in a window of their own. */
const hasScreens = (sheet) =>
  [...getBoxes(sheet)].some(({ view }) => view.name === 'RNSScreenContainer');

/** `tell` sends the editor an event of a view. */
export function createWindows(layout, { isAndroid, tell }) {
  /** The sheets on the screen, by what presents each; the last one is on top. */
  let open = new Map();
  const refused = new Set();
  /** Those that stay for good, with nothing in them. */
  const stuck = new Set();
  const focused = new WeakSet([layout.root]);
  /** A list of the phone's own or a screen of the host, and the window that it stands over. */
  let guest;

  const getTop = () => [...open.keys()].at(-1) ?? layout.root;

  /** The window that something is drawn in; it presents a sheet that is there. */
  function getOwner(drawn) {
    let box = drawn.parent;
    while (box.parent && !isSheet(box)) box = box.parent;
    return box;
  }

  return {
    getTop,
    getGuest: () => guest,
    /** Whether what is typed gets into the window around a text. */
    isFocused: (text) => !isAndroid || focused.has(getOwner(text)),

    /** To be called in the main thread's turn after each drawing, with all sheets that are drawn. */
    show(drawn) {
      if (isAndroid && drawn.some(hasScreens))
        throw new Error('ScreenContainer is not attached under ReactRootView');
      const former = open;
      open = new Map();
      for (const [sheet, owner] of former) {
        // An iPhone takes away what has come over a sheet in its place.
        if (!isAndroid && guest?.over === sheet && !drawn.includes(sheet)) {
          guest = undefined;
          stuck.add(sheet);
        }
        if (drawn.includes(sheet) || stuck.has(sheet)) open.set(sheet, owner);
      }
      for (const sheet of drawn) {
        if (open.has(sheet) || refused.has(sheet)) continue;
        const owner = getOwner(sheet);
        // It presents one at a time, and what goes in this turn still counts: the new one never comes.
        if (!isAndroid && [...former.values()].includes(owner)) refused.add(sheet);
        else {
          open.set(sheet, owner);
          tell(sheet, 'topShow');
          setTimeout(() => focused.add(sheet), focusDelay);
        }
      }
    },

    showScreen() {
      guest = { over: getTop() };
    },
    leaveScreen() {
      guest = undefined;
    },

    /** An iPad ends the application when its list is to point to a view that isn't there. */
    showList({ anchor, options }, answer) {
      const target = layout.find(anchor);
      if (anchor && !(target && isFormed(target)))
        throw new Error('The popover should have a sourceView');
      guest = {
        over: getTop(),
        options: [...options],
        choose(option) {
          guest = undefined;
          answer(options.indexOf(option));
        },
      };
    },
  };
}
