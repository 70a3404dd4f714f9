import { type ReactNode, useCallback, useEffect, useLayoutEffect, useRef, useState } from 'react';

export interface DropdownArgs {
  readonly isOpen: boolean;
  readonly onToggle: () => void;
  readonly onClose: () => void;
}

export interface DropdownProps {
  readonly renderToggle: (args: DropdownArgs) => ReactNode;
  /** Called while open. */
  readonly renderContent: (args: DropdownArgs) => ReactNode;
  /** Told of every change; to be removed while open counts as closing. */
  readonly onToggle?: (isOpen: boolean) => void;
}

/** Holds whether something is open that a toggle opens. */
export function Dropdown({ renderToggle, renderContent, onToggle }: DropdownProps) {
  const [isOpen, setOpen] = useState(false);
  const report = useRef(onToggle);
  useLayoutEffect(() => {
    report.current = onToggle;
  });
  useEffect(() => {
    if (!isOpen) return;
    report.current?.(true);
    return () => report.current?.(false);
  }, [isOpen]);
  const args: DropdownArgs = {
    isOpen,
    onToggle: useCallback(() => setOpen((wasOpen) => !wasOpen), []),
    onClose: useCallback(() => setOpen(false), []),
  };
  return (
    <>
      {renderToggle(args)}
      {isOpen && renderContent(args)}
    </>
  );
}
