import { useEffect } from 'react';
import { Text, View } from 'react-native';
import { glyphs, Icon } from '@/icons';
import { __, speak } from '@/platform';
import { createStyles } from '@/platform/device';
import { getContrastAdvice } from './contrast';

export interface ContrastCheckerProps {
  readonly backgroundColor?: string;
  readonly textColor?: string;

  // For plug-ins alone.
  readonly fallbackBackgroundColor?: string;
  readonly fallbackTextColor?: string;
  /** Points. Large text may be paler. */
  readonly fontSize?: number;
  readonly isLargeText?: boolean;
}

/** Warns of a text colour and a ground that are hard to read together. */
export function ContrastChecker(props: ContrastCheckerProps) {
  const { backgroundColor, textColor, fontSize = 0, isLargeText = fontSize >= 24 } = props;
  const text = textColor || props.fallbackTextColor;
  const background = backgroundColor || props.fallbackBackgroundColor;
  const advice = text && background && getContrastAdvice(text, background, isLargeText);
  return advice ? <Warning colors={`${backgroundColor} ${textColor}`}>{advice}</Warning> : null;
}

interface WarningProps {
  readonly children: string;
  /** The colours that the warning is about: for others it is said again. */
  readonly colors: string;
}

function Warning({ children, colors }: WarningProps) {
  const styles = useStyles();
  // biome-ignore lint/correctness/useExhaustiveDependencies: said again for other colours
  useEffect(() => {
    // A finger that drags goes through many colours.
    const timer = setTimeout(
      () => speak(__('This color combination may be hard for people to read.')),
      300,
    );
    return () => clearTimeout(timer);
  }, [colors]);
  return (
    <View style={styles.row}>
      <Icon color={styles.text.color} icon={glyphs.warning} style={styles.glyph} />
      <Text style={styles.text}>{children}</Text>
    </View>
  );
}

const useStyles = createStyles((colors) => ({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 8,
  },
  glyph: { marginEnd: 5 },
  text: { flex: 1, fontSize: 11, fontWeight: '500', color: colors.warning },
}));
