/*
 * Shows a dropdown whose toggle and content are drawn by two render functions. The dropdown hands
 * them what they need, so the sample holds no open state: the toggle gets isOpen and onToggle, the
 * content gets onClose, and report is called as the dropdown's own onToggle.
 */
import { Text, View } from 'react-native';
import { Button, Dropdown } from '@/controls';
import { glyphs } from '@/icons';
import { usePreferredColorScheme } from '@/platform/device';
import type { SampleProps } from '../samples';

export default function DropdownSample({ report }: SampleProps) {
  // Any scheme other than dark gives black text.
  const color = usePreferredColorScheme() === 'dark' ? '#fff' : '#000';
  return (
    <Dropdown
      onToggle={report}
      renderContent={({ onClose }) => (
        <View style={{ padding: 16 }}>
          <Text style={{ color }}>What has opened</Text>
          <View style={{ height: 48 }}>
            <Button onClick={onClose}>Close</Button>
          </View>
        </View>
      )}
      renderToggle={({ isOpen, onToggle }) => (
        <View style={{ height: 48 }}>
          <Button
            aria-expanded={isOpen}
            icon={isOpen ? glyphs.chevronUp : glyphs.chevronDown}
            label="Open"
            onClick={onToggle}
          />
        </View>
      )}
    />
  );
}
