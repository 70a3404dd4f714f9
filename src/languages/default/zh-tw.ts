/*
 * Builds the Traditional Chinese catalogue of the editor's own domain when called.
 */
import type { Translations } from '../catalogue';

/**
 * Each form equals its source once the context before U+0004 is cut off, so the block title RSS
 * stays 'RSS'. That equality lets Latin names pass the domain test's check for Han letters.
 */
export default (): Translations => ({
  '100': '100',
  'https://corvana.example/documentation/article/embeds/':
    'https://corvana.example/documentation/article/embeds/',
  'https://corvana.example/documentation/article/page-jumps/':
    'https://corvana.example/documentation/article/page-jumps/',
  Vistafold: 'Vistafold',
  H6: 'H6',
  H5: 'H5',
  H4: 'H4',
  H3: 'H3',
  H2: 'H2',
  H1: 'H1',
  Flow: 'Flow',
  Flex: 'Flex',
  'Name of the file\u0004Brandt_Ferry_Bells': 'Brandt_Ferry_Bells',
  'block title\u0004RSS': 'RSS',
  'text direction\u0004ltr': 'ltr',
  'Maren Oldway': 'Maren Oldway',
  '— Shiomi Haruhiko (汐舟)': '— Shiomi Haruhiko (汐舟)',
  HTML: 'HTML',
});
