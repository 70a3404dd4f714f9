/*
 * Supplies the Indonesian texts of the layout grid, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * The reader is addressed with the formal "Anda". The block's name, 'Kisi Tata Letak', stands in
 * the description of the column too and has to stay the same in both places.
 */
export default (): Translations => ({
  'No gutter': 'Tanpa gutter',
  'Changing the number of columns will reset your layout and could remove content.':
    'Mengubah jumlah kolom akan mengatur ulang tata letak Anda dan dapat menghapus konten.',
  'A column used inside a Layout Grid block.':
    'Kolom yang digunakan di dalam blok Kisi Tata Letak.',
  '<strong>Night Ferry</strong>': '<strong>Night Ferry</strong>',
  'Align blocks to a global grid, with support for responsive breakpoints.':
    'Sejajarkan blok dengan kisi global, dengan dukungan titik henti responsif.',
  Huge: 'Besar',
  Large: 'Besar',
  Medium: 'Sedang',
  Small: 'Kecil',
  'No padding': 'Tanpa padding',
  Layout: 'Tata Letak',
  Column: 'Kolom',
  Mobile: 'Ponsel',
  Tablet: 'Tablet',
  Desktop: 'Desktop',
  'Layout Grid': 'Kisi Tata Letak',
});
