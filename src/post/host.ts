/** What the stores ask of the host application. */
export interface EditorHost {
  /** Tells it that the post has changed. */
  editorDidAutosave(): void;
}

let host: EditorHost = { editorDidAutosave() {} };

export const getHost = (): EditorHost => host;

/** To be called once at the start, before an editor is shown. */
export function connectHost(given: EditorHost): void {
  host = given;
}
