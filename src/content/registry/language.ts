import equal from 'fast-deep-equal';
import { defaultI18n, dispatch, select } from '@/platform';
import type { BlockStyle, BlockType } from '../blocks/block-type';
import { store } from './store';

const textFields = ['title', 'description', 'keywords', 'styles'] as const;
type Texts = Partial<Pick<BlockType, (typeof textFields)[number]>>;

interface Registration {
  /** As the type was registered with them, before any filter. */
  readonly texts: Texts;
  /** In the present language. */
  readonly read: () => Texts;
}

const registrations = new Map<string, Registration>();

/** Has the type's texts read again whenever the language changes. */
export const followLanguage = (type: BlockType, read: () => Texts): void =>
  void registrations.set(type.name, { texts: type, read });

/**
 * Types are registered once for the process, and a post may be opened in another language later.
 * Every lookup that is remembered hangs on the types, so they are replaced, not changed in place.
 */
defaultI18n.subscribe(() => {
  const renewed: Record<string, BlockType> = {};
  const styles = new Map<BlockStyle, BlockStyle>();
  for (const type of select(store).getBlockTypes()) {
    const registration = registrations.get(type.name);
    if (!registration) continue;
    const texts = registration.read();
    // A text that a filter has replaced stays.
    const changed = textFields.filter(
      (field) =>
        field in texts &&
        type[field] === registration.texts[field] &&
        !equal(texts[field], registration.texts[field]),
    );
    if (changed.length === 0) continue;
    if (changed.includes('styles'))
      for (const [index, style] of texts.styles!.entries())
        styles.set(registration.texts.styles![index], style);
    const kept = Object.fromEntries(changed.map((field) => [field, texts[field]]));
    renewed[type.name] = { ...type, ...kept };
    registrations.set(type.name, { ...registration, texts: { ...registration.texts, ...kept } });
  }
  if (Object.keys(renewed).length > 0) dispatch(store).__unstableReplaceTexts(renewed, styles);
});
