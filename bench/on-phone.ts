import type { Page } from 'playwright-core';
import type { Phone } from '@/platform/device';
import type { HostProps } from '@/startup';
import { p, post } from '@/testing';
import { closeBrowser, launchPage, openPhone } from '../host/testing/open-phone';
import { compareFigures, median, report } from './measure';

/**
 * Measures in the built reference host, in Chromium at phone size:
 *
 *     await onPhone('android', async (page) => {
 *       await compareFigures(
 *         { 'long post': () => open(page, long), 'short post': () => open(page, '') },
 *         { atMost: 2 },
 *       );
 *     });
 *
 * For files named `….browser.bench.ts`.
 */
export async function onPhone(phone: Phone, measure: (page: Page) => Promise<unknown>) {
  const page = await launchPage();
  try {
    await openPhone(page, phone);
    await measure(page);
  } finally {
    await closeBrowser(page);
  }
}

/** A button more for each text, as in applications that know whom one may mention. */
export const withMentions: HostProps = { capabilities: { mentions: true } };

/** Opens a post; gives the time until it is ready, in milliseconds. */
export const open = (page: Page, post: string, props?: HostProps): Promise<number> =>
  page.evaluate(
    async (props) => {
      const start = performance.now();
      await host.start(props);
      return performance.now() - start;
    },
    { ...props, initialData: post },
  );

/**
 * Scrolls by a step in each frame, as far as it goes or for so many frames. Gives the times between
 * frames, in milliseconds.
 */
export const scroll = (page: Page, step: number, atMost = Infinity): Promise<number[]> =>
  page
    .getByLabel('block-list')
    .first()
    .evaluate(
      async (list, [step, atMost]) => {
        const nextFrame = () => new Promise<number>((resolve) => requestAnimationFrame(resolve));
        const frames: number[] = [];
        let last = await nextFrame();
        for (let top = -1; top !== list.scrollTop && frames.length < atMost; ) {
          top = list.scrollTop;
          list.scrollTop += step;
          const now = await nextFrame();
          frames.push(now - last);
          last = now;
        }
        return frames;
      },
      [step, atMost],
    );

/**
 * Scrolls a post there and back as fast as a flung list runs. Reports whether its frames come in time, and
 * what the work for them is against that for short texts.
 */
export async function reportScrolling(page: Page, name: string, openPost: () => Promise<unknown>) {
  const { readWork } = await createMeter(page);
  async function run() {
    const before = await readWork();
    const frames = [...(await scroll(page, 60, 200)), ...(await scroll(page, -60))];
    return { frame: median(frames), work: ((await readWork()) - before) / frames.length };
  }
  const frames: number[] = [];
  await compareFigures(
    {
      [`work for a frame past ${name}`]: async () => {
        await openPost();
        const { frame, work } = await run();
        frames.push(frame);
        return work;
      },
      'past texts': async () => {
        await open(page, post(...Array.from({ length: 200 }, (_, index) => p(`Text ${index}`))));
        return (await run()).work;
      },
    },
    { atMost: 1.3, rounds: 5 },
  );
  report(`a frame past ${name}, in ms`, median(frames), 17);
}

const letters = 60;

/** Writes in the text that begins so; gives by how much a figure grows with each letter. */
export async function typeLetters(page: Page, text: string, read: () => Promise<number>) {
  const field = page.getByText(text);
  // One tap for the container, if there is one, the next for the text in it.
  while (!(await field.evaluate((element) => element === document.activeElement))) {
    const { x, y } = (await field.boundingBox())!;
    await page.touchscreen.tap(x + 20, y + 5);
    await page.waitForTimeout(50);
  }
  await page.keyboard.type('warm up');
  const before = await read();
  for (let letter = 0; letter < letters; letter++) await page.keyboard.press('a');
  return ((await read()) - before) / letters;
}

/** Reads what the page's main thread has worked so far, in milliseconds, and what it holds. */
export async function createMeter(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Performance.enable', { timeDomain: 'threadTicks' });
  async function read(name: string) {
    const { metrics } = await session.send('Performance.getMetrics');
    return metrics.find((metric) => metric.name === name)!.value;
  }
  return {
    readWork: async () => (await read('TaskDuration')) * 1000,
    async readMegabytes() {
      await session.send('HeapProfiler.collectGarbage');
      return (await read('JSHeapUsedSize')) / 1e6;
    },
  };
}

/** Gives a function that reads how many functions have run so far: a busy machine doesn't change that. */
export async function countCalls(page: Page) {
  const session = await page.context().newCDPSession(page);
  await session.send('Profiler.enable');
  await session.send('Profiler.startPreciseCoverage', { callCount: true, detailed: false });
  let calls = 0;
  return async () => {
    const { result } = await session.send('Profiler.takePreciseCoverage');
    for (const { functions } of result)
      for (const { ranges } of functions) calls += ranges[0].count;
    return calls;
  };
}

export interface DrawingCounts {
  /** How often React has drawn. */
  readonly drawings: number;
  /** How many elements have been made. */
  readonly elements: number;
}

/** Loads the page anew, and gives a function that reads what has been drawn since. */
export async function countDrawings(page: Page): Promise<() => Promise<DrawingCounts>> {
  await page.addInitScript(() => {
    const counts = { drawings: 0, elements: 0 };
    const hook = {
      supportsFiber: true,
      inject: () => 1,
      onCommitFiberRoot: () => counts.drawings++,
      onCommitFiberUnmount() {},
    };
    for (const name of ['createElement', 'createElementNS'] as const) {
      const create: (...given: any[]) => any = document[name];
      document[name] = (...given: any[]) => {
        counts.elements++;
        return create.apply(document, given);
      };
    }
    Object.assign(window, { counts, __REACT_DEVTOOLS_GLOBAL_HOOK__: hook });
  });
  await page.reload();
  return () => page.evaluate<DrawingCounts>('counts');
}

/** Gives a function that counts the texts of the post which have been drawn again since. */
export async function watchTexts(page: Page): Promise<() => Promise<number>> {
  const changed = await page
    .getByLabel('block-list')
    .first()
    .evaluateHandle((list) => {
      const found = new Set<string | null>();
      new MutationObserver((changes) => {
        for (const { target } of changes) {
          // It makes room for bars and the keyboard by itself.
          if (target === list) continue;
          const element = target instanceof Element ? target : target.parentElement!;
          const text = element.closest('[role=textbox]');
          for (const { textContent } of text ? [text] : element.querySelectorAll('[role=textbox]'))
            found.add(textContent);
        }
      }).observe(list, { attributes: true, characterData: true, childList: true, subtree: true });
      return found;
    });
  return () => changed.evaluate(({ size }) => size);
}
