export {
  type Notice,
  type NoticeAction,
  type NoticeOptions,
  type NoticeStatus,
  noticesStore,
} from './notices';
