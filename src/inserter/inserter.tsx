import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Text } from 'react-native';
import { getAccessibleBlockLabel, getBlockType } from '@/content';
import { type Action, ToolbarButton, useActionMenu } from '@/controls';
import { blockEditorStore } from '@/document';
import { glyphs, Icon } from '@/icons';
import { __, _x, hasTranslation, useRegistry, useTimer } from '@/platform';
import { announce, createStyles, isIOS, isScreenReaderEnabled } from '@/platform/device';
import { BlockPickerSheet } from './block-picker-sheet';
import { countDownImpressions } from './impressions';
import {
  findInsertionPlaces,
  type InserterOwner,
  type InsertionOption,
  type InsertionPlace,
} from './insertion-place';
import { InsertionPointMarker } from './insertion-point-marker';
import { createBlockOf, type OfferedItem } from './items';

export interface InserterToggleProps {
  readonly isOpen: boolean;
  readonly disabled?: boolean;
  readonly useExpandedMode?: boolean;
  readonly onToggle: () => void;
  readonly onLongPress: () => void;
}

export interface InserterProps extends InserterOwner {
  readonly disabled?: boolean;
  /** As a wide button with a text. */
  readonly useExpandedMode?: boolean;
  /** Has the marker of the place stand there while the list is open. */
  readonly showSeparator?: boolean;
  readonly renderToggle?: (toggle: InserterToggleProps) => ReactNode;
  readonly onToggle?: (isOpen: boolean) => void;
}

const getEntries = (): Readonly<Record<InsertionOption, Omit<Action, 'onPress'>>> => ({
  start: { label: __('Add To Beginning'), icon: glyphs.insertBefore },
  before: { label: __('Add Block Before'), icon: glyphs.plusCircle },
  replace: { label: __('Replace Current Block'), icon: glyphs.plusCircleFilled },
  after: { label: __('Add Block After'), icon: glyphs.plusCircle },
  end: { label: __('Add To End'), icon: glyphs.insertAfter },
});

/** The button that opens the list of blocks; held down, it asks where the new one goes. */
export function Inserter(props: InserterProps) {
  const { disabled, useExpandedMode, showSeparator, renderToggle = AddBlockToggle } = props;
  const registry = useRegistry();
  const [menu, openMenu] = useActionMenu();
  const [place, setPlace] = useState<InsertionPlace>();
  /** Where the list was open that slides out of sight. */
  const [left, setLeft] = useState<InsertionPlace>();
  const announceToggle = useToggleAnnouncement();
  const { showInsertionPoint, hideInsertionPoint } = registry.dispatch(blockEditorStore);

  const leave = useEffectEvent(() => close());
  useEffect(() => () => leave(), []);

  function open(next: InsertionPlace | undefined) {
    if (!next) return;
    setPlace(next);
    showInsertionPoint(next.rootClientId, next.index);
    props.onToggle?.(true);
    announceToggle(true);
  }

  /** May be called twice for one closing. `added` is what a screen reader says of the new block. */
  function close(added?: string) {
    if (!place) return;
    setPlace(undefined);
    hideInsertionPoint();
    countDownImpressions(registry);
    props.onToggle?.(false);
    announceToggle(false, added);
  }

  function dismiss() {
    setLeft(place);
    close();
  }

  function insert(item: OfferedItem) {
    if (!place) return;
    const { rootClientId, index, replaced } = place;
    const block = createBlockOf(item);
    const meta = { source: 'inserter_menu' };
    const { insertBlock, replaceBlocks } = registry.dispatch(blockEditorStore);
    if (replaced && registry.select(blockEditorStore).getBlock(replaced))
      replaceBlocks(replaced, block, undefined, 0, meta);
    else insertBlock(block, index, rootClientId, true, meta);
    const row = registry.select(blockEditorStore).getBlockIndex(block.clientId) + 1;
    close(getAccessibleBlockLabel(getBlockType(block.name)!, block.attributes, row));
  }

  function askForPlace() {
    const entries = getEntries();
    const offered = Object.keys(findInsertionPlaces(registry, props).options) as InsertionOption[];
    openMenu({
      accessibilityLabel: _x('Add block', 'Generic label for block inserter button'),
      actions: offered.map((option) => ({
        ...entries[option],
        onPress: () => open(findInsertionPlaces(registry, props).options[option]),
      })),
    });
  }

  const toggle: InserterToggleProps = {
    isOpen: Boolean(place),
    disabled,
    useExpandedMode,
    onToggle: () => open(findInsertionPlaces(registry, props).usual),
    onLongPress: askForPlace,
  };
  const shown = place ?? left;
  return (
    <>
      {showSeparator && place ? <InsertionPointMarker /> : renderToggle(toggle)}
      {menu}
      {shown && (
        <BlockPickerSheet
          isVisible={Boolean(place)}
          onClose={dismiss}
          onDismiss={() => setLeft(undefined)}
          onSelect={insert}
          rootClientId={shown.rootClientId}
        />
      )}
    </>
  );
}

/** Tells a screen reader's user what has opened or closed. */
function useToggleAnnouncement() {
  const timer = useTimer();
  return async (isOpen: boolean, added = '') => {
    if (!(await isScreenReaderEnabled())) return;
    const text = isOpen
      ? __('Scrollable block menu opened. Select a block.')
      : `${__('Scrollable block menu closed.')} ${added}`;
    // On iOS what takes the focus would be read over it.
    timer.start(() => announce(text), isIOS() ? 1000 : 0);
  };
}

function AddBlockToggle(toggle: InserterToggleProps) {
  return <AddBlockButton {...toggle} />;
}

function AddBlockButton({ disabled, useExpandedMode, onToggle, onLongPress }: InserterToggleProps) {
  const styles = useStyles();
  const wide = useExpandedMode && {
    customContainerStyles: styles.wide,
    fixedRatio: false,
  };
  return (
    <ToolbarButton
      extraProps={{
        hint: __('Double tap to add a block'),
        testID: 'add-block-button',
        onLongPress,
        ...wide,
      }}
      icon={
        <Icon
          color={useExpandedMode ? styles.label.color : styles.wide.backgroundColor}
          icon={useExpandedMode ? glyphs.plus : glyphs.plusCircleFilled}
        />
      }
      isDisabled={disabled}
      onClick={onToggle}
      title={_x('Add block', 'Generic label for block inserter button')}
    >
      {useExpandedMode && (
        <Text style={[styles.label, !hasTranslation('Add blocks') && styles.inEnglish]}>
          {__('Add blocks')}
        </Text>
      )}
    </ToolbarButton>
  );
}

const useStyles = createStyles((colors) => ({
  wide: {
    margin: 8,
    paddingVertical: 6,
    paddingStart: 12,
    paddingEnd: 16,
    borderRadius: 22,
    backgroundColor: colors.action,
  },
  label: {
    fontWeight: '500',
    textAlign: 'center',
    color: colors.onAction,
  },
  /** Other languages have no capitals within a phrase. */
  inEnglish: { textTransform: 'capitalize' },
}));
