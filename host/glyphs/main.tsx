/*
 * Draws a page of pictures to look over by eye: the editor's own glyphs, the plug-in's icons, the
 * social services and the help pictures. The first three kinds come once for the light scheme and
 * once for the dark one, passed down as a property. The names come from the imported collections,
 * so a new glyph or service shows up by itself; the help pictures are listed by hand.
 */
import { isValidElement } from 'react';
import { createRoot } from 'react-dom/client';
import { coreBlocks, getColorsBySite, getIconBySite } from '@/blocks';
import { type Glyph, type GlyphName, glyphs, HelpPicture, Icon, mediaGlyphs } from '@/icons';
import * as vantrelIcons from '@/icons/vantrel';
import { usePreferredColorScheme } from '@/platform/device';
import './glyphs.css';

/**
 * The section carries the scheme as data-scheme. The glyphs and the plug-in's icons get it
 * directly too, while the services' icons get a colour instead.
 */
interface SheetProps {
  readonly scheme: 'light' | 'dark';
}

/** All glyphs side by side, in both schemes: as they are on a phone, and larger to judge them. */
const Sheet = ({ scheme }: SheetProps) => (
  <section data-scheme={scheme}>
    {Object.entries({ ...glyphs, ...mediaGlyphs }).map(([name, glyph]) => (
      <figure key={name}>
        {[48, 24, 16].map((size) => (
          <Icon colorScheme={scheme} icon={glyph} key={size} size={size} />
        ))}
        <figcaption>{name}</figcaption>
      </figure>
    ))}
  </section>
);

/**
 * Takes out what the loop below can't draw: the logo is rendered as a component of its own at the
 * end, and the styles are no picture. Whatever else the module exports has to be one of the forms
 * handled there.
 */
const { GooglePhotosLogo, socialIconStyles: _, ...vantrelPictures } = vantrelIcons;

/** The icons of the Vantrel plug-in, in whatever form it has them. */
const VantrelIcons = ({ scheme }: SheetProps) => (
  <section data-scheme={scheme}>
    {Object.entries(vantrelPictures).map(([name, picture]) => {
      // An icon is either the picture itself or an object that holds it under src, with its colour
      // as foreground. It has to be unwrapped first, as the next steps look at the picture alone.
      const icon = 'src' in picture ? picture.src : picture;
      const color = 'src' in picture ? picture.foreground : null;
      // What is no element yet is taken for a function component and called with empty properties,
      // which gives the element to draw.
      const drawing = (isValidElement(icon) ? icon : icon({})) as Glyph;
      return (
        <figure key={name}>
          {[48, 24, 16].map((size) => (
            <Icon
              color={color ?? undefined}
              colorScheme={scheme}
              icon={drawing}
              key={size}
              size={size}
            />
          ))}
          <figcaption>{name}</figcaption>
        </figure>
      );
    })}
    <figure>
      <GooglePhotosLogo />
      <figcaption>GooglePhotosLogo</figcaption>
    </figure>
  </section>
);

/** The social services in the colours of their brands. */
const Services = ({ scheme }: SheetProps) => (
  <section data-scheme={scheme}>
    {coreBlocks['core/social-link']!.settings.variations!.map(({ name }) => (
      <figure key={name}>
        <div className="service" style={getColorsBySite(name)}>
          <Icon
            color={getColorsBySite(name).color}
            icon={glyphs[getIconBySite(name) as GlyphName]}
          />
        </div>
        <figcaption>{name}</figcaption>
      </figure>
    ))}
  </section>
);

/**
 * The literal types let the compiler check each name against those that HelpPicture knows.
 */
const helpPictures = [
  'blockLayoutCollage',
  'richText',
  'embedMedia',
  'buildLayouts',
  'add',
  'dragAndDrop',
  'move',
  'options',
  'settings',
] as const;

/** In the scheme of the browser. */
const Help = () => (
  <section className="help" data-scheme={usePreferredColorScheme()}>
    {helpPictures.map((name) => (
      <figure key={name}>
        <HelpPicture name={name} />
        <figcaption>{name}</figcaption>
      </figure>
    ))}
  </section>
);

// Help stands here once, since it follows the browser's scheme and takes none from outside.
createRoot(document.body).render(
  <>
    <Sheet scheme="light" />
    <Sheet scheme="dark" />
    <VantrelIcons scheme="light" />
    <VantrelIcons scheme="dark" />
    <Services scheme="light" />
    <Services scheme="dark" />
    <Help />
  </>,
);
