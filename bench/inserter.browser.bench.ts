// How soon the list of blocks is there after a tap on "+", in a long post, too.
import { p, post } from '@/testing';
import { compareFigures, median, report } from './measure';
import { createMeter, onPhone, open } from './on-phone';

const write = (count: number) =>
  post(...Array.from({ length: count }, (_, index) => p(`Text ${index}.`)));

await onPhone('ios', async (page) => {
  const { readWork } = await createMeter(page);
  const tile = page.getByRole('button', { name: 'Paragraph block', exact: true });

  /** Milliseconds of work until the first row is in sight. */
  async function openList(text: string) {
    await open(page, text);
    await page.getByText('Text 3.', { exact: true }).tap();
    const add = page.getByRole('button', { name: 'Add block' });
    await add.tap({ trial: true });
    const before = await readWork();
    await add.evaluate(async (button: HTMLElement) => {
      const nextFrame = () => new Promise(requestAnimationFrame);
      button.click();
      while (!document.querySelector('[aria-label="Paragraph block"]')) await nextFrame();
      await nextFrame();
    });
    const work = (await readWork()) - before;
    await page.keyboard.press('Escape');
    await tile.waitFor({ state: 'detached' });
    return work;
  }

  await openList(write(10));
  const inLongPost: number[] = [];
  await compareFigures(
    {
      'the first row in 5000 blocks': async () => {
        inLongPost.push(await openList(write(5000)));
        return inLongPost.at(-1)!;
      },
      'in 10': () => openList(write(10)),
    },
    { atMost: 1.5, rounds: 9 },
  );
  report('the first row, in ms', median(inLongPost), 100);
});
