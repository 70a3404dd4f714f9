/** Style properties whose bare numbers are no lengths. */
const unitless = new Set(
  `animation-iteration-count aspect-ratio border-image-outset border-image-slice
  border-image-width box-flex box-flex-group box-ordinal-group column-count columns fill-opacity
  flex flex-grow flex-negative flex-order flex-positive flex-shrink flood-opacity font-weight
  grid-area grid-column grid-column-end grid-column-span grid-column-start grid-row grid-row-end
  grid-row-span grid-row-start line-clamp line-height opacity order orphans scale stop-opacity
  stroke-dasharray stroke-dashoffset stroke-miterlimit stroke-opacity stroke-width tab-size widows
  z-index zoom`.split(/\s+/),
);

interface Property {
  readonly name: string;
  readonly unit: 'px' | '';
}
const properties = new Map<string, Property>();

/** "backgroundColor" as "background-color", "WebkitX" as "-webkit-x"; "--custom-Name" as it is. */
function findProperty(key: string): Property {
  const isCustom = key.startsWith('--');
  const name = isCustom ? key : key.replace(/[A-Z]/g, '-$&').toLowerCase().replace(/^ms-/, '-ms-');
  const plainName = name.replace(/^-(webkit|moz|ms|o)-/, '');
  return { name, unit: isCustom || unitless.has(plainName) ? '' : 'px' };
}

/** A style record as declarations in the order of its keys, without blanks or a last semicolon. */
export function writeStyle(style: Readonly<Record<string, unknown>>): string {
  let css = '';
  for (const key in style) {
    const value = style[key];
    if (value === undefined || value === null || value === '' || typeof value === 'boolean')
      continue;
    let property = properties.get(key);
    if (!property) {
      property = findProperty(key);
      properties.set(key, property);
    }
    if (css) css += ';';
    css += `${property.name}:${value}`;
    if (typeof value === 'number' && value !== 0) css += property.unit;
  }
  return css;
}
