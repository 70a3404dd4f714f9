import { Component, createRef } from 'react';
import { draw } from './drawing';
import { readText } from './edited-text';
import { Editing } from './editing';
import { expectText } from './input';
import { KeyCodes } from './key-codes';
import './orbik-view.css';
import type { OrbikViewInstance, OrbikViewProps } from './properties';
import { toCSS } from './text-look';

/**
 * Plays the host application's text view in a browser. Until somebody wants to edit the text it is
 * drawn, and costs no more than that.
 */
export class OrbikView extends Component<OrbikViewProps> implements OrbikViewInstance {
  static readonly KeyCodes = KeyCodes;

  private readonly element = createRef<HTMLDivElement>();
  private editing: Editing | undefined;

  override componentDidMount() {
    this.draw();
    // React gives an element that it has put elsewhere the focus again, and doesn't tell of it.
    this.element.current!.addEventListener('focus', () => {
      this.startEditing();
      this.editing?.focused();
    });
  }

  override componentDidUpdate({ text }: OrbikViewProps) {
    if (this.editing) this.editing.update();
    else if (text.text !== this.props.text.text) this.draw();
  }

  override componentWillUnmount() {
    const hasFocus = this.editing?.hasFocus;
    this.editing?.stop();
    if (hasFocus) expectText();
  }

  focus(): void {
    this.startEditing();
    // By itself, a browser would put the element into the middle of the screen.
    this.element.current?.focus({ preventScroll: true });
    this.element.current?.scrollIntoView({ block: 'nearest' });
  }

  blur(): void {
    if (!this.hasFocus) return;
    this.element.current?.blur();
    expectText();
  }

  /** As the editor knows it. It would fetch the focus back from where it has gone since. */
  isFocused(): boolean {
    return this.editing?.isKnownAsFocused === true;
  }

  private get hasFocus(): boolean {
    return document.activeElement === this.element.current;
  }

  private draw() {
    const value = readText(this.props.text, this.props.isMultiline);
    this.element.current!.innerHTML = draw(value);
    this.element.current!.toggleAttribute('data-empty', value.text === '');
  }

  private readonly startEditing = () => {
    this.editing ??= new Editing(this.element.current!, () => this.props);
    this.editing.start();
  };

  override render() {
    const { props } = this;
    const autoCapitalize = props.disableAutocorrection ? 'off' : 'sentences';
    return (
      // biome-ignore lint/a11y/useSemanticElements: a text area knows no formats
      <div
        ref={this.element}
        id={props.id}
        className="orbik-view"
        style={toCSS(props)}
        role="textbox"
        tabIndex={0}
        aria-multiline
        aria-label={props.accessibilityLabel ?? props.kind}
        aria-placeholder={props.placeholder}
        spellCheck={!props.disableAutocorrection}
        autoCapitalize={autoCapitalize}
        // Before the browser looks for the place of the caret.
        onMouseDown={() => {
          this.startEditing();
          // Some touches mean something else.
          setTimeout(() => !this.hasFocus && this.editing?.stop());
        }}
      />
    );
  }
}
