import { type ComponentType, createContext, useContext } from 'react';
import type { IconSource } from '@/controls';

/** The plug-in whose views are drawn inside. */
export interface Plugin {
  readonly name: string;
  readonly icon?: IconSource;
}

export const PluginContext = createContext<Plugin | undefined>(undefined);

export interface AreaIdentity {
  /** Tells the area from others of its plug-in. */
  readonly name?: string;
  /** Tells it from all others of the screen. In a plug-in, it follows from `name`. */
  readonly identifier?: string;
  /** The plug-in's own when absent. */
  readonly icon?: IconSource;
}

/** Gives a view what its plug-in is known by, where its properties don't say otherwise. */
export function withAreaIdentity<Props extends AreaIdentity>(View: ComponentType<Props>) {
  return function Identified(props: Props) {
    const plugin = useContext(PluginContext);
    const identifier = props.identifier ?? (plugin && `${plugin.name}/${props.name}`);
    return <View {...props} icon={props.icon ?? plugin?.icon} identifier={identifier} />;
  };
}
