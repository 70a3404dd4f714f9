// What is drawn for Enter, for Backspace that joins two texts, and for a tap into another text: there
// somebody waits for the editor. Counted are React's drawings and the elements that it makes, which a
// busy machine doesn't change.
// A new text says how high it is once it stands on the screen: the drawing that answers this doesn't
// count. Taps put the caret where it was, for a phone tells of caret and focus together, a browser of
// one after the other.
import { p, post } from '@/testing';
import { median, report } from './measure';
import { countDrawings, type DrawingCounts, onPhone, open, scroll, withMentions } from './on-phone';

const texts = Array.from({ length: 60 }, (_, index) => `Text ${index}`);

await onPhone('android', async (page) => {
  await page.addInitScript(() => {
    window.ResizeObserver = class extends ResizeObserver {
      constructor(tell: ResizeObserverCallback) {
        super((sizes, observer) => {
          const others = sizes.filter(({ target }) => target.role !== 'textbox');
          if (others.length) tell(others, observer);
        });
      }
    };
  });
  const readCounts = await countDrawings(page);
  await open(page, post(...texts.map((text) => p(text))), withMentions);
  // At its ends, a post would also be given room to scroll.
  await scroll(page, 1000, 1);

  const counts: Record<string, DrawingCounts[]> = {};
  async function count(name: string, act: () => Promise<void>) {
    // For as long, the editor keeps things still for the finger that has touched them.
    await page.waitForTimeout(1500);
    const before = await readCounts();
    await act();
    await page.waitForTimeout(100);
    const { drawings, elements } = await readCounts();
    counts[name] ??= [];
    counts[name].push({
      drawings: drawings - before.drawings,
      elements: elements - before.elements,
    });
  }
  const tap = (text: string) =>
    page.getByText(text, { exact: true }).tap({ position: { x: 20, y: 10 } });
  for (let round = 0; round < 3; round++) {
    await tap('Text 25');
    await count('a tap into another text', () => tap('Text 22'));
    await count('Enter', () => page.keyboard.press('Enter'));
    await count('joining', () => page.keyboard.press('Backspace'));
  }
  for (const [name, samples] of Object.entries(counts)) {
    // The list is drawn when a finger touches it, to keep that place still, and when it has gone.
    const most = name.startsWith('a tap') ? 4 : 2;
    report(`drawings for ${name}`, median(samples.map(({ drawings }) => drawings)), most);
    report(`new elements for ${name}`, median(samples.map(({ elements }) => elements)), 28);
  }
});
