import { useIsFocused, useNavigation } from '@react-navigation/native';
import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Cell, type CellProps } from './cell';
import { NavBar } from './nav-bar';
import { fading } from './navigation';
import { RowArrow } from './row-arrow';
import { SubSheet } from './sub-sheet';

export interface PageRowProps extends Omit<CellProps, 'onPress' | 'children'> {
  /** What stands on the page; it is given the way back. */
  readonly children: (goBack: () => void) => ReactNode;
}

/** A row of a settings sheet that opens a page of its own there, with the same title. */
export function PageRow({ children, ...row }: PageRowProps) {
  const [isShown, setShown] = useState(false);
  const navigation = useNavigation<{ navigate(screen: string): void; goBack(): void }>();

  // The person is back among the rows, also by the phone's own button. Until then the page fades out.
  const isBack = useIsFocused() && isShown;
  useEffect(() => {
    if (!isBack) return;
    const timer = setTimeout(() => setShown(false), fading);
    return () => clearTimeout(timer);
  }, [isBack]);

  function open() {
    navigation.navigate(SubSheet.screenName);
    setShown(true);
  }

  const button = (
    <Cell separatorType="none" {...row} onPress={open}>
      <RowArrow />
    </Cell>
  );
  return (
    <SubSheet navigationButton={button} showSheet={isShown}>
      <NavBar>
        <NavBar.BackButton onPress={navigation.goBack} />
        <NavBar.Heading>{row.label}</NavBar.Heading>
      </NavBar>
      <View style={styles.page}>{isShown && children(navigation.goBack)}</View>
    </SubSheet>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16 },
});
