import type { MouseEvent, ReactNode } from 'react';
import { useSitePage } from '../site/page';
import './dialogs.css';

/** A view of the host that covers the editor. */
export interface Presented {
  readonly id: number;
  readonly view: ReactNode;
}

let presented: readonly Presented[] = [];
let lastId = 0;
const listeners = new Set<() => void>();

function setPresented(views: readonly Presented[]) {
  presented = views;
  for (const listener of listeners) listener();
}

export const getPresented = () => presented;

export function subscribePresented(listener: () => void) {
  listeners.add(listener);
  return () => listeners.delete(listener);
}

/** Shows a view until it calls `close`, and settles with what it gave: nothing when dismissed. */
export function present<Result>(view: (close: (result?: Result) => void) => ReactNode) {
  return new Promise<Result | undefined>((resolve) => {
    const id = ++lastId;
    const close = (result?: Result) => {
      setPresented(presented.filter((other) => other.id !== id));
      resolve(result);
    };
    setPresented([...presented, { id, view: view(close) }]);
  });
}

export const dismissAll = () => setPresented([]);

interface ScreenProps {
  readonly title: string;
  readonly onClose: () => void;
  /** Beside the title. */
  readonly action?: ReactNode;
  readonly children: ReactNode;
}

/** A press on a button leaves the caret in the text below, where it is when the screen closes. */
function keepCaret(event: MouseEvent) {
  if (!(event.target instanceof HTMLTextAreaElement)) event.preventDefault();
}

/** A full screen of the host. */
export const Screen = ({ title, onClose, action, children }: ScreenProps) => (
  <section className="screen" role="dialog" aria-label={title} onMouseDown={keepCaret}>
    <header className="app-bar">
      <button type="button" onClick={onClose}>
        Cancel
      </button>
      <h1>{title}</h1>
      {action ?? <span />}
    </header>
    {children}
  </section>
);

/** Asks to choose one of some options, by their labels; settles with its key. */
export const choose = <Key extends string>(
  title: string,
  options: Readonly<Record<Key, string>>,
  message?: string,
) =>
  present<Key>((close) => (
    <div className="shade">
      <div className="dialog" role="alertdialog" aria-label={title}>
        <h2>{title}</h2>
        {message && <p>{message}</p>}
        {(Object.keys(options) as Key[]).map((key) => (
          <button key={key} type="button" onClick={() => close(key)}>
            {options[key]}
          </button>
        ))}
        <button type="button" className="cancel" onClick={() => close()}>
          Cancel
        </button>
      </div>
    </div>
  ));

/** Says in a few words what a real host would do now. */
export const tell = (message: string) =>
  present<void>((close) => (
    <button type="button" className="toast" onClick={() => close()} onAnimationEnd={() => close()}>
      {message}
    </button>
  ));

/** Shows a picture or a piece of HTML, alone on the screen. */
export const preview = (title: string, content: ReactNode) =>
  present<void>((close) => (
    <Screen title={title} onClose={() => close()}>
      <div className="preview">{content}</div>
    </Screen>
  ));

interface PageProps {
  readonly title: string;
  readonly html: string;
}

const Post = ({ title, html }: PageProps) => (
  <iframe title={title} srcDoc={useSitePage(html)} sandbox="" />
);

/**
 * Foreign markup, in a frame that can't reach this page: one that runs by itself, or a post as its
 * site shows it.
 */
export const Page = ({ canRun, ...page }: PageProps & { readonly canRun?: boolean }) =>
  canRun ? (
    <iframe title={page.title} srcDoc={page.html} sandbox="allow-scripts" />
  ) : (
    <Post {...page} />
  );

/** Has a text edited; settles with the new one. */
export const editText = (title: string, text: string) =>
  present<string>((close) => {
    let edited = text;
    const done = (
      <button type="button" onClick={() => close(edited)}>
        Done
      </button>
    );
    return (
      <Screen title={title} onClose={() => close()} action={done}>
        <textarea
          aria-label={title}
          defaultValue={text}
          onChange={({ target }) => {
            edited = target.value;
          }}
        />
      </Screen>
    );
  });
