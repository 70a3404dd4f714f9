/*
 * Lets a button be declared in one place of the page and drawn in another. The fill carries marks
 * on the element it draws, and the slot reads them to leave out buttons whose target an explicit
 * one already has.
 */
import { type ElementType, isValidElement, type ReactNode } from 'react';
import { Fill, Slot, type SlotProps } from '@/controls';
import { Button, ButtonGroup } from '@/page/controls';

interface Marks {
  /** What the button leads to. */
  readonly leadsTo?: string;
  /** A plug-in has made it by itself: others that lead to the same place aren't shown. */
  readonly isExplicit?: boolean;
}

interface ActionFillButtonProps extends Marks {
  /** The name of the slot. */
  readonly name: string;
  readonly as?: ElementType;
  readonly onClick?: () => void;
  readonly children?: ReactNode;
  readonly [other: string]: unknown;
}

interface MarkedButtonProps extends Marks {
  readonly as: ElementType;
  readonly [other: string]: unknown;
}

/**
 * Takes the marks off before the real button is drawn. They have to be on this element, as the
 * slot reads them from its properties, but the view below shouldn't get them.
 */
function MarkedButton(props: MarkedButtonProps) {
  const { as: View, leadsTo, isExplicit, ...others } = props;
  return <View {...others} />;
}

/** A button in another place, which also does what that place does at every click. */
function ActionFillButtonView({ name, as = Button, onClick, ...others }: ActionFillButtonProps) {
  // `follow` comes from the slot's `fillProps`. With neither handler, the button gets none at all
  // rather than an empty function.
  return (
    <Fill name={name}>
      {({ onClick: follow }: { readonly onClick?: () => void }) => (
        <MarkedButton
          {...others}
          as={as}
          onClick={
            (onClick || follow) &&
            (() => {
              // The button's own action comes first, then that of the place it is drawn in.
              onClick?.();
              follow?.();
            })
          }
        />
      )}
    </Fill>
  );
}

/** The slot wraps each fill. */
const getMarks = (fill: ReactNode): Marks => {
  // A fill whose content isn't a single element has no marks and counts as not explicit.
  const content = isValidElement<{ readonly children?: ReactNode }>(fill) && fill.props.children;
  return isValidElement<Marks>(content) ? content.props : {};
};

interface ActionSlotProps extends Omit<SlotProps, 'children'> {
  readonly as?: ElementType;
  readonly [other: string]: unknown;
}

function ActionSlot(props: ActionSlotProps) {
  const { name, as: Group = ButtonGroup, fillProps, bubblesVirtually, ...others } = props;
  return (
    <Slot fillProps={fillProps} name={name}>
      {(fills) => {
        // Without this, an empty group would be drawn.
        if (!fills.length) return null;
        const explicit = fills.map(getMarks).filter((marks) => marks.isExplicit);
        const targets = new Set(explicit.map((marks) => marks.leadsTo));
        // If an explicit and a plain button both lead to "a/b", the plain one is dropped. Two
        // explicit ones both stay.
        const shown = fills.filter((fill) => {
          const marks = getMarks(fill);
          return marks.isExplicit || !targets.has(marks.leadsTo);
        });
        return <Group {...others}>{shown}</Group>;
      }}
    </Slot>
  );
}

export const ActionFillButton = Object.assign(ActionFillButtonView, { Slot: ActionSlot });
