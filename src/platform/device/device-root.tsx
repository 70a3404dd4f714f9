import { type ReactNode, useEffect, useLayoutEffect } from 'react';
import { Platform } from 'react-native';
import {
  type EdgeInsets,
  SafeAreaProvider,
  useSafeAreaInsets,
} from 'react-native-safe-area-context';
import { dismissAll } from './close-with-post';
import { useColors } from './colors';
import { Dialogs } from './dialog';
import { endTouch } from './finger';
import { useFingerWatcher } from './finger-watcher';
import { noteChange } from './once-drawn';
import { ReadingDirection } from './reading-direction';
import { TouchCover } from './touch-cover';
import { TouchedPlace } from './touched-place';

let insets: EdgeInsets = { top: 0, right: 0, bottom: 0, left: 0 };

/** How far notches and bars reach into the editor's root view. */
export const getRootInsets = (): EdgeInsets => insets;

/** Keeps `getRootInsets` up to date. Has to stand directly in the root view. */
export function RootInsetsReporter(): null {
  const { top, right, bottom, left } = useSafeAreaInsets();
  useLayoutEffect(() => {
    insets = { top, right, bottom, left };
  }, [top, right, bottom, left]);
  return null;
}

interface DeviceRootProps {
  /** The editor of one post. Dialogs are drawn over it and are dismissed when it goes. */
  readonly children: ReactNode;
}

/**
 * Stands around the post, so that it is taken down before the views inside: these can still act on
 * being dismissed.
 */
function OpenPost({ children }: DeviceRootProps) {
  useLayoutEffect(() => dismissAll, []);
  return (
    <>
      {children}
      <Dialogs />
    </>
  );
}

/**
 * Stands around the editor: gives it its ground, measures the safe area, draws the dialogs that a
 * phone lacks, and has everything run the way the interface's language is read.
 */
export function DeviceRoot({ children }: DeviceRootProps) {
  // The ground shows at once, while a phone measures and the post is read.
  const { ground } = useColors();
  const fingerWatcher = useFingerWatcher();
  // What the views inside wait to do after a touch, they have called off by then.
  useEffect(() => () => queueMicrotask(endTouch), []);
  return (
    <SafeAreaProvider style={{ backgroundColor: ground }}>
      <RootInsetsReporter />
      <ReadingDirection
        {...fingerWatcher}
        // Of what is typed in any field, a phone also tells the views around it.
        {...{ onChange: noteChange }}
        style={{ flex: 1 }}
      >
        {children && <OpenPost>{children}</OpenPost>}
        <TouchCover />
        {Platform.OS === 'ios' && Platform.isPad && <TouchedPlace />}
      </ReadingDirection>
    </SafeAreaProvider>
  );
}
