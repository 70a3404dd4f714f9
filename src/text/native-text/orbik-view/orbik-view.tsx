import { Component, type ComponentRef, createRef } from 'react';
import NativeOrbikView, { Commands } from './OrbikViewNativeComponent';
import {
  KeyCodes,
  type KeyEvent,
  type OrbikViewInstance,
  type OrbikViewProps,
  type TextEvent,
} from './properties';

/** The host application's text view, in the form in which the editor uses it. */
export class OrbikView extends Component<OrbikViewProps> implements OrbikViewInstance {
  static readonly KeyCodes = KeyCodes;

  private readonly view = createRef<ComponentRef<typeof NativeOrbikView>>();
  private hasFocus = false;

  focus(): void {
    if (this.view.current) Commands.focus(this.view.current);
  }

  blur(): void {
    if (this.view.current) Commands.blur(this.view.current);
  }

  isFocused(): boolean {
    return this.hasFocus;
  }

  override render() {
    const { kind, typingFormats, onHistoryKey, ...props } = this.props;
    return (
      <NativeOrbikView
        {...props}
        ref={this.view}
        // What stands around a touched text would answer first, and put the caret elsewhere.
        onStartShouldSetResponder={isTouched}
        onFocus={() => {
          this.hasFocus = true;
          props.onFocus?.();
        }}
        onBlur={(event) => {
          this.hasFocus = false;
          props.onBlur?.(event as unknown as TextEvent);
        }}
        onKeyDown={(event) => props.onKeyDown?.(toKeyEvent(event))}
        onSelectionChange={(event) => {
          const { selection, text } = event.nativeEvent;
          props.onSelectionChange?.(selection.start, selection.end, text, event);
        }}
        onContentSizeChange={({ nativeEvent }) =>
          props.onContentSizeChange?.(nativeEvent.contentSize)
        }
      />
    );
  }
}

const isTouched = () => true;

type NativeKeyEvent = Parameters<
  NonNullable<React.ComponentProps<typeof NativeOrbikView>['onKeyDown']>
>[0];

const toKeyEvent = (event: NativeKeyEvent): KeyEvent => ({
  keyCode: event.nativeEvent.keyCode,
  shiftKey: event.nativeEvent.shiftKey,
  nativeEvent: event.nativeEvent,
  get defaultPrevented() {
    return event.isDefaultPrevented();
  },
  preventDefault: () => event.preventDefault(),
});
