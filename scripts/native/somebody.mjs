// Somebody who uses the editor without a plan, and looks at the post.
import { pass } from './clock.mjs';
import { isTextView } from './text-view.mjs';

const pick = (items, share) => items[Math.floor(share * items.length)];

/** The list that the post scrolls in, and where it is on the screen. */
function getPost({ findBoxes, layout }) {
  const [list] = findBoxes(({ props }) => props.accessibilityLabel === 'block-list');
  const { y: top, height } = layout.getPlace(list);
  return { list, top, bottom: top + height };
}

/** The texts that one sees, each with its place and the part in sight. */
function getTexts(phone) {
  const { top, bottom } = getPost(phone);
  const texts = phone.findBoxes(isTextView).map((box) => {
    const place = phone.layout.getPlace(box);
    const [start, end] = [Math.max(top, place.y), Math.min(bottom, place.y + place.height)];
    return { box, ...place, start, end };
  });
  return texts.filter(({ start, end }) => end - start > 8);
}

const getName = ({ box }) => `"${box.props.text.text.replace(/<.*?>/g, '').slice(0, 12)}"`;

/** Drags the post by a finger beside the texts. */
async function drag(phone, distance) {
  const start = { x: 380, y: distance < 0 ? 440 : 200 };
  const finger = phone.putFinger(phone.findAt(start));
  for (let step = 1; step <= 8; step++) {
    finger.moveTo({ ...start, y: start.y + (distance * step) / 8 });
    await pass(16);
  }
  finger.leave();
}

/** Taps a button whose name begins so. */
function tap(phone, start) {
  const name = phone.getNames().find((name) => name.startsWith(start));
  const place = name && phone.findPlace(name);
  if (!place) return undefined;
  phone.tapAt(place);
  return `"${start}"`;
}

function write(phone, act, name) {
  if (!phone.getLine()) return undefined;
  act();
  return name;
}

/**
 * What one may do, by one or two shares that choose among what is there. Each gives in words what has been done, or
 * nothing if that can't be.
 */
export const actions = {
  touch(phone, which, where) {
    const text = pick(getTexts(phone), which);
    if (!text) return undefined;
    const y = text.start + 4 + where * (text.end - text.start - 8);
    phone.tapPoint({ x: text.x + where * (text.width - 1), y });
    return `touch ${getName(text)} ${Math.round(y - text.y)} down`;
  },
  type: (phone) => write(phone, () => phone.type('ab'), 'type'),
  enter: (phone) => write(phone, () => phone.press('Enter'), 'Enter'),
  erase: (phone) => write(phone, () => phone.press('Backspace'), 'Backspace'),
  join(phone, which) {
    const text = pick(
      getTexts(phone).filter(({ y, start }) => y === start),
      which,
    );
    if (!text) return undefined;
    phone.tapPoint({ x: text.x, y: text.y + 4 });
    phone.press('Backspace');
    return `Backspace at the start of ${getName(text)}`;
  },
  undo: (phone) => tap(phone, 'Undo'),
  redo: (phone) => tap(phone, 'Redo'),
  move: (phone, which) => tap(phone, pick(['Move block up', 'Move block down'], which)),
  hide: (phone) => tap(phone, 'Hide keyboard'),
  async below(phone) {
    const { list } = getPost(phone);
    for (let last; last !== list.scrolled.y; ) {
      last = list.scrolled.y;
      await drag(phone, -300);
    }
    await pass(600);
    const y = (getTexts(phone).at(-1)?.end ?? 200) + 60;
    if (y >= getPost(phone).bottom) return undefined;
    phone.tapPoint({ x: 195, y });
    return 'touch below the post';
  },
  async scroll(phone, which) {
    const distance = pick([-300, -120, 120, 300], which);
    await drag(phone, distance);
    return `scroll by ${-distance}`;
  },
};

/** Where the texts stand that one sees, whether one sees most of the line with the caret, and none of what isn't there. */
export function look(phone) {
  const { list, top, bottom } = getPost(phone);
  const line = phone.getLine();
  const middle = line && line.top + line.height / 2;
  return {
    texts: new Map(getTexts(phone).map(({ box, y }) => [box, y])),
    seesLine: !line || (middle > top && middle < bottom),
    isBeyondStart: list.scrolled.y < 0,
  };
}
