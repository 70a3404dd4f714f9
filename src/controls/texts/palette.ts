import { colord } from 'colord';

/** The colour with that much of it left: 0 is invisible. */
export const rgba = (color = '', alpha = 1): string => colord(color).alpha(alpha).toRgbString();

const gray = {
  900: '#1e1e1e',
  800: '#2f2f2f',
  700: '#757575',
  600: '#949494',
  400: '#ccc',
  300: '#ddd',
  200: '#e0e0e0',
  100: '#f0f0f0',
} as const;
const white = '#fff';

const themeDark10 =
  'var(--qz-components-color-accent-darker-10, var(--qz-admin-theme-color-darker-10, #2145e6))';

/** For plug-ins that also draw pages: what their controls are painted in there. */
export const COLORS = {
  gray,
  white,
  alert: { yellow: '#f0b849', red: '#d94f4f', green: '#4ab866' },
  ui: {
    theme: 'var(--qz-components-color-accent, var(--qz-admin-theme-color, #3858e9))',
    themeDark10,
    background: white,
    backgroundDisabled: gray[100],
    border: gray[600],
    borderHover: gray[700],
    borderFocus: themeDark10,
    borderDisabled: gray[400],
    textDisabled: gray[600],
    textDark: white,
    darkGrayPlaceholder: rgba(gray[900], 0.62),
    lightGrayPlaceholder: rgba(white, 0.65),
  },
} as const;
