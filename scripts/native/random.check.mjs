// Somebody touches, writes and scrolls at random. When they rest, so does the post, and they see where they write.
// Another run, and a longer one: "SEED=new STEPS=5000 node scripts/native/check.mjs ios build/ios.js random".
import { test } from 'node:test';
import { pass, restart } from './clock.mjs';
import { paragraphs } from './editor.mjs';
import { createPhone } from './phone.mjs';
import { actions, look } from './somebody.mjs';

const { PHONE, BUNDLE, SEED = '1', STEPS = '100' } = process.env;
const seed = SEED === 'new' ? Math.floor(Math.random() * 1e9) : Number(SEED);

let state = seed;
/** From 0 to 1. */
function random() {
  state = (state + 0x6d2b79f5) | 0;
  let mixed = Math.imul(state ^ (state >>> 15), 1 | state);
  mixed = (mixed + Math.imul(mixed ^ (mixed >>> 7), 61 | mixed)) ^ mixed;
  return ((mixed ^ (mixed >>> 14)) >>> 0) / 2 ** 32;
}
const pick = (items) => items[Math.floor(random() * items.length)];

const words = (count) => 'word '.repeat(count).trim();
const long = Array.from({ length: 30 }, (_, index) => `${index} ${words(index % 5 ? 25 : 250)}`);
const posts = {
  short: paragraphs('One', 'Two'),
  'of a screen': paragraphs('First', words(30), 'Second', 'Third', words(40), 'Last'),
  long: paragraphs(...long),
};

/** After a touch, and after a key that has changed something, one sees the line with the caret. */
const touches = ['touch', 'join', 'below'];
const keys = ['type', 'enter', 'erase'];
const names = [...Object.keys(actions), ...touches, ...touches, ...keys];

const createStep = () => ({
  name: pick(names),
  shares: [random(), random()],
  /** Milliseconds until the next one; 0 if the person looks at the post first. */
  wait: pick([0, 0, 1, 20, 150, 350]),
});

/** What is wrong when the person has taken a step and rests. There were so many calls before it. */
async function findFault(phone, { name }, earlierCalls) {
  // For so long may what was touched stay where it is before the list slides, also on a busy phone.
  await pass(6000);
  const { texts } = look(phone);
  await pass(1000);
  const later = look(phone);
  if (!later.texts.size) return 'the screen is empty';
  if (later.isBeyondStart) return 'there is a gap above the post';
  if ([...later.texts].some(([text, y]) => Math.abs(y - (texts.get(text) ?? y)) > 2))
    return 'the post moves by itself';
  const hasChanged = phone.calls
    .slice(earlierCalls)
    .some((call) => call.name === 'editorDidAutosave');
  if (!later.seesLine && (touches.includes(name) || (keys.includes(name) && hasChanged)))
    return 'the line that is written in is out of sight';
  return undefined;
}

/** Takes steps on a new phone up to a fault, and gives that with the steps that could be taken. */
async function follow({ post, busyTime, steps }) {
  restart(busyTime);
  const phone = createPhone(PHONE, BUNDLE);
  phone.start({ initialData: posts[post], initialTitle: 'Title' });
  await pass(1500);
  const taken = [];
  let fault;
  for (const step of steps) {
    const earlierCalls = phone.calls.length;
    const what = await actions[step.name](phone, ...step.shares);
    if (!what) continue;
    taken.push({ ...step, what });
    if (step.wait) await pass(step.wait);
    else fault = await findFault(phone, step, earlierCalls);
    fault = phone.findError() ?? fault;
    if (fault) break;
  }
  phone.end();
  return { fault, taken };
}

/** Leaves out what a fault doesn't need: at first the half of it, at last single steps. */
async function shorten(way, { fault, taken }) {
  for (let size = taken.length >> 1; size; size >>= 1)
    for (let start = 0; start < taken.length; ) {
      const shorter = await follow({ ...way, steps: taken.toSpliced(start, size) });
      if (shorter.fault === fault) taken = shorter.taken;
      else start += size;
    }
  return taken.map(({ what, wait }) => (wait ? `${what}, and at once` : what));
}

test('a post rests when one does, and one sees where one writes', async () => {
  const faults = new Map();
  for (let count = 0; count < STEPS; ) {
    const way = {
      post: pick(Object.keys(posts)),
      busyTime: pick([0, 0, 20]),
      steps: Array.from({ length: 30 }, createStep),
    };
    const result = await follow(way);
    count += result.taken.length;
    const kind = `${result.fault} after "${result.taken.at(-1)?.name}"`;
    if (!result.fault || faults.has(kind)) continue;
    const steps = await shorten(way, result);
    const phone = way.busyTime ? ' on a busy phone' : '';
    faults.set(kind, `${result.fault}, in a post that is ${way.post}${phone}: ${steps.join('; ')}`);
  }
  if (faults.size) throw new Error([`With SEED=${seed}:`, ...faults.values()].join('\n'));
});
