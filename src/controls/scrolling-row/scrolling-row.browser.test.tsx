import { View } from 'react-native';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { ScrollingRow } from './scrolling-row';

const Row = ({ width }: { readonly width: number }) => (
  <View style={{ width: 200, height: 44 }}>
    <ScrollingRow>
      <View style={{ width }} testID="tools" />
    </ScrollingRow>
  </View>
);

test('fades on the side where there is more', async () => {
  const screen = await render(<Row width={500} />);
  const tools = screen.getByTestId('tools').element();
  const scroller = tools.parentElement!.parentElement!;
  const { left } = scroller.getBoundingClientRect();
  const getFades = () =>
    [...screen.container.querySelectorAll('svg')].map((fade) => {
      const place = fade.getBoundingClientRect();
      return place.left === left ? 'left' : place.right === left + 200 && 'right';
    });
  await expect.poll(getFades).toEqual(['right']);
  scroller.scrollLeft = 100;
  await expect.poll(getFades).toEqual(['left', 'right']);
  scroller.scrollLeft = 300;
  await expect.poll(getFades).toEqual(['left']);

  await screen.rerender(<Row width={180} />);
  await expect.poll(getFades).toEqual([]);
});
