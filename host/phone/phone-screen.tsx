import { type ReactNode, useLayoutEffect, useSyncExternalStore } from 'react';
import { StatusBar } from 'react-native';
import { usePhone, usePreferredColorScheme } from '@/platform/device';
import { choose, getPresented, Page, preview, subscribePresented } from './dialogs';
import { Keyboard } from './keyboard';

interface PhoneScreenProps {
  /** Draws the clock and the keyboard, too. */
  readonly isPlayed: boolean;
  /** What stands in the bar at the top; the site's name and a menu when absent. */
  readonly bar?: ReactNode;
}

/** What the host application shows around the editor and above it. */
export function PhoneScreen({ isPlayed, bar = <SiteBar /> }: PhoneScreenProps) {
  const phone = usePhone();
  const scheme = usePreferredColorScheme();
  const presented = useSyncExternalStore(subscribePresented, getPresented);

  useLayoutEffect(() => {
    Object.assign(document.documentElement.dataset, { phone, scheme });
    // An Android phone tells how high its status bar is; sheets keep off it.
    StatusBar.currentHeight = phone === 'android' && isPlayed ? 36 : undefined;
  }, [phone, scheme, isPlayed]);

  return (
    <>
      {isPlayed && <Clock />}
      <header className="app-bar">{bar}</header>
      {presented.map(({ id, view }) => (
        <div key={id} className="presented">
          {view}
        </div>
      ))}
      {isPlayed && <Keyboard phone={phone} />}
    </>
  );
}

const SiteBar = () => (
  <>
    <span />
    <h1>Salt and Slate</h1>
    <button type="button" aria-label="More" onClick={openMenu}>
      <svg viewBox="0 0 24 24" aria-hidden="true">
        <circle cx="5" cy="12" r="2" />
        <circle cx="12" cy="12" r="2" />
        <circle cx="19" cy="12" r="2" />
      </svg>
    </button>
  </>
);

async function openMenu() {
  const { host } = window;
  const choice = await choose('This post', {
    mode: 'Switch between text and HTML',
    title: 'Change the title',
    preview: 'Preview',
    help: 'Help',
  });
  if (choice === 'mode') host.emit('toggleHTMLMode');
  if (choice === 'title') host.emit('setFocusOnTitle');
  if (choice === 'preview') {
    const { html } = await host.content();
    preview('Preview', <Page title="Preview" html={html} />);
  }
  if (choice === 'help') host.emit('showEditorHelp');
}

const Clock = () => (
  <div className="status-bar" aria-hidden="true">
    <span>9:41</span>
    <svg viewBox="0 0 66 12" aria-hidden="true">
      <path d="M0 8h3v4H0zM5 6h3v6H5zM10 3h3v9h-3zM15 0h3v12h-3z" />
      <path d="M30 12l-2.6-3a4 4 0 0 1 5.2 0zM25.8 7.2a6.4 6.4 0 0 1 8.4 0l-1.2 1.4a4.6 4.6 0 0 0-6 0zM23 4a10.6 10.6 0 0 1 14 0l-1.3 1.5a8.6 8.6 0 0 0-11.4 0z" />
      <path d="M44 0h18v12H44zm1.2 1.2v9.6h15.6V1.2zM46.6 2.6h10v6.8h-10zM63.4 4H65v4h-1.6z" />
    </svg>
  </div>
);
