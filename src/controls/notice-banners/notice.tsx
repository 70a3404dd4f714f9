import { useCallback, useEffect, useState } from 'react';
import { Animated, Text, useWindowDimensions, View } from 'react-native';
import type { Notice as NoticeRecord } from '@/notices';
import { createStyles, Touchable } from '@/platform/device';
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
  const styles = useStyles();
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
    <View pointerEvents="box-none" style={[styles.banner, { width }]}>
      <Animated.View style={{ opacity: progress, transform: [{ translateY }] }}>
        <Touchable
          {...keepFocus}
          accessibilityLiveRegion="assertive"
          accessibilityRole="alert"
          onPress={hide}
        >
          <View style={styles.content}>
            <Text numberOfLines={3} style={[styles.text, status === 'error' && styles.error]}>
              {content}
            </Text>
          </View>
        </Touchable>
      </Animated.View>
    </View>
  );
}

/** A browser also blurs what shines through. */
const blur = { backdropFilter: 'blur(10px)' } as object;

const useStyles = createStyles((colors, phone) => ({
  /** It comes from behind its upper edge, and doesn't slide over the application's title bar. */
  banner: { position: 'absolute', overflow: 'hidden' },
  content: {
    paddingHorizontal: 8,
    paddingVertical: 5,
    ...(phone === 'ios'
      ? { ...blur, backgroundColor: colors.noticeOnIOS }
      : { backgroundColor: colors.notice }),
  },
  text: { fontSize: 12, textAlign: 'center', color: colors.noticeText },
  error: { color: colors.error },
}));
