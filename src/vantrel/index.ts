export {
  extensionLists,
  getExtensionName,
  isVantrelBlock,
  type VantrelBlockName,
  vantrelBlocks,
} from './blocks';
export { getIconColor } from './icon-color';
export { palette } from './palette';
export {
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
  setupVantrelEditor,
  VANTREL_DATA_PATH,
  type VantrelData,
  type VantrelState,
} from './site';
