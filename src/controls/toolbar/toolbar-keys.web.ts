import type { KeyboardEvent } from 'react';
import { isRTL } from '@/platform';

function lead(event: KeyboardEvent<HTMLElement>): void {
  const by = { ArrowRight: 1, ArrowLeft: -1 }[event.key];
  const buttons = [
    ...event.currentTarget.querySelectorAll<HTMLElement>('[role=button], button'),
  ].filter((button) => !button.matches('[aria-disabled=true], :disabled, [popover] *'));
  const index = buttons.indexOf(event.target as HTMLElement);
  if (!by || index < 0) return;
  event.preventDefault();
  buttons.at((index + (isRTL() ? -by : by)) % buttons.length)!.focus();
}

export const toolbarKeys = { onKeyDown: lead };
