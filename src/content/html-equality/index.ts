export { isEquivalentHTML, isEquivalentOlderHTML } from './is-equivalent-html';
