/*
 * Draws a row of tab buttons above one panel, whose content comes from calling `children` with the
 * current tab. State holds just a name, and the tab is looked up in `tabs` again at each render.
 * Clicks and arrow keys both go through `select`, which stores the name and then reports it.
 */
import { type KeyboardEvent, type ReactNode, useId, useState } from 'react';
import { isRTL } from '@/platform';
import { Button } from './button';

export interface Tab {
  readonly name: string;
  readonly title: string;
  readonly disabled?: boolean;
}

export interface TabPanelProps<OneTab extends Tab> {
  readonly tabs: readonly OneTab[];
  /** The first one when absent. */
  readonly initialTabName?: string;
  readonly onSelect?: (name: string) => void;
  readonly className?: string;
  readonly children: (tab: OneTab) => ReactNode;
}

/** Several contents in one place, one of them in sight. */
export function TabPanel<OneTab extends Tab>(props: TabPanelProps<OneTab>) {
  const { tabs, initialTabName, onSelect, className, children } = props;
  const id = useId();
  const [name, setName] = useState(initialTabName);
  // A name that is absent or no longer in the list falls back to the first tab, without a call of
  // `onSelect`.
  const current = tabs.find((tab) => tab.name === name) ?? tabs[0];
  if (!current) return null;

  const select = (tab: Tab) => {
    setName(tab.name);
    onSelect?.(tab.name);
  };
  function move(event: KeyboardEvent<HTMLElement>) {
    const by = { ArrowRight: 1, ArrowLeft: -1 }[event.key];
    if (!by) return;
    const enabled = tabs.filter((tab) => !tab.disabled);
    const step = isRTL() ? -by : by;
    // Wraps at both ends: of three enabled tabs, right from the last gives 3 % 3 = 0, and left
    // from the first gives -1, which `at` counts from the end.
    const next = enabled.at((enabled.indexOf(current) + step) % enabled.length)!;
    select(next);
    // Disabled tabs have buttons too, so the place is counted in `tabs`, not in `enabled`.
    (event.currentTarget.children[tabs.indexOf(next)] as HTMLElement).focus();
  }
  return (
    <div className={className}>
      <div className="page-tabs" onKeyDown={move} role="tablist">
        {tabs.map((tab) => (
          <Button
            key={tab.name}
            aria-controls={`${id}-panel`}
            aria-selected={tab === current}
            disabled={tab.disabled}
            id={`${id}-${tab.name}`}
            onClick={() => select(tab)}
            role="tab"
            tabIndex={tab === current ? 0 : -1}
          >
            {tab.title}
          </Button>
        ))}
      </div>
      <div aria-labelledby={`${id}-${current.name}`} id={`${id}-panel`} role="tabpanel">
        {children(current)}
      </div>
    </div>
  );
}
