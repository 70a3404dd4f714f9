import { type Context, createContext, createElement, type ReactNode, useContext } from 'react';
import type { RecordKey } from './record';

type EntityContext = Context<RecordKey>;

const contexts: Readonly<Record<string, Map<string, EntityContext>>> = {
  root: new Map(),
  postType: new Map(),
  taxonomy: new Map(),
};

function contextOf(kind: string, name: string): EntityContext {
  if (!Object.hasOwn(contexts, kind)) throw new Error(`Missing entity config for kind: ${kind}.`);
  let context = contexts[kind].get(name);
  if (!context) {
    context = createContext<RecordKey>(undefined);
    contexts[kind].set(name, context);
  }
  return context;
}

export interface EntityProviderProps {
  readonly kind: string;
  /** The entity's name. */
  readonly type: string;
  readonly id: RecordKey;
  readonly children?: ReactNode;
}

/** Tells the views below which record of an entity they work on. */
export const EntityProvider = ({ kind, type, id, children }: EntityProviderProps) =>
  createElement(contextOf(kind, type), { value: id }, children);

export const useEntityId = (kind: string, name: string): RecordKey =>
  useContext(contextOf(kind, name));
