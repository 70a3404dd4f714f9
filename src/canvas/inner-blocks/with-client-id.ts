import { createElement } from 'react';
import { useBlockEditContext } from '@/document';
import { createHigherOrderComponent } from '@/platform';

/** Tells a component in which block it stands, whatever `clientId` it is given. */
export const withClientId = createHigherOrderComponent(
  (Component) => (props) =>
    createElement(Component, { ...props, clientId: useBlockEditContext().clientId }),
  'withClientId',
);
