import { colord, extend } from 'colord';
import a11y from 'colord/plugins/a11y';
import names from 'colord/plugins/names';
import { __ } from '@/platform';

extend([a11y, names]);

/** What to do about two colours that are hard to read together; nothing for others. */
export function getContrastAdvice(
  text: string,
  background: string,
  isLarge: boolean,
): string | undefined {
  const [front, ground] = [colord(text), colord(background)];
  const isOpaque = [front, ground].every((color) => color.isValid() && color.alpha() === 1);
  if (!isOpaque || front.isReadable(ground, { size: isLarge ? 'large' : 'normal' }))
    return undefined;
  return ground.brightness() < front.brightness()
    ? __(
        'This color combination may be hard for people to read. Try using a darker background color and/or a brighter text color.',
      )
    : __(
        'This color combination may be hard for people to read. Try using a brighter background color and/or a darker text color.',
      );
}
