import { useNavigation, useRoute } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import { useEffect, useEffectEvent } from 'react';
import { useTimer } from '@/platform';
import { dismissKeyboard } from '@/platform/device';
import { LinkPicker, type PickedLink } from './link-picker';

/** What the picker's screen is opened with, and what it gives back to another one. */
export interface LinkRoute {
  /** The address. */
  readonly inputValue?: string;
  /** What it is called; only given back. */
  readonly text?: string;
}

/** The parameters of the screen around a view, where it has any. */
export const useLinkRoute = () => (useRoute().params ?? {}) as LinkRoute;

export const useLinkNavigation = () =>
  useNavigation<StackNavigationProp<Record<string, LinkRoute>>>();

/** Gives `take` each link that the picker brings back to the screen around a view. */
export function usePickedLink(take: (link: PickedLink) => void): void {
  const { setParams } = useLinkNavigation();
  const { inputValue: url, text: title = '' } = useLinkRoute();
  const receive = useEffectEvent(() => {
    if (url === undefined) return;
    // The screen would keep it, and a view that is shown there anew would take it again.
    setParams({ inputValue: undefined, text: undefined });
    take({ url, title });
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: for every link that comes
  useEffect(() => receive(), [url]);
}

/** The keyboard leaves first, so that the page that comes back is measured without it. */
const leaving = 100;

export interface LinkPickerScreenProps {
  /** The screen that gets the link as its parameters. */
  readonly returnScreenName: string;
}

/** The picker as a page of a sheet. */
export function LinkPickerScreen({ returnScreenName }: LinkPickerScreenProps) {
  const navigation = useLinkNavigation();
  const { inputValue } = useLinkRoute();
  const timer = useTimer();

  function leave(go: () => void) {
    dismissKeyboard();
    timer.start(go, leaving);
  }
  return (
    <LinkPicker
      onCancel={() => leave(navigation.goBack)}
      onLinkPicked={({ url, title }) =>
        leave(() => navigation.popTo(returnScreenName, { inputValue: url, text: title }))
      }
      value={inputValue}
    />
  );
}
