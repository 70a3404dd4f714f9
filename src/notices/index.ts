export type { Notice, NoticeAction, NoticeStatus } from './notice';
export { type NoticeOptions, store } from './store';
