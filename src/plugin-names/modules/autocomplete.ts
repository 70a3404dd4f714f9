export { escapeRegExp } from 'es-toolkit';
