export { announce as announceNotice } from '@/platform/device';
