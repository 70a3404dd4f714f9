import { beforeEach, expect, test, vi } from 'vitest';
import { type RichTextValue, richText } from '@/content';
import { choosePhone, type Phone } from '@/platform/device';
import { Exchange, type ExchangeProps } from './exchange';
import { handleKeyDown } from './keys';
import { toNativeHTML } from './native-html';
import { fromNativeSelection, toNativeSelection } from './native-selection.android';

beforeEach(() => choosePhone('android'));

/** A field whose caller keeps the text and the selection, without a view. */
function createField(given: ExchangeProps) {
  let props: ExchangeProps = {
    tagName: 'p',
    isSelected: true,
    onChange: (value) => set({ value }),
    onSelectionChange: (selectionStart, selectionEnd) => set({ selectionStart, selectionEnd }),
    ...given,
  };
  const draw = vi.fn();
  const exchange = new Exchange(props, draw);
  const set = (changed: ExchangeProps) => {
    props = { ...props, ...changed };
  };
  return {
    exchange,
    draw,
    set,
    value: () => props.value,
    /** What the view is sent by the next render. */
    render() {
      exchange.update(props, false);
      const { text, eventCount, selection } = exchange.getTextProperty('');
      return { text, eventCount, selection };
    },
    change: (text: string, eventCount: number) =>
      exchange.onChangeFromOrbik({ nativeEvent: { text, eventCount } }),
    select: (start: number, end: number, text: string, eventCount: number) =>
      exchange.onSelectionChangeFromOrbik(start, end, text, { nativeEvent: { text, eventCount } }),
  };
}

test.each<[Phone, number | undefined, string]>([
  ['android', 108, '<p><b>Hi</b></p>'],
  ['ios', undefined, '<p>late</p>'],
])('keeps in step with the text view of %s', (phone, counter, afterwards) => {
  choosePhone(phone);
  const field = createField({ value: 'H' });
  expect(field.render().eventCount).toBeUndefined();
  field.change('<p>Hi</p>', 7);
  expect(field.render()).toEqual({ text: '<p>Hi</p>', eventCount: 7 });
  field.select(0, 2, '<p>Hi</p>', 8);
  expect(field.render()).toEqual({ text: '<p>Hi</p>', eventCount: 8 });

  field.exchange.onFormatChange(richText.applyFormat(field.exchange.getRecord(), { type: 'b' }));
  expect(field.render()).toEqual({
    text: '<p><b>Hi</b></p>',
    eventCount: counter,
    selection: { start: 0, end: 2 },
  });
  field.change('<p>late</p>', 50);
  expect(field.render().text).toBe(afterwards);
});

// A bar stands for the caret. The event that tells of it asks for no drawing where it was foreseen.
test.each<[what: string, texts: readonly string[], drawings: number]>([
  ['a letter', ['on|e', 'onc|e'], 1],
  ['a letter beside its like', ['a|a', 'aa|a'], 1],
  ['a composed syllable', ['a | b', 'a ㅎ| b', 'a 하| b', 'a 한| b'], 3],
  ['a suggested word', ['a wo| b', 'a world | b'], 1],
  ['a correction before the caret', ['teh|', 'the |'], 1],
  ['a correction around the caret', ['wo|rl', 'world|'], 2],
  ['dictation, which changes its mind', ['a|', 'a One|', 'a one two|'], 2],
  ['two brackets at once', ['a|', 'a(|)'], 2],
  ['a deletion behind the caret', ['a|aa', 'a|a'], 1],
])('knows where the caret is after %s', (_, [first, ...texts], drawings) => {
  const field = createField({ value: first.replace('|', '') });
  let count = 0;
  const show = (marked: string) => {
    const text = `<p>${marked.replace('|', '')}</p>`;
    const caret = marked.indexOf('|');
    field.change(text, ++count);
    field.render();
    field.select(caret, caret, text, ++count);
    expect(field.render().selection).toBeUndefined();
    expect(field.exchange.createRecord()).toMatchObject({ start: caret, end: caret });
  };
  show(first);
  field.draw.mockClear();
  for (const text of texts) show(text);
  expect(field.draw).toHaveBeenCalledTimes(drawings);
});

test('whoever goes elsewhere after typing gets the formats of that place', () => {
  const field = createField({ value: '<b>ab</b>c' });
  const text = '<p><b>ab</b>cd</p>';
  field.select(3, 3, '<p><b>ab</b>c</p>', 1);
  field.change(text, 2);
  field.render();
  field.select(4, 4, text, 3);
  field.select(1, 1, text, 4);
  expect(field.exchange.activeFormats).toMatchObject([{ type: 'b' }]);
});

test('a text that is split before the view’s last event was drawn reaches the view', () => {
  const field = createField({ value: 'One two' });
  field.render();
  field.select(4, 4, '<p>One two</p>', 1);
  field.set({ value: 'One ' });
  expect(field.render()).toMatchObject({ text: '<p>One </p>', eventCount: 101 });
  field.exchange.onBlur({ nativeEvent: { text: '<p>One two</p>', eventCount: 1 } });
  expect(field.value()).toBe('One ');
});

