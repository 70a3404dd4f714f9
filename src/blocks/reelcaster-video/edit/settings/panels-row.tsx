import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { PageRow, type PageRowProps } from '@/controls';

interface PanelsRowProps extends Omit<PageRowProps, 'children'> {
  /** `PanelBody`s. */
  readonly children: ReactNode;
}

/** A row that opens a page with panels of its own, such as the sheet itself has. */
export const PanelsRow = ({ children, ...row }: PanelsRowProps) => (
  <PageRow leftAlign separatorType="fullWidth" {...row}>
    {() => <View style={styles.panels}>{children}</View>}
  </PageRow>
);

const styles = StyleSheet.create({
  /** A panel has the margins of the page already. */
  panels: { marginHorizontal: -16 },
});
