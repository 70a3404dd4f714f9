import { type ActionsOf, createReduxStore, type Reducer, register } from '@/platform';

export type NoticeStatus = 'success' | 'info' | 'error' | 'warning';

export interface NoticeAction {
  readonly label: string;
  readonly url?: string;
}

/** A short message to the person. */
export interface Notice {
  readonly id: string;
  readonly status: NoticeStatus | (string & {});
  readonly content: string;
  /** The content, or null when the notice was made with `speak` false. */
  readonly spokenMessage: string | null;
  readonly __unstableHTML?: unknown;
  readonly isDismissible: boolean;
  readonly actions: readonly NoticeAction[];
  /** How the notice is shown: "default" or "snackbar". */
  readonly type: string;
  readonly icon: unknown;
  readonly explicitDismiss: boolean;
  readonly onDismiss?: () => void;
}

export const DEFAULT_CONTEXT = 'global';
export const DEFAULT_STATUS = 'info';

export interface NoticeOptions
  extends Partial<Omit<Notice, 'status' | 'content' | 'spokenMessage'>> {
  /** Name of the place where the notice is shown. */
  readonly context?: string;
  /** Whether the message is spoken; true when absent. Banners are announced all the same. */
  readonly speak?: boolean;
}

/** The notices by context, oldest first. */
type State = Readonly<Record<string, readonly Notice[]>>;

type StoreAction = ActionsOf<{
  CREATE_NOTICE: { readonly context: string; readonly notice: Notice };
  REMOVE_NOTICE: { readonly context: string; readonly id: string };
}>;

/**
 * Makes a reducer for a map of parts of one that is for a single part. A property of the action has
 * the key of the part.
 */
export const onSubKey =
  <Key extends string>(key: Key) =>
  <Part, Known extends { readonly [Name in Key]: string }>(
    reducer: Reducer<Part, Known>,
  ): Reducer<Readonly<Record<string, Part>>, Known> =>
  (state = {}, action) => {
    // Every store hears of every action, so the property may be missing.
    const name: string | undefined = action[key];
    if (name === undefined) return state;
    const part = reducer(state[name], action);
    return part === state[name] ? state : { ...state, [name]: part };
  };

function notices(state: readonly Notice[] = [], action: StoreAction): readonly Notice[] {
  const without = (id: string) => state.filter((notice) => notice.id !== id);
  if (action.type === 'CREATE_NOTICE') return [...without(action.notice.id), action.notice];
  return action.type === 'REMOVE_NOTICE' ? without(action.id) : state;
}

let lastNumber = 0;

/** Makes a notice, in the place of a former one with the same id. */
export function createNotice(
  status: Notice['status'] = DEFAULT_STATUS,
  content?: unknown,
  options: NoticeOptions = {},
): StoreAction {
  const {
    context = DEFAULT_CONTEXT,
    id = `${context}${++lastNumber}`,
    speak = true,
    isDismissible = true,
    actions = [],
    type = 'default',
    icon = null,
    explicitDismiss = false,
    __unstableHTML,
    onDismiss,
  } = options;
  const text = String(content);
  const notice: Notice = {
    id,
    status,
    content: text,
    spokenMessage: speak ? text : null,
    __unstableHTML,
    isDismissible,
    actions,
    type,
    icon,
    explicitDismiss,
    onDismiss,
  };
  return { type: 'CREATE_NOTICE', context, notice };
}

const creatorOf = (status: NoticeStatus) => (content: unknown, options?: NoticeOptions) =>
  createNotice(status, content, options);

const none: readonly Notice[] = [];

export const noticesStore = createReduxStore('core/notices', {
  reducer: onSubKey('context')(notices),
  actions: {
    createNotice,
    createSuccessNotice: creatorOf('success'),
    createInfoNotice: creatorOf('info'),
    createErrorNotice: creatorOf('error'),
    createWarningNotice: creatorOf('warning'),
    removeNotice: (id: string, context = DEFAULT_CONTEXT): StoreAction => ({
      type: 'REMOVE_NOTICE',
      id,
      context,
    }),
  },
  selectors: {
    getNotices: (state: State, context = DEFAULT_CONTEXT): readonly Notice[] =>
      state[context] ?? none,
  },
});

register(noticesStore);
