const elementClassNames: Readonly<Record<string, string>> = {
  button: 'qz-element-button',
  caption: 'qz-element-caption',
};

/** The class by which a theme's styles for an element find it inside a block. */
export const __experimentalGetElementClassName = (element: string): string =>
  Object.hasOwn(elementClassNames, element) ? elementClassNames[element] : '';
