export {
  getAuthority,
  getFilename,
  getFragment,
  getPath,
  getPathAndQueryString,
  getProtocol,
  getQueryString,
} from './parts';
export {
  addQueryArgs,
  buildQueryString,
  getQueryArg,
  getQueryArgs,
  hasQueryArg,
  normalizePath,
  type QueryArgs,
  removeQueryArgs,
} from './query';
export {
  cleanForSlug,
  filterURLForDisplay,
  prependHTTP,
  prependHTTPS,
  safeDecodeURI,
  safeDecodeURIComponent,
} from './text';
export {
  isEmail,
  isURL,
  isValidAuthority,
  isValidFragment,
  isValidPath,
  isValidProtocol,
  isValidQueryString,
} from './validity';
