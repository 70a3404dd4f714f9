// What the blocks of the Vantrel plug-in take from the module that its extensions share.

import { applyFilters, createHigherOrderComponent, hasFilter, type Wrapper } from '@/platform';
import { getVantrelExtensionAvailability } from '@/vantrel';

declare module '@/platform/hooks' {
  interface HookTypes {
    /**
     * For whoever has a registry of the editor's plug-ins: registers one there, and gives what the
     * registry answers.
     */
    'vantrel.registerPlugin': (answer: unknown, name: string, settings: object) => unknown;
  }
}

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

/**
 * Registers what an extension adds to the editor around the blocks. False where the site hasn't got the
 * extension, or nobody has a registry.
 */
export const registerVantrelPlugin = (extension: string, settings: object): unknown =>
  getVantrelExtensionAvailability(extension).available &&
  hasFilter('vantrel.registerPlugin') &&
  applyFilters('vantrel.registerPlugin', undefined, `vantrel-${extension}`, settings);
