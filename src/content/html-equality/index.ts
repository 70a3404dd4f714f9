export { isEquivalentHTML } from './is-equivalent-html';
