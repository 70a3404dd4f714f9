import { useState } from 'react';
import { View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { BottomSheet, Button, type OfferedLink } from '@/controls';
import { glyphs, Icon } from '@/icons';
import { __, completeAddress, getProtocol, isRTL } from '@/platform';
import { createStyles } from '@/platform/device';
import { CopiedLinkRow } from './copied-link-row';
import { LinkSuggestionList } from './link-suggestion-list';
import { useCopiedLink } from './use-copied-link';

const { Cell, NavBar } = BottomSheet;

export interface PickedLink {
  readonly url: string;
  /** What it is called on the site; else its address. */
  readonly title: string;
}

export interface LinkPickerProps {
  /** The address to begin with. */
  readonly value?: string;
  readonly onLinkPicked: (link: PickedLink) => void;
  readonly onCancel: () => void;
}

const typesOfProtocols: Readonly<Record<string, string>> = { 'mailto:': 'mailto', 'tel:': 'tel' };

/** What somebody wants to link to who has typed this. */
function createDirectEntry(text: string): OfferedLink {
  const url = completeAddress(text);
  const protocol = getProtocol(url)?.toLowerCase() ?? '';
  const type = text.startsWith('#') ? 'internal' : (typesOfProtocols[protocol] ?? 'URL');
  return { isDirectEntry: true, title: text, url, type };
}

/** Where an address is typed, taken from the clipboard or found on the site. */
export function LinkPicker({ value: initialValue = '', onLinkPicked, onCancel }: LinkPickerProps) {
  const [value, setValue] = useState(initialValue);
  const copied = useCopiedLink();
  const styles = useStyles();
  const typed = value.trim();
  const directEntry = createDirectEntry(typed);
  const pick = ({ url, title, isDirectEntry }: OfferedLink) =>
    onLinkPicked({ url, title: isDirectEntry ? url : title });
  const submit = () => pick(directEntry);
  return (
    <SafeAreaView edges={['left', 'right']} style={styles.page}>
      <NavBar>
        <NavBar.DismissButton onPress={onCancel} />
        <NavBar.Heading>{__('Link to')}</NavBar.Heading>
        <NavBar.ApplyButton onPress={submit} />
      </NavBar>
      <View style={styles.content}>
        <View style={styles.search}>
          <Cell
            accessibilityLabel={__('Link to')}
            autoCapitalize="none"
            autoCorrect={false}
            autoFocus
            cellRowContainerStyle={styles.glyph}
            icon={glyphs.link}
            keyboardType="url"
            onChangeValue={setValue}
            onSubmit={submit}
            separatorType="none"
            style={styles.field}
            value={value}
            valuePlaceholder={__('Search or type URL')}
            valueStyle={{ textAlign: isRTL() ? 'right' : 'left' }}
          />
          {value !== '' && (
            <Button
              customContainerStyles={styles.clear}
              label={__('Clear search')}
              onClick={() => setValue('')}
            >
              <Icon color={styles.clear.color} icon={glyphs.cancelCircleFilled} size={24} />
            </Button>
          )}
        </View>
        {copied && copied !== value && <CopiedLinkRow onLinkPicked={pick} url={copied} />}
        {typed !== '' && (
          <LinkSuggestionList directEntry={directEntry} onLinkPicked={pick} query={typed} />
        )}
      </View>
    </SafeAreaView>
  );
}

const useStyles = createStyles((colors) => ({
  page: { flex: 1 },
  content: { flex: 1, paddingHorizontal: 16 },
  search: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: colors.line },
  field: { flex: 1 },
  glyph: { flexShrink: 0 },
  /** Wider than its glyph, which ends where the rows do. */
  clear: { flexGrow: 0, height: 48, marginStart: 4, marginEnd: -10, color: colors.glyphOfField },
}));
