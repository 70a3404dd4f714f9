import { Component, cloneElement, type ReactElement, useLayoutEffect } from 'react';
import { AppRegistry } from 'react-native';
import { keepEarlyEvents, repeatEarlyEvents, subscribePreferredColorScheme } from '@/host-bridge';
import { getTranslation, type PluginTranslation, setupLocale } from '@/languages';
import { applyFilters, doAction } from '@/platform';
import { DeviceRoot, setPreferredColorScheme } from '@/platform/device';
import type { BlockEditorProps } from '@/screen';
import { type HostProps, readHostProps } from './host-props';
import { setupNativeEditor } from './setup-native-editor';

declare module '@/platform/hooks' {
  interface HookTypes {
    /** At every start, before the editor is made and after it has been drawn. */
    'native.pre-render': (startProps: HostProps) => void;
    'native.render': (editorProps: BlockEditorProps) => void;
    /** What the editor's screen gets of the start properties. */
    'native.block_editor_props': (startProps: HostProps) => BlockEditorProps;
  }
}

interface Options {
  /** Runs the initialisers, at every start. */
  readonly beforeInitCallback?: (startProps: HostProps) => void;
  readonly pluginTranslations?: readonly PluginTranslation[];
}

interface RootProps extends HostProps {
  readonly rootTag?: number;
}

interface ScreenProps {
  readonly editor: ReactElement;
  readonly editorProps: BlockEditorProps;
}

/** Mounted after the root, because a phone is measured before anything is drawn on it. */
function Screen({ editor, editorProps }: ScreenProps) {
  // After every drawing: a phone asks for the component again, and events are kept from then on,
  // whenever the host gives an open editor other properties.
  useLayoutEffect(repeatEarlyEvents);
  useLayoutEffect(() => doAction('native.render', editorProps), [editorProps]);
  return cloneElement(editor, editorProps);
}

/** Registers the component that the host application creates for each post that it opens. */
export function registerFolianter({ beforeInitCallback, pluginTranslations = [] }: Options = {}) {
  let open: EditorRoot | undefined;

  /** The editor starts when this is constructed; the host's properties count only then. */
  class EditorRoot extends Component<RootProps, { readonly isShown: boolean }> {
    readonly editor;
    readonly editorProps: BlockEditorProps;
    override state = { isShown: false };

    constructor(props: RootProps) {
      super(props);
      const { rootTag, ...given } = props;
      const startProps = readHostProps(given);
      setupLocale(startProps.locale, startProps.translations, getTranslation, pluginTranslations);
      beforeInitCallback?.(startProps);
      this.editor = setupNativeEditor();
      doAction('native.pre-render', startProps);
      this.editorProps = applyFilters('native.block_editor_props', startProps);
    }

    override componentDidMount() {
      const show = () => this.setState({ isShown: true });
      // The stores hold one post. An older editor that the host still shows is emptied first.
      if (open) open.setState({ isShown: false }, show);
      else show();
      open = this;
    }

    override componentDidUpdate(former: RootProps) {
      const { initialData } = this.props;
      if (initialData !== undefined && initialData !== former.initialData)
        console.warn('The editor goes on with its post: each needs a new view.');
      // An emptied editor got other properties. No new one starts that would repeat the events.
      if (former !== this.props && !this.state.isShown) repeatEarlyEvents();
    }

    override componentWillUnmount() {
      if (open === this) open = undefined;
    }

    override render() {
      const { editor, editorProps, state } = this;
      return (
        <DeviceRoot>
          {state.isShown && <Screen editor={editor} editorProps={editorProps} />}
        </DeviceRoot>
      );
    }
  }
  // The first picture already has the colours that the host wants.
  subscribePreferredColorScheme(setPreferredColorScheme);
  AppRegistry.registerComponent('folianter', () => {
    keepEarlyEvents();
    return EditorRoot;
  });
}
