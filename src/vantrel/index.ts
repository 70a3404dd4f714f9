export { extensionLists } from './extension-lists';
export { getIconColor } from './icon-color';
export { palette } from './palette';
export {
  type ExtensionAvailability,
  getHostAppNamespace,
  getSiteFragment,
  getSitePlan,
  getVantrelData,
  getVantrelExtensionAvailability,
  isComingSoon,
  isCurrentUserConnected,
  isFerrolSite,
  isOfflineMode,
  isPluginActive,
  isPrivateSite,
  isSimpleSite,
  isVantrelBlock,
  setupVantrelEditor,
  VANTREL_DATA_PATH,
  type VantrelData,
  type VantrelState,
} from './site';