test('iOS gets a changed text once, and keeps what is typed upon it', () => {
  choosePhone('ios');
  const { exchange, set, render, change } = createField({ value: 'Two' });
  render();
  change('<p>Two!</p>', 1);
  set({ value: 'One', selectionStart: 3, selectionEnd: 3 });
  expect(render()).toEqual({ text: '<p>One</p>', selection: { start: 3, end: 3 } });
  const sent = exchange.getTextProperty('');
  render();
  expect(exchange.getTextProperty('')).toBe(sent);
});

test('a letter that is typed during a paste does not take its place in a new paragraph', () => {
  const field = createField({ value: '', selectionStart: 0, selectionEnd: 0 });
  field.select(0, 0, '', 0);
  field.exchange.onFormatChange(richText.insert(field.exchange.createRecord(), 'Pasted'));
  expect(field.render()).toMatchObject({ text: '<p>Pasted</p>', eventCount: 100 });
  field.change('<p>a</p>', 1);
  expect(field.value()).toBe('Pasted');
});

test('a paste reaches a view that has long told nothing new', () => {
  const field = createField({ value: '' });
  for (let count = 1; count <= 200; count++) field.select(0, 0, '', count);
  field.exchange.onFormatChange(richText.insert(field.exchange.createRecord(), 'Pasted'));
  expect(field.render().eventCount).toBeGreaterThan(200);
});

test('iOS types nothing into the first half of a text that Enter has split', () => {
  choosePhone('ios');
  const { exchange, set, render, change, select, value } = createField({ value: 'One two' });
  render();
  set({ value: 'One ', isSelected: false });
  render();
  change('<p>One xtwo</p>', 1);
  select(5, 5, '<p>One xtwo</p>', 2);
  expect(value()).toBe('One ');

  // A finger comes back, and the caret is heard of before the focus.
  select(2, 2, '<p>One </p>', 3);
  exchange.onFocus();
  expect(exchange.createRecord().start).toBe(2);
  change('<p>One x</p>', 4);
  expect(value()).toBe('One x');
});

test('iOS keeps what is typed while Enter takes the caret away and leaves the text alone', () => {
  choosePhone('ios');
  const { set, render, change, value } = createField({ value: '' });
  set({ selectionStart: 0, selectionEnd: 0 });
  render();
  set({ isSelected: false });
  render();
  change('<p>x</p>', 1);
  expect(value()).toBe('x');
});

test('the caret moves on though a text has been put in the place of the same', () => {
  const { exchange, render, change, select } = createField({ value: '', selectionStart: 0 });
  change('<p>ab</p>', 1);
  select(2, 2, '<p>ab</p>', 2);
  render();
  select(1, 2, '<p>ab</p>', 3);
  exchange.onFormatChange(richText.insert(exchange.createRecord(), 'b'));
  expect(render()).toMatchObject({ text: '<p>ab</p>', selection: { start: 2, end: 2 } });
});

test('no text from before a merge comes back when the focus leaves', () => {
  const onBlur = vi.fn();
  const field = createField({ value: 'One', onBlur });
  field.change('<p>One two</p>', 3);
  field.render();
  field.set({ value: 'One two three' });
  field.render();
  const event = { nativeEvent: { text: '<p>One two</p>', eventCount: 3 } };
  field.exchange.onBlur(event);
  expect(field.value()).toBe('One two three');
  expect(onBlur).toHaveBeenCalledWith(event);
});

test.each([
  ['<p>a&nbsp;b&#160;c</p>', { tagName: 'p' }, 'a b c'],
  ['<p dir="auto"><picture></picture>a</p>', { tagName: 'p' }, '<picture></picture>a'],
  ['<p><strong>A</strong> title</p>', { tagsToEliminate: ['strong'] }, 'A title'],
  ['', { multilineTag: 'p' as const, value: '<p>a</p>' }, '<p></p>'],
])('reads %s', (text, props, value) => {
  const field = createField({ value: 'before', ...props });
  field.change(text, 1);
  expect(field.value()).toBe(value);
});

test.each([
  ['a', { tagName: 'ol', reversed: true, start: 3 }, '<ol reversed start=3>a</ol>'],
  ['a', { tagName: 'ol', start: 0 }, '<ol>a</ol>'],
  ['<p></p>', { tagName: 'div' }, ''],
])('sends %s in its root element', (html, root, sent) => {
  expect(toNativeHTML(html, root)).toBe(sent);
});

test('counts as Android does, which leaves out line breaks at the end', () => {
  const value = richText.create({ html: 'abc<br><br>' });
  const count = (at: number) =>
    toNativeSelection({ start: at, end: at }, value, '<p>abc<br><br></p>').start;
  expect([1, 5].map(count)).toEqual([1, 3]);
});

test.each<[html: string, shown: [number, number], selected: [number, number]]>([
  ['a<a id="b"></a>b', [1, 1], [2, 2]],
  ['<a id="a"></a>ab', [0, 0], [0, 0]],
  ['a<a id="b"></a>b', [0, 1], [0, 1]],
  ['ab<a id="c"></a>', [0, 2], [0, 3]],
  ['a<img src="b.png">b', [2, 2], [2, 2]],
  ['a<math>x+y</math>b', [4, 5], [2, 3]],
])('counts in %s what a phone shows', (html, [start, end], selected) => {
  const value = richText.create({ html });
  const selection = fromNativeSelection({ start, end }, value);
  expect([selection.start, selection.end]).toEqual(selected);
  expect(toNativeSelection(selection, value, html)).toEqual({ start, end });
});

