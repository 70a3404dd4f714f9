/*
 * Puts two sheets over a page with a text field: a list of forty rows, and a paged sheet whose
 * first screen leads to two more. A single state value says which one is open, so they are not
 * asked to show together, and both use the same callbacks to report. Moving between screens goes
 * by name, so the names given to navigate have to match those of the screens.
 */
import { useNavigation } from '@react-navigation/native';
import { useContext, useState } from 'react';
import { Text, TextInput, View } from 'react-native';
import { BottomSheet, BottomSheetContext, Button, PagedSheet, PanelBody } from '@/controls';
import type { SampleProps } from '../samples';

const { Cell, NavBar, NavigationScreen } = BottomSheet;

function Settings({ report }: SampleProps) {
  // The screen names are not typed here, so a misspelt one shows up only at run time.
  const navigation = useNavigation<any>();
  // This comes from the sheet's context, so Settings has to be rendered inside a sheet. A press on
  // the last cell merely hands over a handler; told is reported when that handler is called.
  const { onHandleClosingBottomSheet } = useContext(BottomSheetContext);
  return (
    <PanelBody title="Settings">
      <Cell label="Deeper" onPress={() => navigation.navigate('Deep')} />
      <Cell label="Everything" onPress={() => navigation.navigate('Full')} />
      <Cell
        label="Tell when closed"
        onPress={() => onHandleClosingBottomSheet(() => report('told'))}
      />
    </PanelBody>
  );
}

/**
 * Counts from 1, as in Row 1 to Row 40. The labels are the keys, too, and the number keeps them
 * distinct within a list.
 */
const Rows = ({ name, rows }: { readonly name: string; readonly rows: number }) =>
  Array.from({ length: rows }, (_, index) => `${name} ${index + 1}`).map((label) => (
    <Cell key={label} label={label} leftAlign />
  ));

function Page({ title, rows }: { readonly title: string; readonly rows: number }) {
  const { goBack } = useNavigation();
  return (
    <>
      <NavBar>
        <NavBar.BackButton onPress={goBack} />
        <NavBar.Heading>{title}</NavBar.Heading>
      </NavBar>
      <Rows name={title} rows={rows} />
    </>
  );
}

/** A long sheet that scrolls, and one with sub-screens. */
export default function BottomSheetSample({ report }: SampleProps) {
  // While this is undefined, both sheets are hidden.
  const [open, setOpen] = useState<'list' | 'screens'>();
  const sheet = {
    // The sheet does not hide itself: isVisible follows the state, so without this reset it would
    // stay asked for.
    onClose: () => {
      report('close');
      setOpen(undefined);
    },
    // Reported under another word than onClose, so the two calls and their order can be told
    // apart.
    onDismiss: () => report('gone'),
  };
  return (
    <View style={{ padding: 16, gap: 16 }}>
      <TextInput accessibilityLabel="Text" defaultValue="A text" />
      <View style={{ flexDirection: 'row', height: 52 }}>
        <Button fixedRatio={false} onClick={() => setOpen('list')}>
          List
        </Button>
        <Button fixedRatio={false} onClick={() => setOpen('screens')}>
          Screens
        </Button>
      </View>
      <Text>Behind the sheet</Text>
      <BottomSheet {...sheet} isVisible={open === 'list'} title="Long" withHeaderSeparator>
        <Rows name="Row" rows={40} />
      </BottomSheet>
      <PagedSheet {...sheet} isVisible={open === 'screens'}>
        <NavigationScreen name="Settings">
          <Settings report={report} />
        </NavigationScreen>
        <NavigationScreen name="Deep">
          <Page rows={2} title="Deep" />
        </NavigationScreen>
        <NavigationScreen fullScreen name="Full">
          <Page rows={3} title="Full" />
        </NavigationScreen>
      </PagedSheet>
    </View>
  );
}
