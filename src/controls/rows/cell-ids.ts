/** What a control with a row of its own is told by plug-ins alone. */
export interface ControlProps {
  /** Tells controls of one kind apart. */
  readonly instanceId?: number | string;
  readonly className?: string;
  readonly hideLabelFromVision?: boolean;
}

/** Ties the row's input to the explanation below it. */
export function getCellIds(
  kind: string,
  { instanceId, help }: ControlProps & { readonly help?: unknown },
): { readonly id?: string; readonly 'aria-describedby'?: string } {
  if (instanceId === undefined) return {};
  const id = `inspector-${kind}-control-${instanceId}`;
  return { id, 'aria-describedby': help ? `${id}__help` : undefined };
}
