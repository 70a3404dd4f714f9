import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'Sayfa yüklendiğinde video üst verisini önceden yükleyin.',
  'Preload Metadata': 'Üst veriyi önceden yükle',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'Site varsayılanı (Herkese açık)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'Site varsayılanı (Gizli)',
  'Gives viewers the option to share the video link and HTML embed code':
    'İzleyicilere video bağlantısını ve HTML gömme kodunu paylaşma seçeneği verir',
  'Show video sharing menu': 'Video paylaşım menüsünü göster',
  'Play the video inline instead of full-screen on mobile devices.':
    'Videoyu mobil aygıtlarda tam ekran yerine sayfa içinde oynatın.',
  'Display the video playback controls.': 'Video oynatma denetimlerini gösterin.',
  'Restarts the video when it reaches the end.': 'Video sona erdiğinde yeniden başlar.',
  'Start playing the video as soon as the page loads.':
    'Sayfa yüklenir yüklenmez videoyu oynatmaya başlayın.',
  'Playback bar colors adapt to the video as it plays.':
    'Oynatma çubuğunun renkleri video oynadıkça videoya uyum sağlar.',
  'Show Controls': 'Denetimleri göster',
  'Dynamic color': 'Dinamik renk',
  Details: 'Ayrıntılar',
  'Invalid Reelcaster URL': 'Geçersiz Reelcaster URL adresi',
  'Reelcaster privacy setting\u0004Private': 'Gizli',
  'Reelcaster privacy setting\u0004Public': 'Herkese açık',
  'Allow download': 'İndirmeye izin ver',
  'Play Inline': 'Sayfa içinde oynat',
  Progress: 'İlerleme',
  Loaded: 'Yüklenen',
  Main: 'Ana renk',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'Yaş sınırı',
  Dynamic: 'Dinamik',
  Muted: 'Sessiz',
  Loop: 'Döngü',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Not: Videoları otomatik oynatmak bazı ziyaretçileri rahatsız edebilir.',
  Autoplay: 'Otomatik oynat',
  Loading: 'Yükleniyor',
  More: 'Diğer',
  Title: 'Başlık',
  Description: 'Açıklama',
  Privacy: 'Gizlilik',
});
