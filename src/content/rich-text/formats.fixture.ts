import { registerFormatType } from './format-types';

/** Registers formats like those of the editor, without their views. */
export function registerFormats(): void {
  for (const [name, tagName] of [
    ['core/bold', 'strong'],
    ['core/italic', 'em'],
  ])
    registerFormatType(name, { title: name, tagName, className: null });
  registerFormatType('core/link', {
    title: 'Link',
    tagName: 'a',
    className: null,
    attributes: { url: 'href', target: 'target' },
  });
  registerFormatType('core/text-color', {
    title: 'Color',
    tagName: 'mark',
    className: 'has-inline-color',
    attributes: { style: 'style', class: 'class' },
    __unstableFilterAttributeValue: (key, value) =>
      key !== 'style' || value?.includes('background-color')
        ? value
        : ['background-color:transparent', value].filter(Boolean).join(';'),
  });
}
