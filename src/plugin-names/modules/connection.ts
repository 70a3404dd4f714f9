export { useConnection } from '@/vantrel/connection/use-connection';
