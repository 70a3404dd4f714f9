import { RawHTML, renderToString } from '@/platform';

/** Somebody else's HTML, with what the page around it needs. */
export interface PageContent {
  readonly html?: string;
  readonly title?: string;
  /** Classes of the page's body. */
  readonly type?: string;
  readonly lang?: string;
  /** Style sheets, as text. */
  readonly styles?: readonly string[];
  /** Addresses. */
  readonly scripts?: readonly string[];
  /** More for the viewport's declaration, such as "user-scalable=0". */
  readonly viewportProps?: string;
  /** The colour behind everything; the browser's own when absent. */
  readonly ground?: string;
}

/** Top padding by class, in percent of the width: it makes the room that the frame then fills. */
const ratios = {
  'qz-embed-aspect-21-9': 42.85,
  'qz-embed-aspect-18-9': 50,
  'qz-embed-aspect-16-9': 56.25,
  'qz-embed-aspect-4-3': 75,
  'qz-embed-aspect-1-1': 100,
  'qz-embed-aspect-9-16': 177.77,
  'qz-embed-aspect-1-2': 200,
};

const ratioRules = Object.entries(ratios).map(
  ([name, percent]) => `.${name}.qz-block-embed__wrapper::before { padding-top: ${percent}% }`,
);

const rules = `
body { margin: 0 }
html, body, body > div, body > div iframe { width: 100% }
iframe { border: 0; vertical-align: bottom }
body > div > * { margin-top: 0 !important; margin-bottom: 0 !important }
.qz-block-embed__wrapper { position: relative }
body.qz-has-aspect-ratio > div iframe { height: 100%; overflow: hidden }
.qz-has-aspect-ratio.qz-block-embed__wrapper::before { content: ""; display: block; padding-top: 50% }
${ratioRules.join('\n')}
.qz-has-aspect-ratio iframe { position: absolute; inset: 0; width: 100%; height: 100% }
`;

const fitting = 'data-resizable-iframe-connected';

/** The page in which the HTML is shown. */
export function createPage(content: PageContent): string {
  const { html = '', title = '', type, lang = 'en', styles = [], scripts = [], ground } = content;
  const more = (content.viewportProps ?? '').trim().replace(/^(?=[^,])/, ', ');
  const page = (
    <html lang={lang}>
      <head>
        <title>{title}</title>
        <meta name="viewport" content={`width=device-width, initial-scale=1${more}`} />
        <style>{rules}</style>
        {styles.map((css) => (
          <style key={css}>{css}</style>
        ))}
      </head>
      <body {...{ [fitting]: fitting }} className={type} style={{ background: ground }}>
        <div>
          <RawHTML>{html}</RawHTML>
        </div>
        {scripts.map((address) => (
          <script key={address} src={address} />
        ))}
      </body>
    </html>
  );
  return `<!DOCTYPE html>${renderToString(page)}`;
}