const separator = richText.LINE_SEPARATOR;

/** Presses a key in a text in which "[" and "]" stand around the selection. */
function press(keyCode: number, marked: string, isMultiline = false) {
  const text = marked.replace(/[[\]]/g, '');
  const [start, end] = [marked.indexOf('['), marked.indexOf(']') - 1];
  const html = text
    .split(separator)
    .map((line) => `<li>${line}</li>`)
    .join('');
  const field = createField({
    value: isMultiline ? html : text,
    selectionStart: start,
    selectionEnd: end,
    multilineTag: isMultiline ? 'li' : undefined,
  });
  const onDelete = vi.fn();
  const onEnter = vi.fn();
  const preventDefault = vi.fn();
  const event = {
    keyCode,
    defaultPrevented: false,
    preventDefault,
    nativeEvent: { eventCount: 1 },
  };
  handleKeyDown(event, field.exchange, { onDelete, onEnter, suggestions: [] });
  const asked = [...onDelete.mock.calls, ...onEnter.mock.calls][0]?.[0] as
    | { readonly isReverse?: boolean; readonly value: RichTextValue }
    | undefined;
  return { value: field.value(), asked, isHandled: preventDefault.mock.calls.length > 0 };
}

test.each([
  [8, '[]ab', true],
  [46, 'ab[]', false],
])('hands key %i at the edge of a text to the caller', (keyCode, text, isReverse) => {
  expect(press(keyCode, text)).toMatchObject({
    isHandled: true,
    value: 'ab',
    asked: { isReverse },
  });
});

test('deletes in the view, but a whole text and the ends of lines here', () => {
  expect(press(8, 'a[]b')).toEqual({ value: 'ab', isHandled: false });
  expect(press(8, '[ab]')).toEqual({ value: '', isHandled: true });
  expect(press(8, `a${separator}[]b`, true).value).toBe('<li>ab</li>');
  expect(press(46, `a[]${separator}b`, true).value).toBe('<li>ab</li>');
});

test('Enter goes to the caller unless a suggestion takes it', () => {
  expect(press(13, 'a[]b').asked?.value.start).toBe(1);
  const { exchange } = createField({ value: 'a' });
  const onEnter = vi.fn();
  const event = {
    keyCode: 13,
    nativeEvent: { eventCount: 1 },
    defaultPrevented: false,
    preventDefault() {
      this.defaultPrevented = true;
    },
  };
  const customEditableOnKeyDown = vi.fn((key) => key.preventDefault());
  handleKeyDown(event, exchange, { onEnter, customEditableOnKeyDown, suggestions: [] });
  expect(customEditableOnKeyDown.mock.calls[0][0].key).toBe('Enter');
  expect(onEnter).not.toHaveBeenCalled();
});

test('the text view hears that the editor has dealt with an Enter which changes nothing', () => {
  const { exchange, draw, render, change } = createField({ value: 'a' });
  change('<p>ab</p>', 1);
  render();
  draw.mockClear();
  const event = {
    keyCode: 13,
    nativeEvent: { eventCount: 3 },
    defaultPrevented: false,
    preventDefault() {},
  };
  handleKeyDown(event, exchange, { onEnter() {}, suggestions: [] });
  expect(draw).toHaveBeenCalled();
  expect(render()).toEqual({ text: '<p>ab</p>', eventCount: 3 });
});

test('typing is one undo step until it pauses', () => {
  vi.useFakeTimers();
  const onStepEnd = vi.fn();
  const field = createField({ value: '', onStepEnd });
  for (const text of ['a', 'ab', 'abc']) {
    field.change(`<p>${text}</p>`, text.length);
    vi.advanceTimersByTime(900);
  }
  expect(onStepEnd).not.toHaveBeenCalled();
  vi.advanceTimersByTime(100);
  expect(onStepEnd).toHaveBeenCalledOnce();

  // Undone, and typed again.
  field.set({ value: '' });
  field.render();
  field.change('<p>abc</p>', 200);
  vi.advanceTimersByTime(1000);
  expect(onStepEnd).toHaveBeenCalledTimes(2);

  // A change of the editor's is a step of its own, however soon it comes.
  field.change('<p>abcd</p>', 201);
  const ends: unknown[] = [];
  onStepEnd.mockImplementation(() => ends.push(field.value()));
  field.exchange.onFormatChange(richText.insert(field.exchange.createRecord(), '!'));
  expect(ends).toEqual(['abcd', '!abcd']);

  // Whoever goes on in another text begins a step there.
  field.change('<p>!abcde</p>', 900);
  field.exchange.onBlur({ nativeEvent: { text: '', eventCount: 901 } });
  expect(ends).toEqual(['abcd', '!abcd', '!abcde']);
  vi.useRealTimers();
});
