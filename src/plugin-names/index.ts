// One namespace for each package that plug-ins import from: `blockEditor.store`, `editor.store`.

export * as blockEditor from './block-editor';
export * as controls from './controls';
export * as coreData from './core-data';
export * as editor from './editor';
export * as icons from './icons';
export * as keycodes from './keycodes';
export * as layoutGrid from './layout-grid';
export * as layoutGridColumn from './layout-grid-column';
export * as pictavel from './pictavel';
export * as reusableBlocks from './reusable-blocks';
export * as richText from './rich-text';
export * as translation from './translation';
export * as vantrel from './vantrel';
export * as viewport from './viewport';

// Single modules of the packages: what plug-ins know of them and the editor itself doesn't use.

export * as adminBar from './modules/admin-bar';
export * as autocomplete from './modules/autocomplete';
export * as blobUrls from './modules/blob-urls';
export * as blockMover from './modules/block-mover';
export * as blockStyle from './modules/block-style';
export * as borders from './modules/borders';
export * as camelCase from './modules/camel-case';
export * as colorPanel from './modules/color-panel';
export * as colorScheme from './modules/color-scheme';
export * as columns from './modules/columns';
export * as connection from './modules/connection';
export * as connectionStore from './modules/connection-store';
export * as cssUnits from './modules/css-units';
export * as duotone from './modules/duotone';
export * as editorEdits from './modules/editor-edits';
export * as focalPoint from './modules/focal-point';
export * as focusReturn from './modules/focus-return';
export * as gradients from './modules/gradients';
export * as hostCalls from './modules/host-calls';
export * as imageService from './modules/image-service';
export * as inserterSection from './modules/inserter-section';
export * as latestPosts from './modules/latest-posts';
export * as layoutGridModel from './modules/layout-grid';
export * as listItem from './modules/list-item';
export * as reelcasterConnection from './modules/reelcaster-connection';
export * as reelcasterStore from './modules/reelcaster-store';
export * as reelcasterUrl from './modules/reelcaster-url';
export * as samplePost from './modules/sample-post/sample-post';
export * as sheetNavigation from './modules/sheet-navigation';
export * as siteSaving from './modules/site-saving';
export * as spacing from './modules/spacing';
export * as storedBlock from './modules/stored-block';
export * as stylePaths from './modules/style-paths';
