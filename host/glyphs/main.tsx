import { createRoot } from 'react-dom/client';
import { glyphs, Icon, mediaGlyphs } from '@/icons';
import './glyphs.css';

/** All glyphs side by side, in both schemes: as they are on a phone, and larger to judge them. */
const Sheet = ({ scheme }: { readonly scheme: 'light' | 'dark' }) => (
  <section data-scheme={scheme}>
    {Object.entries({ ...glyphs, ...mediaGlyphs }).map(([name, glyph]) => (
      <figure key={name}>
        <Icon colorScheme={scheme} icon={glyph} size={48} />
        <Icon colorScheme={scheme} icon={glyph} />
        <figcaption>{name}</figcaption>
      </figure>
    ))}
  </section>
);

createRoot(document.body).render(
  <>
    <Sheet scheme="light" />
    <Sheet scheme="dark" />
  </>,
);
