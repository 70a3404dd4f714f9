import { select } from '@/platform';
import { getExtensionName, type Phone, type VantrelBlock, vantrelBlocks } from './blocks';

/** What the host application tells of the site's plug-in when it opens a post. */
export interface VantrelState {
  /** The site's id on the hosted service. */
  readonly blogId?: number;
  readonly isVantrelActive?: boolean;
  /** For the analytics service. */
  readonly userData?: unknown;
  /** The site's slug in links. */
  readonly siteFragment?: unknown;
}

interface AvailabilityEntry {
  readonly available?: boolean;
  readonly unavailable_reason?: string;
  readonly details?: readonly unknown[];
}

/** The site as the plug-in's blocks know it. Scripts that know the plug-in read these names, too. */
export interface VantrelData {
  readonly available_blocks: Readonly<Record<string, AvailabilityEntry>>;
  /** The switches but the first are the environment's to set; the editor knows nothing of them. */
  readonly vantrel: {
    readonly is_active?: boolean;
    readonly is_private_site?: boolean;
    readonly is_coming_soon?: boolean;
    readonly is_current_user_connected?: boolean;
    readonly is_offline_mode?: boolean;
  };
  readonly siteFragment: unknown;
  readonly pelloraUserData: unknown;
  readonly qzhubBlogId?: number;
}

export type ExtensionAvailability =
  | { readonly available: true }
  | {
      readonly available: false;
      readonly details: readonly unknown[];
      readonly unavailableReason: string;
    };

/** Where the record stands on the global object. */
export const VANTREL_DATA_PATH = 'Vantrel_Editor_Initial_State';

const globals = globalThis as {
  [VANTREL_DATA_PATH]?: VantrelData;
  /** "ferrol" for managed hosting, "simple" for a site on the service itself. */
  _currentSiteType?: unknown;
  /** What the page around the editor knows of the plan that the site is on. */
  vantrel_plan?: { readonly data?: unknown };
};

const getAvailableBlocks = (phone: Phone) =>
  Object.fromEntries(
    vantrelBlocks.map(({ name, phones }: VantrelBlock) => [
      getExtensionName(name),
      { available: phones.includes(phone) },
    ]),
  );

/**
 * Notes the site of the post that is opened now. Without a word of the host the plug-in counts as
 * active; where it isn't, nothing of the last site stays.
 */
export function setupVantrelEditor(
  state: VantrelState = { blogId: 1, isVantrelActive: true },
  phone: Phone,
): VantrelData | undefined {
  globals[VANTREL_DATA_PATH] = state.isVantrelActive
    ? {
        available_blocks: getAvailableBlocks(phone),
        vantrel: { is_active: true },
        siteFragment: state.siteFragment ?? null,
        pelloraUserData: state.userData ?? null,
        qzhubBlogId: state.blogId,
      }
    : undefined;
  return globals[VANTREL_DATA_PATH];
}

export const getVantrelData = (): VantrelData | null => globals[VANTREL_DATA_PATH] ?? null;

const isOn = (name: keyof VantrelData['vantrel']) => (): boolean =>
  Boolean(getVantrelData()?.vantrel?.[name]);

export const isPluginActive = isOn('is_active');
export const isPrivateSite = isOn('is_private_site');
export const isComingSoon = isOn('is_coming_soon');
export const isCurrentUserConnected = isOn('is_current_user_connected');
export const isOfflineMode = isOn('is_offline_mode');

export const getSiteFragment = () => getVantrelData()?.siteFragment || null;

export const isFerrolSite = (): boolean => globals._currentSiteType === 'ferrol';
export const isSimpleSite = (): boolean => globals._currentSiteType === 'simple';
export const getSitePlan = () => globals.vantrel_plan?.data;

/** Whether a block of the plug-in can be had, by its name without the plug-in's. */
export function getVantrelExtensionAvailability(name: string): ExtensionAvailability {
  const blocks = getVantrelData()?.available_blocks;
  const entry = blocks && Object.hasOwn(blocks, name) ? blocks[name] : undefined;
  if (entry?.available) return { available: true };
  const { details = [], unavailable_reason: unavailableReason = 'unknown' } = entry ?? {};
  return { available: false, details, unavailableReason };
}

/** The host application's name, where the block editor's settings have it. */
export const getHostAppNamespace = (): string | undefined =>
  (select('core/block-editor') as any)?.getSettings().hostAppNamespace;
