/*
 * Draws a panel beside a screen, along with the toolbar button and menu item that toggle it. Area
 * reads from the interface and viewport stores whether it is open, pinned and has room, hands part
 * of that to useRoom, and renders the button, the menu item and OpenArea from the rest. Which area
 * is open lives in the store as one active identifier for a scope, and an area counts as open
 * while that equals its own. Panel and pinned button travel through fills, so they appear where
 * the screen renders the slots of the same scope.
 */
import './areas.css';
import { clsx } from 'clsx';
import { type ReactNode, useEffect, useRef } from 'react';
import { Fill, Slot, type SlotProps } from '@/controls';
import { glyphs } from '@/icons';
import { Button, Panel } from '@/page/controls';
import { __, useDispatch, useSelect } from '@/platform';
import { interfaceStore, viewportStore } from '@/post';
import { type AreaIdentity, withAreaIdentity } from './area-identity';
import { AreaMenuToggleItem, AreaToggleButton, type AreaToggleButtonProps } from './area-toggles';
import { PinnedItems } from './pinned-items';

interface AreaTitleBarProps {
  readonly smallScreenTitle?: string;
  readonly className?: string;
  readonly toggleButtonProps: AreaToggleButtonProps;
  readonly children?: ReactNode;
}

/** The head of an area, of which a small window shows a line more. */
function AreaTitleBar(props: AreaTitleBarProps) {
  const { smallScreenTitle, className, toggleButtonProps, children } = props;
  // The one element is placed in both headers below, so each has its own way to close the area.
  // The spread comes after the icon, which lets a caller's props replace it.
  const toggle = <AreaToggleButton icon={glyphs.closeSmall} {...toggleButtonProps} />;
  return (
    <>
      <div className="components-panel__header interface-complementary-area-header__small">
        {smallScreenTitle && (
          <span className="interface-complementary-area-header__small-title">
            {smallScreenTitle}
          </span>
        )}
        {toggle}
      </div>
      <div
        className={clsx(
          'components-panel__header',
          'interface-complementary-area-header',
          className,
        )}
        tabIndex={-1}
      >
        {children}
        {toggle}
      </div>
    </>
  );
}

/**
 * Fill and slot have to agree on this name, or the area has no place to appear: "core/edit-post"
 * gives "ComplementaryArea/core/edit-post".
 */
const nameSlot = (scope: string) => `ComplementaryArea/${scope}`;

export interface ComplementaryAreaProps extends AreaIdentity {
  /** The screen beside which it opens, such as "core/edit-post". One area is open there at a time. */
  readonly scope: string;
  /**
   * Also names the section, the toolbar button and the menu item, so it is needed even where
   * `header` takes its place on screen.
   */
  readonly title: string;
  /** In place of the title and the star. */
  readonly header?: ReactNode;
  readonly className?: string;
  readonly headerClassName?: string;
  readonly panelClassName?: string;
  /** What the button that closes it is called. */
  readonly closeLabel?: string;
  /**
   * Without it the small header holds just the closing button.
   */
  readonly smallScreenTitle?: string;
  /**
   * Is announced through aria-keyshortcuts on the closing button; passing it here binds no key.
   */
  readonly toggleShortcut?: string;
  /** Whether people may keep its button in the toolbar. */
  readonly isPinnable?: boolean;
  /** Opens it on a wide screen, as long as nobody has opened or closed any. */
  readonly isActiveByDefault?: boolean;
  /** Has the toolbar show its title in place of its icon. */
  readonly showIconLabels?: boolean;
  readonly children?: ReactNode;
}

interface AreaState {
  /** The area that is open; nothing where none has ever been. */
  readonly active: string | null | undefined;
  /**
   * True below the "medium" breakpoint. Area selects it together with `active`.
   */
  readonly isSmall: boolean;
}

/** An open area makes way when the window becomes small, and comes back with the room. */
function useRoom(
  { scope, identifier, isActiveByDefault }: ComplementaryAreaProps,
  { active, isSmall }: AreaState,
): void {
  const { enableComplementaryArea, disableComplementaryArea } = useDispatch(interfaceStore);
  // Both marks are refs because changing them must not cause another render; the effect alone
  // reads and writes them.
  const wasSmall = useRef(false);
  // Tells an area that was closed for lack of room from one that a person closed. Only the former
  // may open again by itself.
  const comesBack = useRef(false);
  const isActive = active === identifier;

  // Runs after every render, having no dependency list, and compares this width with the one
  // before. Say an open area shrinks with its window: it closes and `comesBack` is set. When the
  // window is wide again, `wasSmall` is still true, so it reopens and the mark is cleared. If
  // another area was opened in between, the last branch has already dropped the mark, and that
  // area stays.
  useEffect(() => {
    // Compares with undefined strictly, since null also stands for no open area but must not bring
    // the default back.
    if (isActiveByDefault && active === undefined && !isSmall)
      enableComplementaryArea(scope, identifier);
    // Acts on the step from wide to small, not on being small, so an area opened in a small window
    // stays open. As `wasSmall` starts out false, an area that is already open when mounted in a
    // small window closes too.
    if (isActive && isSmall && !wasSmall.current) {
      disableComplementaryArea(scope);
      comesBack.current = true;
    } else if (comesBack.current && !isSmall && wasSmall.current) {
      comesBack.current = false;
      enableComplementaryArea(scope, identifier);
    } else if (active && !isActive) comesBack.current = false;
    // Has to come last: the branches above need the width of the previous run.
    wasSmall.current = isSmall;
  });
}

