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

interface NoticeBannersProps {
  readonly notices: readonly ShownNotice[];
  readonly onNoticeHidden: (id: string) => void;
}

/** Banners at the top of the view around them, the newest above the others. */
export function NoticeBanners({ notices, onNoticeHidden }: NoticeBannersProps) {
  const [keyOf] = useState(createKeys);
  if (!notices.length) return null;
  return (
    <View style={styles.list}>
      {notices.map((notice) => (
        <Notice key={keyOf(notice)} {...notice} onNoticeHidden={onNoticeHidden} />
      ))}
    </View>
  );
}

/** The notices for the whole screen. */
export function NoticeList() {
  const notices = useSelect((select) => select(noticesStore).getNotices(), []);
  const { removeNotice } = useDispatch(noticesStore);
  return <NoticeBanners notices={notices} onNoticeHidden={removeNotice} />;
}

const styles = StyleSheet.create({
  list: { position: 'absolute', top: 0, alignSelf: 'center', alignItems: 'center', zIndex: 102 },
});
