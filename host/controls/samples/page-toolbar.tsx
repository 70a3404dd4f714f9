/*
 * Shows a web toolbar that offers the alignments twice, once in two groups and once collapsed into
 * a menu, followed by a level button and a menu of actions. Both offers are made from one list, so
 * a choice in either marks the same entry in both.
 */
import { useState } from 'react';
import { glyphs } from '@/icons';
import { Toolbar, ToolbarButton, ToolbarDropdownMenu, ToolbarGroup } from '@/page/toolbar';
import { usePreferredColorScheme } from '@/platform/device';
import type { SampleProps } from '../samples';

/**
 * Each key is the title, the value kept in state and the word reported, and the order here is that
 * of the buttons.
 */
const alignments = { Left: glyphs.alignLeft, Center: glyphs.alignCenter, Right: glyphs.alignRight };

/** A toolbar of a web page. It reports what is pressed. */
export default function PageToolbarSample({ report }: SampleProps) {
  const [chosen, choose] = useState('Left');
  const colorScheme = usePreferredColorScheme();
  const sides = Object.entries(alignments).map(([title, icon]) => ({
    icon,
    title,
    isActive: title === chosen,
    onClick() {
      choose(title);
      report(title);
    },
  }));
  // Each inner list is a group of its own, as with the slices below.
  const more = [
    [{ title: 'Copy', shortcut: 'Ctrl+C', onClick: () => report('Copy') }],
    [{ title: 'Remove', icon: glyphs.trash, isDisabled: true }],
  ];
  return (
    <div style={{ colorScheme, background: 'Canvas', flex: 1 }}>
      <Toolbar label="Tools">
        <ToolbarGroup controls={[sides.slice(0, 2), sides.slice(2)]} />
        <ToolbarGroup controls={sides} icon={alignments.Left} isCollapsed title="Align" />
        <ToolbarGroup>
          <ToolbarButton icon={glyphs.heading} subscript={2} title="Level" />
          <ToolbarDropdownMenu controls={more} icon={glyphs.more} label="More" />
        </ToolbarGroup>
      </Toolbar>
    </div>
  );
}
