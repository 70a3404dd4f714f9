export { type Notice, type NoticeOptions, noticesStore } from './notices';
