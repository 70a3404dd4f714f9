/** What the stores ask of the world around them. */
export interface EditorHost {
  /** Tells the host application that the post has changed. */
  editorDidAutosave(): void;
  /** Has a screen reader say something. */
  speak(message: string, politeness: 'polite' | 'assertive'): void;
}

let host: EditorHost = { editorDidAutosave() {}, speak() {} };

export const getHost = (): EditorHost => host;

/** To be called once at the start, before an editor is shown. */
export function connectHost(given: Partial<EditorHost>): void {
  host = { ...host, ...given };
}
