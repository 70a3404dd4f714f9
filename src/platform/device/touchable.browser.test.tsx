import { useState } from 'react';
import { Text, View } from 'react-native';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { DeviceRoot, Touchable } from '.';

const place = { position: 'absolute', top: 100, left: 100, width: 48, height: 48 } as const;

beforeEach(() => {
  vi.useFakeTimers({
    toFake: ['performance', 'setTimeout', 'clearTimeout', 'setInterval', 'clearInterval'],
  });
  onTestFinished(() => {
    vi.useRealTimers();
    delay = 0;
  });
});

/** What has changed is drawn before the finger does more. */
async function letPass(pause: number) {
  await new Promise(requestAnimationFrame);
  vi.advanceTimersByTime(pause);
  await new Promise(requestAnimationFrame);
}

/** Milliseconds after which a busy page hears of a touch. */
let delay = 0;

function touch(x: number, ...types: readonly string[]) {
  const target = document.elementFromPoint(100 + x, 120)!;
  const event = { bubbles: true, cancelable: true, clientX: 100 + x, clientY: 120, detail: 1 };
  for (const type of types) {
    const touched = new PointerEvent(type, event);
    Object.defineProperty(touched, 'timeStamp', { value: performance.now() - delay });
    target.dispatchEvent(touched);
  }
}

/** Taps whatever stands there, and lets some time go by. */
async function tap(x: number, pause: number) {
  touch(x, 'pointerdown', 'pointerup', 'click');
  await letPass(pause);
}

test.each([0, 200])(
  'a control ignores the finger that was there before it, also told %i ms late',
  async (late) => {
    const onPress = vi.fn();
    function Word() {
      const [isPressed, setPressed] = useState(false);
      return (
        <>
          <Text onPress={() => setPressed(true)} style={place}>
            Word
          </Text>
          {isPressed && <Touchable accessibilityLabel="Move" onPress={onPress} style={place} />}
        </>
      );
    }
    await render(
      <DeviceRoot>
        <Word />
      </DeviceRoot>,
    );
    touch(10, 'pointerdown');
    await letPass(late);
    touch(10, 'pointerup', 'click');
    await letPass(320);
    delay = late;
    await tap(12, 200);
    expect(onPress).not.toHaveBeenCalled();
    await tap(10, 0);
    expect(onPress).toHaveBeenCalledTimes(1);
  },
);

test('a control that comes under a resting finger ignores that it lifts', async () => {
  const onPress = vi.fn();
  function Menu() {
    const [isOpen, setOpen] = useState(false);
    return (
      <>
        <View onPointerDown={() => setOpen(true)} style={place} />
        {isOpen && <Touchable onPress={onPress} style={place} />}
      </>
    );
  }
  await render(
    <DeviceRoot>
      <Menu />
    </DeviceRoot>,
  );
  touch(10, 'pointerdown');
  await letPass(1000);
  touch(10, 'pointerup', 'click');
  expect(onPress).not.toHaveBeenCalled();
  await letPass(450);
  await tap(10, 0);
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('whoever goes on pressing a key that has closed the keyboard presses nothing else', async () => {
  const onPress = vi.fn();
  const showKeyboard = (height: number) =>
    window.dispatchEvent(new CustomEvent('folianter-keyboard', { detail: { height } }));
  await render(
    <View style={{ height: window.innerHeight }}>
      <DeviceRoot>
        <Touchable onPress={onPress} style={place} />
      </DeviceRoot>
    </View>,
  );
  showKeyboard(window.innerHeight);
  await letPass(0);
  touch(10, 'pointerdown');
  showKeyboard(0);
  await letPass(0);
  touch(10, 'pointerup', 'click');
  await letPass(300);
  for (let press = 0; press < 5; press++) await tap(10, 300);
  expect(onPress).not.toHaveBeenCalled();
  await letPass(100);
  await tap(10, 0);
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('a control that has stood there takes every tap, however quick', async () => {
  const pressed: string[] = [];
  function Bar() {
    const [count, setCount] = useState(0);
    const press = (name: string) => () => {
      pressed.push(name);
      setCount(count + 1);
    };
    return (
      <>
        {/* Drawn anew each time, as in a bar when its block moves to another container. */}
        <Touchable accessibilityLabel="Indent" key={count} onPress={press('in')} style={place} />
        <Touchable onPress={press('out')} style={[place, { left: 148 }]} />
      </>
    );
  }
  await render(
    <DeviceRoot>
      <Bar />
    </DeviceRoot>,
  );
  for (const x of [10, 10, 45, 51, 51, 45]) await tap(x, 60);
  expect(pressed).toEqual(['in', 'in', 'in', 'out', 'out', 'in']);
});

test('a touch within the margin of a control counts', async () => {
  const onPress = vi.fn();
  await render(<Touchable hitSlop={8} onPress={onPress} style={place} />);
  await tap(-12, 0);
  expect(onPress).not.toHaveBeenCalled();
  await tap(-6, 0);
  expect(onPress).toHaveBeenCalledTimes(1);
});
