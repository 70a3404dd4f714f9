import { type ComponentProps, useState } from 'react';
import { SandBox } from '@/controls';
import { useFrameStyles } from './frame-styles';

interface MarkupPageProps extends Pick<ComponentProps<typeof SandBox>, 'type' | 'takesTouches'> {
  readonly html: string;
}

/** Markup in a page of its own, which comes into sight with its height. The one before stays until then. */
export function MarkupPage({ html, ...page }: MarkupPageProps) {
  const [shown, setShown] = useState<string>();
  const styles = useFrameStyles();
  return [...new Set([shown ?? html, html])].map((markup) => (
    <div key={markup} className={markup === shown ? undefined : 'markup-page-next'}>
      <SandBox
        {...page}
        // Nearly flat: a page is at least as high as what it stands in.
        aspectRatio={100}
        html={markup}
        onMeasured={() => setShown(markup)}
        styles={styles}
      />
    </div>
  ));
}
