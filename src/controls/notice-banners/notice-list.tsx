import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { noticesStore } from '@/notices';
import { useDispatch, useSelect } from '@/platform';
import { Notice, type ShownNotice } from './notice';

/** A notice made again under its former id is a new banner: it has its whole time before it. */
function createKeys() {
  const keys = new WeakMap<ShownNotice, number>();
  let last = 0;
  return (notice: ShownNotice) => {
    if (!keys.has(notice)) keys.set(notice, ++last);
    return keys.get(notice);
  };
}

interface NoticeListProps {
  /** How far down they begin, where a bar stands above them. */
  readonly top?: number;
}

interface NoticeBannersProps extends NoticeListProps {
  readonly notices: readonly ShownNotice[];
  readonly onNoticeHidden: (id: string) => void;
}

/** Banners at the top of the view around them, the newest above the others. */
export function NoticeBanners({ notices, onNoticeHidden, top = 0 }: NoticeBannersProps) {
  const [keyOf] = useState(createKeys);
  if (!notices.length) return null;
  return (
    <View style={[styles.list, { top }]}>
      {notices.map((notice) => (
        <Notice key={keyOf(notice)} {...notice} onNoticeHidden={onNoticeHidden} />
      ))}
    </View>
  );
}

/** The notices for the whole screen. */
export function NoticeList({ top }: NoticeListProps) {
  const notices = useSelect((select) => select(noticesStore).getNotices(), []);
  const { removeNotice } = useDispatch(noticesStore);
  return <NoticeBanners notices={notices} onNoticeHidden={removeNotice} top={top} />;
}

const styles = StyleSheet.create({
  list: { position: 'absolute', alignSelf: 'center', alignItems: 'center', zIndex: 102 },
});
