/*
 * Shows buttons in several states, among them pressed, disabled, with a subscript and with a width
 * of their own, and reports what is done to them.
 */
import { View } from 'react-native';
import { Button } from '@/controls';
import { glyphs } from '@/icons';
import type { SampleProps } from '../samples';

const row = { flexDirection: 'row', height: 52 } as const;

export default function ButtonSample({ report }: SampleProps) {
  // One name serves as the label and as the report, so the report tells which button it was. The
  // Hold button reports held for a long press instead of its name.
  const press = (name: string) => ({ label: name, onClick: () => report(name) });
  return (
    <>
      <View style={row}>
        <Button {...press('Undo')} icon={glyphs.undo} />
        <Button {...press('Bold')} icon={glyphs.formatBold} isPressed />
        <Button {...press('Heading')} data-subscript={2} icon={glyphs.heading} />
        <Button {...press('Redo')} disabled icon={glyphs.redo} />
      </View>
      <View style={row}>
        <Button {...press('Hold')} fixedRatio={false} onLongPress={() => report('held')}>
          Press or hold
        </Button>
        <Button {...press('With a tooltip')} icon={glyphs.help} showTooltip />
      </View>
    </>
  );
}
