import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';
import type { FocalPoint } from '@/blocks';
import type { ColorSettingsParams } from '@/controls';
import type { FocalPointPickerProps } from '@/media';
import type { LinkRoute } from './links/link-picker-screen';

export interface FocalPointParams
  extends Pick<FocalPointPickerProps, 'focalPoint' | 'url' | 'isVideo'> {
  /** Gets the spot once it has been applied. */
  readonly onFocalPointChange: (focalPoint: FocalPoint) => void;
}

/**
 * The screens of the settings sheet, each with what it is opened with. Those that belong to one type of
 * block stand with its view, which adds them here; `settingsScreens` of `@/blocks/edit` lists them.
 */
export interface SettingsScreens {
  /** Where the sheet opens. The link picker comes back to it with what was picked. */
  readonly Settings: LinkRoute | undefined;
  readonly Color: ColorSettingsParams;
  readonly FocalPoint: FocalPointParams;
  readonly linkPicker: LinkRoute;
}

/** An interface can be added to, but the navigation wants a plain type. */
type Screens = { [Name in keyof SettingsScreens]: SettingsScreens[Name] };

/** Leads from one screen of the settings sheet to another: `navigate('FocalPoint', { … })`. */
export const useSettingsNavigation = () => useNavigation<StackNavigationProp<Screens>>();

/** What the screen around a view was opened with: `useSettingsRoute<'FocalPoint'>().params`. */
export const useSettingsRoute = <Name extends keyof SettingsScreens>() =>
  useRoute<RouteProp<Screens, Name>>();
