// The links to the post and its preview in the bar that a site lays over its pages.

export const VIEW_AS_LINK_SELECTOR = '#qz-admin-bar-view a';
export const VIEW_AS_PREVIEW_LINK_SELECTOR = '#qz-admin-bar-preview a';
