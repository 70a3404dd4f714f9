import { useCallback } from 'react';
import { View } from 'react-native';
import { Button, useControlsInSight } from '@/controls';
import { blockEditorStore, useBlockEditContext } from '@/document';
import { glyphs, Icon } from '@/icons';
import { Inserter, type InserterToggleProps } from '@/inserter';
import { _x, useRegistry } from '@/platform';
import { createStyles, isTextFocused } from '@/platform/device';

interface ButtonBlockAppenderProps {
  /** Has the marker of the place stand there while the list of blocks is open. */
  readonly showSeparator?: boolean;
  /** Without a box around it. */
  readonly isFloating?: boolean;
  /** In place of the list of blocks: adds the one kind that fits. */
  readonly onAddBlock?: () => void;

  // For plug-ins alone.
  readonly isToggle?: boolean;
}

/** In points: just below the buttons of the last block in the container. */
const nearby = 76;

/** The "+" at the end of a container. Nothing shows where no block can be added. */
export function ButtonBlockAppender({ showSeparator, ...props }: ButtonBlockAppenderProps) {
  const { clientId } = useBlockEditContext();
  return (
    <Inserter
      isAppender
      renderToggle={(toggle) => <AppenderButton {...props} {...toggle} clientId={clientId!} />}
      rootClientId={clientId ?? undefined}
      showSeparator={showSeparator}
    />
  );
}

interface AppenderButtonProps extends ButtonBlockAppenderProps, InserterToggleProps {
  readonly clientId: string;
}

function AppenderButton(props: AppenderButtonProps) {
  const { clientId, isFloating = false, onAddBlock, isOpen, disabled, onToggle } = props;
  const styles = useStyles();
  const { isBlockSelected, hasSelectedInnerBlock } = useRegistry().select(blockEditorStore);
  const getReach = useCallback(
    (isNewByTouch: boolean) => {
      const isInUse = isBlockSelected(clientId) || hasSelectedInnerBlock(clientId, true);
      return isInUse && (!isNewByTouch || isTextFocused()) ? nearby : 0;
    },
    [clientId, hasSelectedInnerBlock, isBlockSelected],
  );
  const controls = useControlsInSight(getReach);
  return (
    <View {...controls}>
      <Button
        aria-expanded={isOpen}
        disabled={disabled}
        fixedRatio={false}
        label={_x('Add block', 'Generic label for block inserter button')}
        onClick={onAddBlock ?? onToggle}
        testID="appender-button"
      >
        <View style={[styles.box, !isFloating && styles.frame]}>
          <View style={styles.badge}>
            <Icon color={styles.glyph.color} icon={glyphs.plus} size={20} />
          </View>
        </View>
      </Button>
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  box: { alignItems: 'center', justifyContent: 'center', padding: 9, borderRadius: 4 },
  frame: { flexGrow: 1, borderWidth: 1, borderColor: colors.line, backgroundColor: colors.ground },
  badge: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.badge,
  },
  glyph: { color: colors.onBadge },
}));