/**
 * Area has settled the identifier and the pinned state by now, so both are required here.
 */
interface OpenAreaProps extends ComplementaryAreaProps {
  readonly identifier: string;
  readonly isPinned: boolean;
}

/** The area itself, in the place that the screen has for it. */
function OpenArea(props: OpenAreaProps) {
  // The default for `isPinnable` is repeated in Area, because the props arrive here as the caller
  // gave them. The two must stay equal, or the star and the toolbar button would disagree.
  const { scope, identifier, title, isPinnable = true, isPinned } = props;
  const { pinItem, unpinItem } = useDispatch(interfaceStore);
  return (
    <Fill name={nameSlot(scope)}>
      <section
        aria-label={title}
        className={clsx('page-control interface-complementary-area', props.className)}
      >
        <AreaTitleBar
          className={props.headerClassName}
          smallScreenTitle={props.smallScreenTitle}
          toggleButtonProps={{
            'aria-keyshortcuts': props.toggleShortcut,
            identifier,
            label: props.closeLabel ?? __('Close plugin'),
            scope,
          }}
        >
          {props.header ?? (
            <>
              <strong className="page-block">{title}</strong>
              {isPinnable && (
                <Button
                  aria-expanded={isPinned}
                  className="interface-complementary-area__pin-unpin-item"
                  icon={isPinned ? glyphs.starFilled : glyphs.starEmpty}
                  isPressed={isPinned}
                  label={isPinned ? __('Unpin from toolbar') : __('Pin to toolbar')}
                  onClick={() => (isPinned ? unpinItem : pinItem)(scope, identifier)}
                />
              )}
            </>
          )}
        </AreaTitleBar>
        <Panel className={props.panelClassName}>{props.children}</Panel>
      </section>
    </Fill>
  );
}

/** What a plug-in shows beside the post. */
const Area = withAreaIdentity((props: ComplementaryAreaProps) => {
  const { scope, identifier = '', name, icon, title } = props;
  const { isPinnable = true, showIconLabels = false } = props;
  // What is left in `state` is `active` and `isSmall`, just what useRoom takes.
  const { isLoading, isPinned, isLarge, ...state } = useSelect(
    (select) => {
      const areas = select(interfaceStore);
      const { isViewportMatch } = select(viewportStore);
      return {
        isLoading: areas.isComplementaryAreaLoading(scope),
        active: areas.getActiveComplementaryArea(scope),
        isPinned: areas.isItemPinned(scope, identifier),
        isSmall: isViewportMatch('< medium'),
        isLarge: isViewportMatch('large'),
      };
    },
    [scope, identifier],
  );
  // Must be called here and not in OpenArea, which unmounts when the area closes and would lose
  // the mark that brings it back.
  useRoom(props, state);
  const isActive = state.active === identifier;
  return (
    <>
      {isPinnable && isPinned && (
        <PinnedItems scope={scope}>
          <AreaToggleButton
            aria-disabled={isLoading}
            aria-expanded={isActive}
            icon={showIconLabels ? glyphs.check : icon}
            identifier={identifier}
            isPressed={isActive && (!showIconLabels || isLarge)}
            label={title}
            scope={scope}
          >
            {showIconLabels && title}
          </AreaToggleButton>
        </PinnedItems>
      )}
      {isPinnable && name && (
        <AreaMenuToggleItem icon={icon} identifier={identifier} scope={scope} target={name}>
          {title}
        </AreaMenuToggleItem>
      )}
      {isActive && <OpenArea {...props} identifier={identifier} isPinned={isPinned} />}
    </>
  );
});

/**
 * The name is left out because it follows from the scope.
 */
interface AreaSlotProps extends Omit<SlotProps, 'name'> {
  readonly scope: string;
}

const AreaSlot = ({ scope, ...slot }: AreaSlotProps) => <Slot {...slot} name={nameSlot(scope)} />;

/**
 * Object.assign adds the slot to Area itself, so a screen can render `ComplementaryArea.Slot`
 * without a second import.
 */
export const ComplementaryArea = Object.assign(Area, { Slot: AreaSlot });
