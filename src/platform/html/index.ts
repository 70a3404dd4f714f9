export { decodeEntities } from './decode-entities';
export { type HtmlAttribute, HtmlComment, HtmlElement, type HtmlNode, HtmlText } from './nodes';
export { parseHTML, parseHTMLDocument } from './parse';
