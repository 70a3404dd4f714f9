import { clsx } from 'clsx';
import { memo, useMemo } from 'react';
import { SandBox } from '@/controls';
import { blockEditorStore } from '@/document';
import type { EmbedPreview } from '@/entities';
import { BlockTouchable } from '@/media';
import { __, sprintf, useSelect } from '@/platform';
import { getSideOfScreen } from '../../edit/side-of-screen';
import {
  getAspectRatio,
  getPhotoHtml,
  getSiteName,
  prepareEmbeddedPage,
  QZ_EMBED_TYPE,
} from '../preview';
import type { EmbedAttributes } from '../saved-form';

/**
 * A script that listens to pages of the platform, which say how high they are to the page around
 * their frame. It listens to nobody else.
 */
const heightOfFrame = `
  const frames = [...document.querySelectorAll('iframe')];
  window.addEventListener('message', ({ data, source }) => {
    const { secret, message, value } = data || {};
    const height = Number(value);
    if (!secret || message !== 'height' || !(height > 0)) return;
    if (!frames.some((frame) => frame.contentWindow === source)) return;
    for (const frame of frames)
      if (frame.dataset.secret === secret && Number(frame.getAttribute('height')) !== height)
        frame.setAttribute('height', height);
    report({ action: 'resize', height });
  });
`;

interface EmbedPreviewViewProps {
  readonly preview: EmbedPreview;
  readonly url: string;
  readonly type?: string;
  readonly className?: string;
  readonly align?: EmbedAttributes['align'];
  readonly isSelected: boolean;
  readonly onPress: () => void;
}

/** The provider's page. It can be looked at, but not used. */
export function EmbedPreviewView(props: EmbedPreviewViewProps) {
  const { preview, url, type, className, align, isSelected, onPress } = props;
  // translators: %s: the name of a site, such as "example.com".
  const title = sprintf(__('Embedded content from %s'), getSiteName(url));
  return (
    <BlockTouchable
      accessibilityLabel={title}
      accessibilityRole="button"
      isSelected={isSelected}
      onPress={onPress}
      style={{ alignItems: getSideOfScreen(align) }}
    >
      <PreviewPage
        className={className}
        isNarrow={align === 'left' || align === 'right'}
        preview={preview}
        title={title}
        type={type}
        url={url}
      />
    </BlockTouchable>
  );
}

interface PreviewPageProps
  extends Pick<EmbedPreviewViewProps, 'preview' | 'url' | 'type' | 'className'> {
  readonly title: string;
  readonly isNarrow: boolean;
}

const narrow = { maxWidth: 360 };

const PreviewPage = memo(function PreviewPage(props: PreviewPageProps) {
  const { preview, url, type, className, title, isNarrow } = props;
  const locale = useSelect((select) => select(blockEditorStore).getSettings().locale, []);
  const isPage = type === QZ_EMBED_TYPE;
  const html = useMemo(() => {
    if (type === 'photo') return getPhotoHtml(preview);
    const { html = '' } = preview;
    return isPage ? prepareEmbeddedPage(html || '') : html || '';
  }, [preview, type, isPage]);
  return (
    <SandBox
      aspectRatio={getAspectRatio(className)}
      containerStyle={isNarrow && narrow}
      customJS={isPage ? heightOfFrame : undefined}
      html={html}
      isFilm={type === 'video'}
      lang={locale}
      providerUrl={preview.provider_url}
      title={title}
      type={clsx(type, className, 'qz-block-embed__wrapper')}
      url={url}
    />
  );
});
