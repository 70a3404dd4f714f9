import type { ReactNode } from 'react';
import { Text, View } from 'react-native';
import { createStyles, Touchable } from '@/platform/device';

interface TextProps {
  readonly text: string;
}

export const HelpTopicTitle = ({ text }: TextProps) => (
  <Text accessibilityRole="header" style={useStyles().topicTitle}>
    {text}
  </Text>
);

export const HelpDetailBodyText = ({ text }: TextProps) => (
  <Text selectable style={useStyles().body}>
    {text}
  </Text>
);

interface HeadingProps extends TextProps {
  /** Stands before it, marked. */
  readonly badge?: string;
}

export function HelpDetailSectionHeadingText({ text, badge }: HeadingProps) {
  const styles = useStyles();
  return (
    <View style={styles.heading}>
      {badge && <Text style={styles.badge}>{badge}</Text>}
      <Text accessibilityRole="header" selectable style={styles.headingText}>
        {text}
      </Text>
    </View>
  );
}

/** Above rows that belong together. */
export const HelpSectionTitle = ({ children }: { readonly children: string }) => (
  <Text accessibilityRole="header" style={useStyles().sectionTitle}>
    {children}
  </Text>
);

interface SupportButtonProps {
  readonly title: string;
  readonly onPress: () => void;
}

export function HelpGetSupportButton({ title, onPress }: SupportButtonProps) {
  const styles = useStyles();
  return (
    <Touchable accessibilityRole="button" fades onPress={onPress} style={styles.support}>
      <Text style={styles.supportText}>{title}</Text>
    </Touchable>
  );
}

/** Texts stand a little inside; the pictures between them don't. */
export const HelpInset = ({ children }: { readonly children: ReactNode }) => (
  <View style={useStyles().inset}>{children}</View>
);

const useStyles = createStyles((colors, phone) => ({
  inset: { paddingHorizontal: 16, paddingTop: 16 },
  topicTitle: { marginBottom: 16, fontSize: 28, fontWeight: '600', color: colors.pageTitle },
  body: { marginBottom: 16, fontSize: 16, lineHeight: 24, color: colors.pageText },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 16 },
  headingText: { flexShrink: 1, fontSize: 16, fontWeight: '700', color: colors.pageTitle },
  badge: {
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 6,
    overflow: 'hidden',
    fontSize: 12,
    fontWeight: '500',
    color: colors.onNews,
    backgroundColor: colors.news,
  },
  sectionTitle: {
    marginTop: 24,
    marginBottom: 16,
    fontSize: 16,
    fontWeight: '600',
    color: colors.pageTitle,
  },
  support: {
    minHeight: 48,
    marginHorizontal: 4,
    marginVertical: 8,
    padding: phone === 'ios' ? 12 : 8,
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: phone === 'ios' ? 8 : 4,
    borderColor: colors.rule,
  },
  supportText: {
    fontSize: 16,
    fontWeight: '600',
    textAlign: 'center',
    color: colors.pageTitle,
  },
}));
