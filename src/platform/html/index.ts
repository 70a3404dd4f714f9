export { type HtmlAttribute, HtmlComment, HtmlElement, type HtmlNode, HtmlText } from './nodes';
export { decodeEntities, htmlToText, parseHTML, parseHTMLDocument } from './parse';
