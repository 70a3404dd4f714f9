/** Markup that `renderToString` writes as it stands, with no element around it. */
export function RawHTML(_props: { readonly children?: string | readonly string[] }): null {
  return null;
}
