export { type HtmlAttribute, HtmlComment, HtmlElement, type HtmlNode, HtmlText } from './nodes';
export { decodeEntities, parseHTML, parseHTMLDocument } from './parse';
