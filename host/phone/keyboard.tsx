import { type PointerEvent, useEffect, useLayoutEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import type { Phone } from '@/platform/device';
import './keyboard.css';

const letters = ['qwertyuiop', 'asdfghjkl', 'zxcvbnm'];
const signs = ['1234567890', '-/:;()€&@"', ".,?!'#*+"];

const heights: Readonly<Record<Phone, number>> = { ios: 292, android: 268 };

/** A phone that lies on its side has a lower keyboard, so that some of the post stays visible. */
const sideways = { screen: 500, keyboard: 176 };

/** Sends the keys as a phone's keyboard does: a key event first, then the change of the text. */
function press(key: string, command: string, text?: string) {
  const target = document.activeElement!;
  const event = new KeyboardEvent('keydown', { key, bubbles: true, cancelable: true });
  if (target.dispatchEvent(event)) document.execCommand(command, false, text);
}

const isText = (element: Element | null) =>
  element instanceof HTMLElement &&
  (element.isContentEditable ||
    element.matches(
      'textarea, input:not([type=button], [type=checkbox], [type=color], [type=radio], [type=range], [type=submit])',
    ));

/** Whether a text has the focus. Looks a moment later, when the focus has reached the next one. */
function useTextFocus() {
  const [hasFocus, setFocus] = useState(false);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    const look = () => {
      clearTimeout(timer);
      timer = setTimeout(() => setFocus(isText(document.activeElement)));
    };
    document.addEventListener('focusin', look);
    document.addEventListener('focusout', look);
    return () => {
      document.removeEventListener('focusin', look);
      document.removeEventListener('focusout', look);
    };
  }, []);
  return hasFocus;
}

/** Plays the phone's keyboard: it slides in under a focused text, and its keys type. */
export function Keyboard({ phone }: { readonly phone: Phone }) {
  const isOpen = useTextFocus();
  const [isUpper, setUpper] = useState(false);
  const [hasSigns, setSigns] = useState(false);
  const isSideways = useWindowDimensions().height < sideways.screen;
  const fullHeight = isSideways ? sideways.keyboard : heights[phone];
  const height = isOpen ? fullHeight : 0;

  useLayoutEffect(() => {
    document.documentElement.style.setProperty('--keyboard', `${height}px`);
    // As the style sheet has it. An Android phone doesn't tell.
    const detail = { height, duration: phone === 'ios' ? 250 : 0, easing: 'easeOut' };
    window.dispatchEvent(new CustomEvent('folianter-keyboard', { detail }));
  }, [height, phone]);

  const [first, second, third] = (hasSigns ? signs : letters).map((row) =>
    [...(isUpper ? row.toUpperCase() : row)].map((character) => (
      <Key
        key={character}
        label={character}
        press={() => {
          press(character, 'insertText', character);
          setUpper(false);
        }}
      />
    )),
  );
  return (
    <div className="keyboard" data-open={isOpen} inert={!isOpen} style={{ height: fullHeight }}>
      <div>{first}</div>
      <div>{second}</div>
      <div>
        <Key label="⇧" name="Shift" isPressed={isUpper} press={() => setUpper(!isUpper)} />
        {third}
        <Key label="⌫" name="Delete" press={() => press('Backspace', 'delete')} />
      </div>
      <div>
        <Key
          label={hasSigns ? 'ABC' : '123'}
          name="Other characters"
          press={() => setSigns(!hasSigns)}
        />
        <Key label="space" name="Space" press={() => press(' ', 'insertText', ' ')} />
        <Key label="⏎" name="Return" press={() => press('Enter', 'insertParagraph')} />
      </div>
    </div>
  );
}

interface KeyProps {
  readonly label: string;
  /** Spoken, in place of the label. */
  readonly name?: string;
  readonly isPressed?: boolean;
  readonly press: () => void;
}

function Key({ label, name, isPressed, press }: KeyProps) {
  const onPointerDown = (event: PointerEvent) => {
    // The text keeps the focus.
    event.preventDefault();
    press();
  };
  return (
    <button
      type="button"
      tabIndex={-1}
      data-key={name}
      aria-label={name}
      aria-pressed={isPressed}
      onPointerDown={onPointerDown}
      onMouseDown={(event) => event.preventDefault()}
    >
      {label}
    </button>
  );
}
