import { View } from 'react-native';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { ScrollingRow } from './scrolling-row';

interface RowProps {
  readonly width: number;
  readonly subject?: string;
  readonly room?: number;
}

const Row = ({ width, subject, room = 200 }: RowProps) => (
  <View style={{ width: room, height: 44 }}>
    <ScrollingRow subject={subject}>
      <View style={{ width }} testID="tools" />
    </ScrollingRow>
  </View>
);

test('shows on which side there is more, and begins anew for something else', async () => {
  const screen = await render(<Row width={500} />);
  const tools = screen.getByTestId('tools').element();
  const scroller = tools.parentElement!.parentElement!;
  const { left } = scroller.getBoundingClientRect();
  const getShadows = () =>
    [...screen.container.querySelectorAll('svg')].map((shadow) => {
      const place = shadow.getBoundingClientRect();
      return place.left === left ? 'left' : place.right === left + 200 && 'right';
    });
  await expect.poll(getShadows).toEqual(['right']);
  scroller.scrollLeft = 100;
  await expect.poll(getShadows).toEqual(['left', 'right']);

  // For a while there is more room.
  await screen.rerender(<Row room={420} width={500} />);
  await expect.poll(getShadows).toEqual(['left']);
  await screen.rerender(<Row width={500} />);
  await expect.poll(() => scroller.scrollLeft).toBe(100);
  scroller.scrollLeft = 300;
  await expect.poll(getShadows).toEqual(['left']);

  await screen.rerender(<Row subject="next" width={500} />);
  await expect.poll(getShadows).toEqual(['right']);

  await screen.rerender(<Row subject="next" width={180} />);
  await expect.poll(getShadows).toEqual([]);
});
