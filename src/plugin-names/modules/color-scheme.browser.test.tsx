import { Component } from 'react';
import { Text } from 'react-native';
import { afterEach, expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { setPreferredColorScheme } from '@/platform/device';
import { type ColorSchemeProps, withPreferredColorScheme } from './color-scheme';

afterEach(() => setPreferredColorScheme(undefined));

test('lays dark styles over light ones, as the host prefers', async () => {
  class Label extends Component<ColorSchemeProps & { readonly text: string }> {
    override render() {
      const { getStylesFromColorScheme, text } = this.props;
      const style = getStylesFromColorScheme({ color: 'red', margin: 3 }, { color: 'lime' });
      return <Text>{`${text} ${style.color} ${style.margin}`}</Text>;
    }
  }
  const Wrapped = withPreferredColorScheme(Label);
  const screen = await render(<Wrapped text="Looks" />);
  await expect.element(screen.getByText('Looks red 3')).toBeVisible();
  setPreferredColorScheme('dark');
  await expect.element(screen.getByText('Looks lime 3')).toBeVisible();
});
