/*
 * Offers both ends of one context under separate names, so a consumer reads what this provider
 * gives.
 */
import { BottomSheetNavigationContext } from '@/controls/bottom-sheet/navigation';

export const { Provider: BottomSheetNavigationProvider, Consumer: BottomSheetNavigationConsumer } =
  BottomSheetNavigationContext;
