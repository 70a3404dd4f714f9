import { isUndefined, omitBy } from 'es-toolkit';
import equal from 'fast-deep-equal';
import { useLayoutEffect, useRef, useState } from 'react';
import { BlockControls } from '@/canvas';
import type { FormatEditProps, FormatType } from '@/content';
import { SettledContext } from '@/controls';
import { useBlockEditContext, useSetting } from '@/document';
import { glyphs } from '@/icons';
import { ColorPalette, Popover, TabPanel } from '@/page/controls';
import { __ } from '@/platform';
import { findColors, type InlineColors, TextColorButton, textColor } from '@/text';
import { useBlockRef } from '../supports/block-elements';
import { getGround } from '../supports/detected-colors';
import { filterHighlight, highlight as setColors } from './highlight-colors';

/** Where the selection is. It goes along with its text, and stays while the text is drawn anew. */
function pinSelection() {
  const text = document.activeElement!;
  const place = getSelection()!.getRangeAt(0).getBoundingClientRect();
  const start = text.getBoundingClientRect();
  return {
    contextElement: text,
    getBoundingClientRect() {
      const { x, y } = text.getBoundingClientRect();
      return new DOMRect(place.x + x - start.x, place.y + y - start.y, place.width, place.height);
    },
  };
}

/** The colours that the marked words have on the page, which gives them those that they don't bring. */
function useSeenColors(own: InlineColors, isMarked: boolean): InlineColors {
  const block = useBlockRef(useBlockEditContext().clientId ?? '');
  /** Stays the same while the focus is at the colours. */
  const text = useRef<Element>(undefined);
  const [seen, setSeen] = useState<InlineColors>({});
  // The page may change at any time, so they are read again after each drawing.
  useLayoutEffect(() => {
    const focused = document.activeElement;
    if (focused?.role === 'textbox' && block.current?.contains(focused)) text.current = focused;
    if (!isMarked || !text.current) return;
    const { color } = getComputedStyle(text.current);
    const next = { color, backgroundColor: getGround(text.current) };
    if (!equal(next, seen)) setSeen(next);
  });
  return isMarked ? { ...seen, ...omitBy(own, isUndefined) } : own;
}

const getTabs = () => [
  { name: 'color' as const, title: __('Text') },
  { name: 'backgroundColor' as const, title: __('Background') },
];

function HighlightEdit({ value, onChange, isActive }: FormatEditProps) {
  const [anchor, setAnchor] = useState<ReturnType<typeof pinSelection>>();
  const palette = useSetting('color.palette') ?? [];
  const mayMix = useSetting('color.custom') !== false;
  const colors = findColors(value, palette);
  const seen = useSeenColors(colors, isActive);
  const latest = useRef(value);
  latest.current = value;
  const hasChoice = palette.length > 0 || mayMix;
  if (!hasChoice && !isActive) return null;
  const clear = () => onChange(setColors(value, { color: '', backgroundColor: '' }, palette));
  return (
    <>
      <TextColorButton
        colors={seen}
        icon={isActive ? glyphs.textColor : glyphs.color}
        isActive={isActive}
        onClick={() => (hasChoice ? setAnchor(pinSelection()) : clear())}
        title={__('Highlight')}
      />
      {anchor && (
        // In the toolbar: the keys of the block mustn't hear what is pressed there.
        <BlockControls group="other">
          <Popover
            anchor={anchor}
            className="components-inline-color-popover"
            focusOnMount
            label={__('Highlight')}
            offset={8}
            onClose={() => setAnchor(undefined)}
          >
            <SettledContext value={() => onChange(latest.current)}>
              <TabPanel tabs={getTabs()}>
                {({ name }) => (
                  <ColorPalette
                    colors={palette}
                    disableCustomColors={!mayMix}
                    onChange={(color = '') => {
                      latest.current = setColors(latest.current, { [name]: color }, palette);
                      onChange(latest.current, true);
                    }}
                    value={colors[name]}
                  />
                )}
              </TabPanel>
            </SettledContext>
          </Popover>
        </BlockControls>
      )}
    </>
  );
}

/** Colour and ground of words, chosen beside them. In a web page it takes the place of the phone's. */
export const highlight: FormatType = {
  ...textColor,
  title: 'Highlight',
  __unstableFilterAttributeValue: filterHighlight,
  edit: HighlightEdit,
};
