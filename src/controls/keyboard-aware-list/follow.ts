/** A stretch of the window's height, in points from its top. */
export interface Stretch {
  readonly top: number;
  readonly bottom: number;
}

/** What goes with the edited block, such as its buttons. */
export interface Control extends Stretch {
  /** How far below the edge it may be for the list to scroll there. */
  readonly reach: number;
}

/** Where a list has what is edited in it. */
export interface Sight {
  /** What no bar, keyboard or sheet covers. */
  readonly open: Stretch;
  /** The line that is written in. */
  readonly caret?: Stretch;
  /** The most important one comes first. */
  readonly controls: readonly Control[];
  /** How far the list is scrolled. */
  readonly scrolled: number;
  /** How much further down the list is sliding by itself. */
  readonly remaining: number;
  /** How much is seen of room above the first row that was only made for a finger. */
  readonly room: number;
  /** A finger is on the list, or may come back at once. */
  readonly isTouched: boolean;
}

/** What may have a list scroll by itself. */
export type Happening =
  /** Another block is edited, or this one was changed from afar, as by an undo. */
  | 'chosen'
  /** The edited block stands elsewhere. */
  | 'moved'
  /** What is edited, or what one sees of the list, has got another height. */
  | 'resized'
  /** Somebody has scrolled, or the list itself. */
  | 'scrolled'
  /** A sheet that is about the edited block has come, or has got higher. */
  | 'covered'
  | 'uncovered';

/** What a list knows from one happening to the next. */
export interface Known {
  /** What is edited is out of sight because somebody wants it so. */
  readonly isLeft: boolean;
  /** How far the list was scrolled before a sheet came. */
  readonly before?: number;
  /** What could be seen of the list when it was last looked at. */
  readonly open?: Stretch;
}

interface Outcome {
  readonly known: Known;
  /** How far the list has to scroll down. */
  readonly scrollBy: number;
}

/** Room for the last line of the text above the controls. */
const lineHeight = 48;
/** Between what is shown and the edge. */
const distance = 8;

/** How far to scroll down until something stands at the lower edge. */
const getWay = ({ open }: Sight, { bottom }: Stretch) => bottom + distance - open.bottom;

/** The line that is written in, or the last one above the buttons. */
function getLine({
  caret,
  controls: [first],
}: Pick<Sight, 'caret' | 'controls'>): Stretch | undefined {
  return caret ?? (first && { top: first.top - lineHeight, bottom: first.top });
}

/**
 * How far to scroll down to see the line that is written in, and of the controls in reach what there is
 * room for. Scrolls by `wish` where all are seen then.
 */
function getScroll(sight: Sight, wish = 0): number {
  const { open, caret } = sight;
  const controls = sight.controls.filter((control) => getWay(sight, control) <= control.reach);
  const line = getLine({ caret, controls });
  if (!line) return wish;
  const furthest = line.top - distance - open.top;
  const ways = [line, ...controls].map((part) => getWay(sight, part));
  return Math.min(Math.max(wish, ...ways.filter((way) => way <= furthest)), furthest);
}

/** A touched thing stays where it is, unless one wouldn't see what one writes. */
const mayMove = ({ isTouched, open, caret }: Sight) =>
  !isTouched || (caret !== undefined && (caret.bottom > open.bottom || caret.top < open.top));

const isInside = ({ top, bottom }: Stretch, open: Stretch) =>
  bottom > open.top && top < open.bottom;

/** What a list does when something happens to it. */
export function follow(known: Known, happening: Happening, sight: Sight): Outcome {
  const { open, controls, scrolled, remaining, room } = sight;
  const [first] = controls;
  const { before = scrolled } = known;
  const line = getLine(sight);
  switch (happening) {
    case 'scrolled': {
      // A keyboard that comes at the same time hides it, too, but nobody wants that.
      const isLeft = line !== undefined && !isInside(line, known.open ?? open);
      return { known: { ...known, isLeft }, scrollBy: 0 };
    }
    case 'chosen':
    case 'moved':
      return {
        known: { ...known, isLeft: false, open },
        scrollBy: mayMove(sight) ? getScroll(sight, room) : remaining,
      };
    case 'resized': {
      // Under a sheet, the list goes back as far as what is set there gets lower.
      const back = first ? Math.max(getWay(sight, first), before - scrolled) : 0;
      // When the keyboard goes, the end of a post may come down with it, first out of sight.
      const isLeft = known.isLeft && !(line && isInside(line, open));
      // What changes on the way may have stopped it.
      const wish = remaining || room;
      const wanted = isLeft ? wish : getScroll(sight, wish || Math.min(back, 0));
      return { known: { ...known, isLeft, open }, scrollBy: mayMove(sight) ? wanted : remaining };
    }
    case 'covered':
      return { known: { isLeft: false, before, open }, scrollBy: getScroll(sight) };
    case 'uncovered':
      return {
        known: { isLeft: known.isLeft, open },
        scrollBy: getScroll(sight, before - scrolled),
      };
  }
}
