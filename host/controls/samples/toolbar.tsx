/*
 * Shows a toolbar with one group built from data and one written as elements. Pressing an
 * alignment stores its name as the chosen one and reports it, so one of the three is marked active
 * at a time.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { Toolbar, ToolbarButton, ToolbarGroup } from '@/controls';
import { glyphs } from '@/icons';
import type { SampleProps } from '../samples';

/**
 * The keys serve as titles, as reported values and as what `chosen` is compared with.
 */
const alignments = { left: glyphs.alignLeft, center: glyphs.alignCenter, right: glyphs.alignRight };

export default function ToolbarSample({ report }: SampleProps) {
  const [chosen, choose] = useState('left');
  return (
    <View style={{ height: 44 }}>
      <Toolbar label="Tools" style={{ flex: 1 }}>
        <ToolbarGroup
          controls={Object.entries(alignments).map(([name, icon]) => ({
            icon,
            title: name,
            isActive: name === chosen,
            onClick: () => {
              choose(name);
              report(name);
            },
          }))}
        />
        <ToolbarGroup>
          <ToolbarButton icon={glyphs.trash} isDisabled title="Remove" />
          <ToolbarButton icon={glyphs.cog} onClick={() => report('settings')} title="Settings" />
        </ToolbarGroup>
      </Toolbar>
    </View>
  );
}
