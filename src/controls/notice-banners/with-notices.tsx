import { useState } from 'react';
import type { Notice } from '@/notices';
import { createHigherOrderComponent } from '@/platform';
import { NoticeBanners } from './notice-list';

type PrivateNotice = Pick<Notice, 'id' | 'status' | 'content'>;

let lastId = 0;

/**
 * Gives a component notices of its own: `noticeList`, `noticeOperations` to change it, and
 * `noticeUI`, which shows them or is false.
 */
export const withNotices = createHigherOrderComponent(
  (Component) => (props) => {
    const [noticeList, setNoticeList] = useState<readonly PrivateNotice[]>([]);
    const [noticeOperations] = useState(() => {
      const createNotice = (notice: Omit<PrivateNotice, 'id'> & Partial<PrivateNotice>) => {
        const id = notice.id ?? `private${++lastId}`;
        setNoticeList((notices) => [...notices, { ...notice, id }]);
      };
      return {
        createNotice,
        createErrorNotice: (content: string) => createNotice({ status: 'error', content }),
        removeNotice: (id: string) =>
          setNoticeList((notices) => notices.filter((notice) => notice.id !== id)),
        removeAllNotices: () => setNoticeList([]),
      };
    });
    const noticeUI = noticeList.length > 0 && (
      <NoticeBanners notices={noticeList} onNoticeHidden={noticeOperations.removeNotice} />
    );
    return (
      <Component
        {...props}
        noticeList={noticeList}
        noticeOperations={noticeOperations}
        noticeUI={noticeUI}
      />
    );
  },
  'withNotices',
);
