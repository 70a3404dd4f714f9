export { ImageBlocksGallery as GalleryEdit } from './image-blocks-gallery';
