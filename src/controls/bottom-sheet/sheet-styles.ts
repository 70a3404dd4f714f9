import { StyleSheet } from 'react-native';

/** No sheet is wider, also on a tablet. */
export const widestSheet = 512;

/**
 * The look that the sheet shares with its rows. An entry whose name ends in `Dark` holds what differs
 * in the dark: `usePreferredColorSchemeStyle(styles.cellLabel, styles.cellLabelDark)`.
 */
export const bottomSheetStyles = StyleSheet.create({
  background: {
    backgroundColor: '#fff',
    borderTopStartRadius: 8,
    borderTopEndRadius: 8,
    width: '100%',
    maxWidth: widestSheet,
  },
  backgroundDark: { backgroundColor: '#2e2e2e' },
  backgroundFullScreen: { borderTopStartRadius: 0, borderTopEndRadius: 0, paddingTop: 8 },
  dragIndicator: {
    width: 36,
    height: 4,
    borderRadius: 2,
    marginVertical: 6,
    alignSelf: 'center',
    backgroundColor: '#b0b5b8',
  },
  dragIndicatorDark: { backgroundColor: '#6f7579' },
  header: { flexShrink: 1 },
  emptyHeader: { marginTop: 8 },
  bottomSheetHeader: { height: 44, flexDirection: 'row', alignItems: 'center' },
  bottomSheetHeaderTitle: {
    flex: 2,
    fontSize: 16,
    fontWeight: '600',
    textAlign: 'center',
    color: '#1d2327',
  },
  bottomSheetHeaderTitleDark: { color: '#fff' },
  flex: { flex: 1 },
  separator: { height: 1, width: '100%', backgroundColor: '#e8eaeb' },
  separatorDark: { backgroundColor: '#3c434a' },
  content: { paddingHorizontal: 16 },
  scrollableContent: { height: 20 },
  buttonText: { fontSize: 18, padding: 5 },

  cellContainer: {
    flexDirection: 'row',
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  cellRowContainer: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  cellRowIcon: { flexShrink: 0 },
  clipToBounds: { overflow: 'hidden' },
  cellSeparator: { height: 1, width: '100%', backgroundColor: '#e8eaeb' },
  cellSeparatorDark: { backgroundColor: '#3c434a' },
  cellLabel: { fontSize: 17, color: '#2e4453', marginEnd: 12, flexShrink: 1 },
  cellLabelCentered: { fontSize: 17, color: '#2e4453', flex: 1, textAlign: 'center' },
  cellLabelLeftAlignNoIcon: { fontSize: 17, color: '#2e4453', flex: 1 },
  cellSubLabelText: { fontSize: 12, color: '#537994' },
  cellValue: { fontSize: 17, color: '#2e4453', textAlign: 'right', flex: 1 },
  cellValueRTL: { textAlign: 'left' },
  cellTextDark: { color: '#fff' },
  cellHelpLabel: { fontSize: 13, color: '#87a6bc', paddingBottom: 12 },
  cellHelpLabelIOS: { paddingBottom: 8 },
  placeholderColor: { color: '#87a6bc' },
  icon: { color: '#7b9ab1' },
  iconDark: { color: '#c3c4c7' },
  resetButton: { fontSize: 17, color: '#0087be' },
  resetButtonDark: { color: '#5198d9' },
  selectedIcon: { color: '#2271b1' },
  selectedIconDark: { color: '#5198d9' },
});
