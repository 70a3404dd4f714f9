/** The plug-in's blocks that this editor knows, by how far they are. A block may be in several. */
export const extensionLists: Readonly<Record<string, readonly string[]>> = {
  production: ['contact-info', 'story', 'tiled-gallery', 'reelcaster/video'],
  /** Blocks whose titles say that they are new. */
  beta: [],
  experimental: [],
  'no-post-editor': ['contact-info', 'tiled-gallery'],
};
