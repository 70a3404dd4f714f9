import { createElement, useState } from 'react';
import { createHigherOrderComponent } from './higher-order-component';

let lastId = 0;

/** A number that no other mounted component has. */
export function useInstanceId(): number {
  const [id] = useState(() => ++lastId);
  return id;
}

/** Hands the component its number as `instanceId`. */
export const withInstanceId = createHigherOrderComponent(
  (Component) => (props) => createElement(Component, { ...props, instanceId: useInstanceId() }),
  'withInstanceId',
);
