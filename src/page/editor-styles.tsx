import { colord, extend } from 'colord';
import a11y from 'colord/plugins/a11y';
import { useCallback, useMemo } from 'react';
import { transformStyles } from '@/styles/sheet';
import { StyleSheet } from './style-sheet';

extend([a11y]);

/** A style sheet of the theme, or drawings that the sheets refer to. */
export interface EditorStylesRecord {
  readonly css?: string;
  /** Where relative addresses in the sheet start. */
  readonly baseURL?: string;
  /** "svg" or "svgs" for drawings. */
  readonly __unstableType?: string;
  /** The drawings' markup. */
  readonly assets?: string | readonly string[];
}

export interface EditorStylesProps {
  readonly styles?: readonly EditorStylesRecord[] | Readonly<Record<string, EditorStylesRecord>>;
}

const CANVAS = 'editor-styles-wrapper';

/** The ground of the canvas; without a canvas, that of one that stands in the page for a moment. */
function getCanvasGround({ body }: Document): string {
  const canvas = body.querySelector(`.${CANVAS}`);
  if (canvas) return getComputedStyle(canvas).backgroundColor;
  const trial = body.appendChild(document.createElement('div'));
  trial.className = CANVAS;
  const { backgroundColor } = getComputedStyle(trial);
  trial.remove();
  return backgroundColor;
}

/** Whether the editor's own parts have to be pale to be seen on the ground. */
function isDarkGround(color: string): boolean {
  const ground = colord(color);
  return ground.alpha() > 0 && ground.luminance() <= 0.5;
}

/** Has the canvas, and nothing around it, wear the styles of the theme. */
export function EditorStyles({ styles }: EditorStylesProps) {
  const { sheets, drawings } = useMemo(() => {
    const records = Object.values(styles ?? {});
    const withSheet = records.filter((record): record is { css: string } => Boolean(record.css));
    return {
      sheets: transformStyles(withSheet, `.${CANVAS}`),
      drawings: records
        .filter(({ __unstableType: type }) => type === 'svg' || type === 'svgs')
        .flatMap(({ assets = '' }) => assets)
        .join(''),
    };
  }, [styles]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other styles may have another ground
  const markGround = useCallback(
    (element: HTMLStyleElement | null) => {
      if (!element) return;
      const { ownerDocument } = element;
      const isDark = isDarkGround(getCanvasGround(ownerDocument));
      ownerDocument.body.classList.toggle('is-dark-theme', isDark);
    },
    [styles],
  );
  return (
    <>
      <style ref={markGround} />
      {sheets.map((css = '', index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a sheet is its place in the list
        <StyleSheet key={index} css={css} />
      ))}
      <svg
        // biome-ignore lint/security/noDangerouslySetInnerHtml: the theme is the site's own
        dangerouslySetInnerHTML={{ __html: drawings }}
        height="0"
        role="none"
        style={{ visibility: 'hidden', position: 'absolute', left: '-9999px', overflow: 'hidden' }}
        viewBox="0 0 0 0"
        width="0"
        xmlns="http://www.w3.org/2000/svg"
      />
    </>
  );
}
