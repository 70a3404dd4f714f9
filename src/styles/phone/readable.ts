import { colord, extend } from 'colord';
import a11y from 'colord/plugins/a11y';
import names from 'colord/plugins/names';
import type { ThemeStyles } from '@/document';
import { type Colors, colors } from '@/platform/device';

extend([a11y, names]);

/** The least contrast. Below it even large text can't be made out. */
const leastContrast = 3;

/** Whether text on a colour has to be light; nothing where what lies behind it decides. */
export function needsLightText(ground: string | undefined): boolean | undefined {
  const color = colord(ground ?? '');
  if (!color.isValid() || color.alpha() < 0.5) return undefined;
  return color.isDark() && color.contrast('#fff') >= leastContrast;
}

const canBeReadOn = (ground: string, color = ''): boolean =>
  colord(color).isValid() && colord(color).contrast(ground) >= leastContrast;

/**
 * The theme's styles without a text colour, or a ground, that the theme has alone and that can't be read
 * with the phone's own.
 */
export function withReadableColors(styles: ThemeStyles, phone: Colors): ThemeStyles {
  const { text, background } = styles.color ?? {};
  const isReadable =
    Boolean(text) === Boolean(background) ||
    canBeReadOn(background ?? phone.ground, text ?? phone.written);
  return isReadable ? styles : { ...styles, color: undefined };
}

interface TextColors {
  readonly color?: string;
  readonly linkColor?: string;
}

/**
 * The colours for texts on a ground of their own: the wanted ones where they can be read there, and
 * else those of the scheme, light or dark, that has such a ground.
 */
export function getReadableColors(ground: string, wanted: TextColors) {
  const isLight = needsLightText(ground);
  if (isLight === undefined) return undefined;
  const { written, writtenLink, onDarkCoverHint, onLightCoverHint } =
    colors[isLight ? 'dark' : 'light'];
  const canBeRead = (color?: string) => canBeReadOn(ground, color);
  const color = wanted.color && canBeRead(wanted.color) ? wanted.color : written;
  return {
    color,
    placeholderColor: isLight ? onDarkCoverHint : onLightCoverHint,
    linkColor: [wanted.linkColor, writtenLink].find(canBeRead) ?? color,
  };
}
