import { useCallback, useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import type { Notice as NoticeRecord } from '@/notices';
import { usePhone, usePreferredColorScheme } from '@/platform/device';
import { keepFocus } from '../button/keep-focus';
import { easeOut } from '../motion/ease-out';
import { announceNotice } from './announce-notice';

/** Long enough to read a line. */
const stay = 3000;

export type ShownNotice = Pick<NoticeRecord, 'id' | 'status' | 'content'>;

export interface NoticeProps extends ShownNotice {
  /** Called once the banner has gone; without it, it stays. */
  readonly onNoticeHidden?: (id: string) => void;
}

/** A banner that slides in at the top and goes by itself, or when it is tapped. */
export function Notice({ id, status, content, onNoticeHidden }: NoticeProps) {
  const { width } = useWindowDimensions();
  const scheme = usePreferredColorScheme();
  const phone = usePhone();
  const [progress] = useState(() => new Animated.Value(0));

  const hide = useCallback(
    () => easeOut(progress, 0, { duration: 150 }, () => onNoticeHidden?.(id)),
    [progress, onNoticeHidden, id],
  );
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>;
    easeOut(progress, 1, { duration: 300 }, () => {
      if (onNoticeHidden) timer = setTimeout(hide, stay);
    });
    return () => {
      progress.stopAnimation();
      clearTimeout(timer);
    };
  }, [progress, hide, onNoticeHidden]);

  useEffect(() => announceNotice(content), [content]);

  const translateY = progress.interpolate({ inputRange: [0, 1], outputRange: [-24, 0] });
  return (
    <Animated.View
      style={[styles.banner, { width, opacity: progress, transform: [{ translateY }] }]}
    >
      <Pressable
        {...keepFocus}
        accessibilityLiveRegion="assertive"
        accessibilityRole="alert"
        onPress={hide}
      >
        <View style={[styles.content, backgrounds[phone][scheme]]}>
          <Text
            numberOfLines={3}
            style={[styles.text, (status === 'error' ? errorColors : textColors)[scheme]]}
          >
            {content}
          </Text>
        </View>
      </Pressable>
    </Animated.View>
  );
}

/** On iOS what lies below shines through; a browser blurs it, too. */
const blur = { backdropFilter: 'blur(10px)' } as object;
const backgrounds = {
  android: { light: { backgroundColor: '#f4f4f4' }, dark: { backgroundColor: '#2a2a2a' } },
  ios: {
    light: { ...blur, backgroundColor: 'rgba(255, 255, 255, 0.9)' },
    dark: { ...blur, backgroundColor: 'rgba(42, 42, 42, 0.9)' },
  },
};
const textColors = { light: { color: '#212121' }, dark: { color: '#fff' } };
const errorColors = { light: { color: '#d63638' }, dark: { color: '#f86368' } };

const styles = StyleSheet.create({
  banner: { position: 'absolute' },
  content: { paddingHorizontal: 8, paddingVertical: 5 },
  text: { fontSize: 12, textAlign: 'center' },
});
