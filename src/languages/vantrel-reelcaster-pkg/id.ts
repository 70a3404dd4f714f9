/*
 * Supplies Indonesian text for a video embed's settings, covering loading, playback, sharing,
 * privacy, age ratings and progress bar colors. The default export returns a map from English
 * source strings, some prefixed with a context, to the text to display. Translating a value never
 * alters its key, even where the two look quite different.
 */
import type { Translations } from '../catalogue';

/**
 * Two rating codes are adapted for local readers: R becomes '17+', in line with the age named in
 * its context, and PG-13 becomes 'BO' with the term spelled out in parentheses. G is kept.
 * 'Progress' and 'Loaded' read as 'has been played' and 'has been loaded', which sets them apart
 * from 'Memuat', used for loading still under way.
 */
export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'Pramuat metadata video saat halaman dimuat.',
  'Preload Metadata': 'Pramuat Metadata',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'Bawaan Situs (Publik)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'Bawaan Situs (Pribadi)',
  'Gives viewers the option to share the video link and HTML embed code':
    'Memberi penonton pilihan untuk membagikan tautan video dan kode sematan HTML',
  'Show video sharing menu': 'Tampilkan menu berbagi video',
  'Play the video inline instead of full-screen on mobile devices.':
    'Putar video di dalam halaman, bukan layar penuh, pada perangkat seluler.',
  'Display the video playback controls.': 'Tampilkan kontrol pemutaran video.',
  'Restarts the video when it reaches the end.': 'Memulai ulang video saat mencapai akhir.',
  'Start playing the video as soon as the page loads.':
    'Mulai memutar video segera setelah halaman dimuat.',
  'Playback bar colors adapt to the video as it plays.':
    'Warna bilah pemutaran menyesuaikan dengan video saat diputar.',
  'Show Controls': 'Tampilkan Kontrol',
  'Dynamic color': 'Warna dinamis',
  Details: 'Detail',
  'Invalid Reelcaster URL': 'URL Reelcaster tidak valid',
  'Reelcaster privacy setting\u0004Private': 'Pribadi',
  'Reelcaster privacy setting\u0004Public': 'Publik',
  'Allow download': 'Izinkan pengunduhan',
  'Play Inline': 'Putar di Dalam Halaman',
  Progress: 'Telah diputar',
  Loaded: 'Telah dimuat',
  Main: 'Utama',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': '17+',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13':
    'BO (Bimbingan Orang Tua)',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'Klasifikasi usia',
  Dynamic: 'Dinamis',
  Muted: 'Tanpa suara',
  Loop: 'Ulangi',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Catatan: Memutar video secara otomatis dapat menyulitkan sebagian pengunjung.',
  Autoplay: 'Putar otomatis',
  Loading: 'Memuat',
  More: 'Lainnya',
  Title: 'Judul',
  Description: 'Deskripsi',
  Privacy: 'Privasi',
});
