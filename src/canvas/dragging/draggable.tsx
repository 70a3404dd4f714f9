// For plug-ins alone: the parts of a block that a finger can take along, as it does with blocks.

import { createContext, type ReactNode, useContext, useRef } from 'react';
import { View } from 'react-native';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { HoldArea, type HoldAreaProps } from './hold-area';
import { getTouched, getTouchProps, type TouchEvent } from './touched';

interface Point {
  readonly x: number;
  readonly y: number;
}
interface Identified {
  /** That of the trigger on which the finger has rested. */
  readonly id: string;
}

/** The functions are worklets: they run on the interface thread, with places in this area. */
export interface DraggableProps extends Pick<HoldAreaProps, 'testID' | 'children'> {
  readonly onDragStart?: (start: Point & Identified) => void;
  readonly onDragOver?: (place: Point) => void;
  readonly onDragEnd?: (end: Identified) => void;
}

export interface DraggableTriggerProps extends Identified {
  readonly enabled?: boolean;
  /** The finger has rested; this is no worklet. */
  readonly onLongPress?: () => void;
  /** May be given. How long a finger rests is the same for everything on a phone. */
  readonly minDuration?: number;
  readonly testID?: string;
  readonly children?: ReactNode;
}

interface Trigger extends Pick<DraggableTriggerProps, 'id' | 'onLongPress'> {
  readonly area: object | undefined;
}

const AreaContext = createContext<object | undefined>(undefined);

/** The area in which a finger takes triggers along. */
export function Draggable({ onDragStart, onDragOver, onDragEnd, ...area }: DraggableProps) {
  const id = useSharedValue('');
  const held = useRef<Trigger>(undefined);
  const isDragging = useRef(false);

  function canHold(touch: TouchEvent) {
    // Another finger changes nothing.
    if (isDragging.current) return true;
    const trigger = getTouched(touch).trigger as Trigger | undefined;
    if (trigger?.area !== held) return false;
    held.current = trigger;
    id.set(trigger.id);
    return true;
  }
  function start() {
    isDragging.current = true;
    held.current?.onLongPress?.();
  }
  function end() {
    isDragging.current = false;
  }
  return (
    <AreaContext value={held}>
      <HoldArea
        {...area}
        canHold={canHold}
        onHold={(x, y) => {
          'worklet';
          scheduleOnRN(start);
          onDragStart?.({ x, y, id: id.get() });
        }}
        onMove={(x, y) => {
          'worklet';
          onDragOver?.({ x, y });
        }}
        onRelease={() => {
          'worklet';
          scheduleOnRN(end);
          onDragEnd?.({ id: id.get() });
        }}
      />
    </AreaContext>
  );
}

/** What a finger takes along that rests on it. Until then, everything in it is touched as usual. */
export function DraggableTrigger(props: DraggableTriggerProps) {
  const { id, enabled = true, onLongPress, testID, children } = props;
  const trigger: Trigger = { area: useContext(AreaContext), id, onLongPress };
  return (
    <View {...(enabled && getTouchProps({ trigger }))} testID={testID}>
      {children}
    </View>
  );
}
