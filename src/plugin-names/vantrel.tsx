// What the blocks of the Vantrel plug-in take from the module that its extensions share.

import { createHigherOrderComponent, type Wrapper } from '@/platform';

export {
  getHostAppNamespace,
  getSiteFragment,
  getVantrelData,
  getVantrelExtensionAvailability,
  isComingSoon,
  isCurrentUserConnected,
  isFerrolSite,
  isPrivateSite,
  isSimpleSite,
  VANTREL_DATA_PATH,
} from '@/vantrel';
export { useAnalytics } from '@/vantrel/connection/use-analytics';
export { useModuleStatus } from '@/vantrel/connection/use-module-status';

/** Marks the blocks of one type as warnings that can be used all the same. */
export const withHasWarningIsInteractiveClassNames = (blockName: string): Wrapper =>
  createHigherOrderComponent(
    (Component) => (props) => {
      const isMarked = props.name === blockName;
      return (
        <Component
          {...props}
          className={isMarked ? 'has-warning is-interactive' : props.className}
        />
      );
    },
    'withHasWarningIsInteractiveClassNames',
  );
