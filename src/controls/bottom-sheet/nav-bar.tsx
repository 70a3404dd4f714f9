import { Children, type ReactNode } from 'react';
import { Text, View } from 'react-native';
import { type Glyph, glyphs, Icon, Path, SVG } from '@/icons';
import { __, isRTL } from '@/platform';
import { createStyles, isIOS, Touchable, useColors } from '@/platform/device';

/** The row at the top of a sheet's sub-screen: a way back, a heading, at times a way to apply. */
export function NavBar({ children }: { readonly children?: ReactNode }) {
  const styles = useStyles();
  return (
    <View style={styles.bar}>
      {children}
      {Children.count(children) < 3 && <View style={styles.emptySide} />}
    </View>
  );
}

interface SideProps {
  readonly isEnd?: boolean;
  readonly children?: ReactNode;
}

function Side({ isEnd, children }: SideProps) {
  const styles = useStyles();
  return <View style={[styles.side, isEnd && styles.end]}>{children}</View>;
}

interface ActionProps {
  readonly onPress: () => void;
}

interface ActionButtonProps extends ActionProps {
  readonly accessibilityLabel: string;
  readonly accessibilityHint: string;
  readonly children: ReactNode;
}

const ActionButton = (props: ActionButtonProps) => (
  <Touchable accessibilityRole="button" {...props} style={useStyles().action} />
);

function ActionText({ children }: { readonly children: string }) {
  return (
    <Text maxFontSizeMultiplier={2} style={useStyles().text}>
      {children}
    </Text>
  );
}

function ApplyButton({ onPress }: ActionProps) {
  return (
    <Side isEnd>
      <ActionButton
        accessibilityHint={__('Applies the setting')}
        accessibilityLabel={__('Apply')}
        onPress={onPress}
      >
        {isIOS() ? <ActionText>{__('Apply')}</ActionText> : <Icon icon={glyphs.check} size={24} />}
      </ActionButton>
    </Side>
  );
}

interface LeadingButtonProps extends ActionProps {
  readonly icon?: ReactNode;
  readonly text?: string;
}

const LeadingButton = ({ onPress, icon, text }: LeadingButtonProps) => (
  <Side>
    <ActionButton
      accessibilityHint={__('Navigates to the previous content sheet')}
      accessibilityLabel={__('Go back')}
      onPress={onPress}
    >
      {icon}
      {text && <ActionText>{text}</ActionText>}
    </ActionButton>
  </Side>
);

function AndroidIcon({ icon }: { readonly icon: Glyph }) {
  return <Icon color={useColors().pageArrow} icon={icon} size={24} />;
}

function Chevron() {
  const { action: color } = useColors();
  const styles = useStyles();
  return (
    <View style={[styles.chevron, isRTL() && styles.mirrored]}>
      <SVG color={color} fill="none" height={21} viewBox="0 0 12 21" width={12}>
        <Path
          d="M10.6 1.4 1.7 10.5 10.6 19.6"
          stroke={color}
          strokeLinecap="round"
          strokeLinejoin="round"
          strokeWidth={2.4}
        />
      </SVG>
    </View>
  );
}

const BackButton = ({ onPress }: ActionProps) =>
  isIOS() ? (
    <LeadingButton icon={<Chevron />} onPress={onPress} text={__('Back')} />
  ) : (
    <LeadingButton
      icon={<AndroidIcon icon={isRTL() ? glyphs.arrowRight : glyphs.arrowLeft} />}
      onPress={onPress}
    />
  );

interface DismissButtonProps extends ActionProps {
  /** On iOS, in place of "Cancel". */
  readonly iosText?: string;
}

const DismissButton = ({ onPress, iosText }: DismissButtonProps) =>
  isIOS() ? (
    <LeadingButton onPress={onPress} text={iosText || __('Cancel')} />
  ) : (
    <LeadingButton icon={<AndroidIcon icon={glyphs.close} />} onPress={onPress} />
  );

function Heading({ children }: { readonly children?: ReactNode }) {
  return (
    <Text accessibilityRole="header" maxFontSizeMultiplier={3} style={useStyles().heading}>
      {children}
    </Text>
  );
}

NavBar.ApplyButton = ApplyButton;
NavBar.BackButton = BackButton;
NavBar.DismissButton = DismissButton;
NavBar.Heading = Heading;

const useStyles = createStyles((colors, phone) => ({
  bar: { flexDirection: 'row', minHeight: 44, alignItems: 'center', alignContent: 'center' },
  side: { flexGrow: 1, alignItems: 'flex-start' },
  /** As wide as most ways back, so that the heading stands in the middle. */
  emptySide: { flexGrow: 1, width: phone === 'ios' ? 76 : 56 },
  end: { alignItems: 'flex-end' },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    minWidth: 44,
    paddingHorizontal: 16,
  },
  text: { fontSize: 16, color: colors.action },
  chevron: { marginStart: -11, marginEnd: 6 },
  mirrored: { transform: [{ scaleX: -1 }] },
  heading: {
    flexShrink: 1,
    fontSize: 16,
    fontWeight: '600',
    textAlign: 'center',
    color: colors.pageTitle,
  },
}));
