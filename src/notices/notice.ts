export type NoticeStatus = 'success' | 'info' | 'error' | 'warning';

export interface NoticeAction {
  readonly label: string;
  readonly url?: string;
}

/** A short message to the user. */
export interface Notice {
  readonly id: string;
  readonly status: NoticeStatus | (string & {});
  readonly content: string;
  /** The content, or null when the notice was made with `speak` false. */
  readonly spokenMessage: string | null;
  readonly __unstableHTML?: unknown;
  readonly isDismissible: boolean;
  readonly actions: readonly NoticeAction[];
  /** "default" or "snackbar". */
  readonly type: string;
  readonly icon: unknown;
  readonly explicitDismiss: boolean;
  readonly onDismiss?: () => void;
}
