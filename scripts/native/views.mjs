// What React Native's renderer draws into: records of views, which are never changed but replaced.
import { setTimeout } from './clock.mjs';

/** How urgent React takes what an event changes. */
const priorities = { discrete: 2, continuous: 8, default: 32, idle: 268435456 };

/** Objects of a phone's own have every name; by that the animation packages tell that they can't copy them. */
const createView = (view) => new Proxy(view, { has: () => true });

/** Without other properties it has the same record of them. */
const copyView = (view, props, children = view.children) =>
  createView({ ...view, props: props ? { ...view.props, ...props } : view.props, children });

/** `draw` gets all that the editor has drawn, and `command` what it orders a view to do. */
export function createRenderer(realm, { draw, command }) {
  let handleEvent;
  let priority = priorities.default;
  /** What happens in one turn of the main thread reaches the editor in one task, before it draws. */
  const events = [];

  function handleEvents() {
    priority = priorities.discrete;
    for (const [handle, name, payload] of events.splice(0))
      handleEvent(handle, name, realm.copy(payload));
    priority = priorities.default;
  }

  return {
    /** Tells the editor of something that a view has noticed. */
    send(view, name, payload = {}) {
      events.push([view.handle, name, payload]);
      if (events.length === 1) setTimeout(handleEvents);
    },
    /** What the renderer calls. */
    manager: {
      createNode: (tag, name, _root, props, handle) =>
        createView({ tag, name, props: props ?? {}, handle, children: [] }),
      cloneNode: (view) => copyView(view),
      cloneNodeWithNewProps: copyView,
      cloneNodeWithNewChildren: (view) => copyView(view, undefined, []),
      cloneNodeWithNewChildrenAndProps: (view, props) => copyView(view, props, []),
      createChildSet: () => [],
      appendChild: (parent, child) => void parent.children.push(child),
      appendChildToSet: (set, child) => void set.push(child),
      completeRoot: (_root, views) => draw(views),
      dispatchCommand: command,
      registerEventHandler(handler) {
        handleEvent = handler;
      },
      unstable_DiscreteEventPriority: priorities.discrete,
      unstable_ContinuousEventPriority: priorities.continuous,
      unstable_DefaultEventPriority: priorities.default,
      unstable_IdleEventPriority: priorities.idle,
      unstable_getCurrentEventPriority: () => priority,
    },
  };
}
