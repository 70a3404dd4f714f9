import { Component, cloneElement } from 'react';
import { AppRegistry } from 'react-native';
import { getTranslation, type PluginTranslation, setupLocale } from '@/languages';
import { applyFilters, doAction } from '@/platform';
import { DeviceRoot } from '@/platform/device';
import type { BlockEditorProps, HostProps } from './host-props';
import { setupNativeEditor } from './setup-native-editor';

interface Options {
  /** Runs the initialisers, at every start. */
  readonly beforeInitCallback?: (startProps: HostProps) => void;
  readonly pluginTranslations?: readonly PluginTranslation[];
}

/** Registers the component that the host application creates for each post that it opens. */
export function registerFolianter({ beforeInitCallback, pluginTranslations = [] }: Options = {}) {
  /** Its construction is the start; later changes of the host's properties are ignored. */
  class EditorRoot extends Component<HostProps & { readonly rootTag?: number }> {
    readonly editor;
    readonly editorProps: BlockEditorProps;

    constructor(props: HostProps & { readonly rootTag?: number }) {
      super(props);
      const { rootTag, ...startProps } = props;
      setupLocale(startProps.locale, startProps.translations, getTranslation, pluginTranslations);
      beforeInitCallback?.(startProps);
      this.editor = setupNativeEditor();
      doAction('native.pre-render', startProps);
      this.editorProps = applyFilters<any>('native.block_editor_props', startProps);
    }

    override componentDidMount() {
      doAction('native.render', this.editorProps);
    }

    override render() {
      return <DeviceRoot>{cloneElement(this.editor, this.editorProps)}</DeviceRoot>;
    }
  }
  AppRegistry.registerComponent('folianter', () => EditorRoot);
}
