import { View } from 'react-native';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { noticesStore } from '@/notices';
import { dispatch, select } from '@/platform';
import { Button } from '../button/button';
import { NoticeList } from './notice-list';
import { withNotices } from './with-notices';

// Tests see no sliding; how long the banners stay is played.
beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }));
afterEach(() => void vi.useRealTimers());

const { createErrorNotice, createSuccessNotice } = dispatch(noticesStore);
const isIn = () => expect.poll(() => vi.getTimerCount()).toBe(1);

test('shows a notice for three seconds, or until it is tapped', async () => {
  const screen = await render(<NoticeList />);
  const banner = screen.getByRole('alert');
  createErrorNotice('Private', { context: 'gallery' });
  createSuccessNotice('Block copied');
  await isIn();
  vi.advanceTimersByTime(2900);
  await expect.element(banner).toHaveTextContent(/^Block copied$/);
  vi.advanceTimersByTime(100);
  await expect.element(banner).not.toBeInTheDocument();
  expect(select(noticesStore).getNotices()).toEqual([]);

  createErrorNotice('Invalid URL.', { id: 'url' });
  await isIn();
  vi.advanceTimersByTime(2000);
  // Made again, it has its whole time.
  createErrorNotice('Invalid URL.', { id: 'url' });
  await new Promise(requestAnimationFrame);
  vi.advanceTimersByTime(2000);
  await expect.element(banner).toHaveTextContent('Invalid URL.');
  await banner.click();
  await expect.element(banner).not.toBeInTheDocument();
});

test('gives a component notices of its own', async () => {
  const Upload = withNotices(({ noticeUI, noticeList, noticeOperations }) => (
    <View>
      {noticeUI}
      <Button
        label={`${noticeList.length} failures`}
        onClick={() => noticeOperations.createErrorNotice('Upload failed')}
      />
    </View>
  ));
  const screen = await render(<Upload />);
  await screen.getByRole('button', { name: '0 failures' }).click({ force: true });
  await expect.element(screen.getByRole('button', { name: '1 failures' })).toBeInTheDocument();
  await expect.element(screen.getByRole('alert')).toHaveTextContent('Upload failed');
  await isIn();
  vi.advanceTimersByTime(3000);
  await expect.element(screen.getByRole('button', { name: '0 failures' })).toBeInTheDocument();
});
