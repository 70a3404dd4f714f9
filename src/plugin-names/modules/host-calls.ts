export {
  isInitialColorSchemeDark,
  nativeLoggingHook,
  requestImageUploadCancel,
  sendEventToHost,
} from '@/host-bridge/calls';
