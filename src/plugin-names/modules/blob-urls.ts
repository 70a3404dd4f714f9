export { revokeBlobURL } from '@/blocks/shared/blob-urls';
