/** What the stores ask of the host application. */
export interface EditorHost {
  /** Tells the host that the post has changed. */
  editorDidAutosave(): void;
}

let host: EditorHost = { editorDidAutosave() {} };

export const getHost = (): EditorHost => host;

/** Says which host application there is. Called once at the start, before an editor is shown. */
export function connectHost(given: EditorHost): void {
  host = given;
}
