export {
  type Notice,
  type NoticeAction,
  type NoticeOptions,
  type NoticeStatus,
  store,
} from './notices';
