/*
 * Runs the code block's view without an editor: local state stands for its attributes and its
 * selection.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { CodeEdit } from '@/blocks/page';
import type { EditProps } from '@/canvas';
import type { SampleProps } from '../samples';

/** The view of code blocks, which the phone's editor doesn't register. It reports what is stored. */
export default function CodeSample({ report }: SampleProps) {
  // The content is HTML with entities, a line break, a tab and bold text.
  const [attributes, setAttributes] = useState({
    content: 'if (a &lt; b)<br>\t<strong>return</strong> &amp;b;',
  });
  const [isSelected, setSelected] = useState(false);
  const props = {
    attributes,
    isSelected,
    // Focus selects the block, and nothing here deselects it.
    onFocus: () => setSelected(true),
    // This replaces the whole state, which is enough while content is the only attribute.
    setAttributes(changes: typeof attributes) {
      setAttributes(changes);
      report(changes.content);
    },
  };
  return (
    <View style={{ margin: 16 }}>
      <CodeEdit {...(props as unknown as EditProps<typeof attributes>)} />
    </View>
  );
}
