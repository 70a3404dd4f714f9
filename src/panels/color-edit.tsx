import { useMemo } from 'react';
import { colorAttributesToStyle, colorStyleToAttributes, useBlockSettings } from '@/styles';
import type { StyledBlockProps } from './block-panels';
import { useHasColorPanel } from './color-gates';
import { ColorPanel } from './color-panel';
import { useTrial } from './trial';

/** The colours of a block whose type has any. */
export function ColorEdit({ name, clientId, attributes, setAttributes }: StyledBlockProps) {
  const { style, textColor, backgroundColor, gradient } = attributes;
  const settings = useBlockSettings(name);
  const value = useMemo(
    () => colorAttributesToStyle({ style, textColor, backgroundColor, gradient }),
    [style, textColor, backgroundColor, gradient],
  );
  const { tryOut, keep } = useTrial(clientId, setAttributes);
  if (!useHasColorPanel(settings)) return null;
  return (
    <ColorPanel
      onChange={(next) => tryOut(colorStyleToAttributes(next))}
      onComplete={keep}
      settings={settings}
      value={value}
    />
  );
}
