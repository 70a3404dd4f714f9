export { followUploads } from './follow-uploads';
export { namesPhoneFile, withUploadedFiles } from './phone-files';
export * from './uploads';
