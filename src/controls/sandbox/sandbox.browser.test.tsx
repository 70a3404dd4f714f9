import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { withholdCamera, withholdPhone } from './page-script';
import { SandBox, type SandBoxProps } from './sandbox';

async function open(props: SandBoxProps) {
  const { container } = await render(
    <div style={{ width: 300 }}>
      <SandBox {...props} />
    </div>,
  );
  return () => container.querySelector('iframe')?.getBoundingClientRect().height;
}

const box = (height: string) => `<div style="height: ${height}"></div>`;
const lateBox = `<script>setTimeout(() => document.body.insertAdjacentHTML('beforeend', '${box('30px')}'), 100)</script>`;
const ratio = 'qz-block-embed__wrapper qz-has-aspect-ratio qz-embed-aspect-4-3';

test.each<[string, SandBoxProps, number]>([
  ['as high as its content, down to the last line', { html: box('240.2px') }, 241],
  ['higher when more comes', { html: box('50px') + lateBox }, 80],
  ['no higher for a high window', { html: box('100vh') + box('70px') }, 70],
  ['shaped like its frame', { html: '<iframe></iframe>', type: ratio }, 225],
  [
    'without a line below it, where its place ends within a pixel',
    { aspectRatio: 1.6, customJS: '' },
    188,
  ],
  ['never without end', { html: box('9999999px') }, 5000],
])('a page is %s', async (_, props, height) => {
  await expect.poll(await open(props)).toBe(height);
});

test('what a film leaves free of its page is as dark as a player', async () => {
  const { container } = await render(<SandBox html="<iframe></iframe>" isFilm />);
  const frame = container.querySelector('iframe')!;
  const { body } = new DOMParser().parseFromString(frame.srcdoc, 'text/html');
  const { backgroundColor } = getComputedStyle(frame.parentElement!);
  expect([body.style.backgroundColor, backgroundColor]).toEqual(['rgb(0, 0, 0)', 'rgb(0, 0, 0)']);
});

test('a page reaches nothing of the editor, and the frames in it don’t say how high it is', async () => {
  const onMessage = vi.fn();
  const liar = `<iframe hidden srcdoc="<script>top.postMessage('{&quot;action&quot;:&quot;resize&quot;,&quot;height&quot;:900}', '*')</script>"></iframe>`;
  const spy = `<script>
    let seen = 'nothing';
    try { seen = parent.document.title; } catch {}
    addEventListener('load', () => postMessage({ seen, type: 'other', action: 'resize', height: 900 }, '*'));
  </script>`;
  const getHeight = await open({
    html: box('60px') + liar + spy,
    onWindowEvents: { message: onMessage },
  });
  const message = { seen: 'nothing', type: 'message', action: 'resize', height: 900 };
  await expect.poll(() => onMessage.mock.calls).toEqual([[message]]);
  await expect.poll(getHeight).toBe(60);
});

test('a page that gets its own size late and without an event, as on a slow machine, is as high as its content', async () => {
  const deaf =
    '<script>addEventListener("resize", (event) => event.stopImmediatePropagation())</script>';
  const { container } = await render(
    <div style={{ display: 'none' }}>
      <SandBox html={deaf + box('60px')} />
    </div>,
  );
  const frame = container.querySelector('iframe')!;
  await new Promise((resolve) => frame.addEventListener('load', resolve));
  await new Promise((resolve) => setTimeout(resolve, 100));
  (container.firstChild as HTMLElement).style.display = 'block';
  await expect.poll(() => frame.getBoundingClientRect().height).toBe(60);
});

test('a page gets neither dialogs nor the camera nor the place of a phone', () => {
  const frame = document.body.appendChild(document.createElement('iframe'));
  const got = (frame.contentWindow as any).eval(`
    ${withholdPhone}${withholdPhone}
    [alert('a'), confirm('b'), prompt('c'), navigator.mediaDevices, navigator.geolocation]`);
  expect([...got]).toEqual([undefined, false, null, undefined, undefined]);
  frame.remove();
});

test.each([
  ['https://www.films.example:81/a?b', 'http://www.films.example:81/a?b'],
  ['http://films.example', 'http://films.example'],
  // A browser trusts these also over http.
  ['https://localhost/', ''],
  ['https://films.localhost', ''],
  ['https://films.example:a@localhost/', ''],
  ['https://127.0.0.1/', ''],
  ['https://0x7f.0x1/', ''],
  ['https://[::1]/', ''],
])(
  'on Android, a page from %s passes for one that no browser would lend the camera',
  (address, untrusted) => {
    expect(withholdCamera('', address).baseUrl).toBe(untrusted);
  },
);
