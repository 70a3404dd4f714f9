import { __ } from '@/platform';
import { showActionSheet } from '@/platform/device';

interface Choice {
  readonly label: string;
  readonly onClick: () => void;
}

/** Lets the user choose what happens; leaving without a choice changes nothing. */
export async function offerChoice(choices: readonly Choice[]): Promise<void> {
  const options = [...choices.map(({ label }) => label), __('Cancel')];
  const chosen = await showActionSheet({ options, cancelButtonIndex: choices.length });
  choices[chosen]?.onClick();
}
