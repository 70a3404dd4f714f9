/*
 * Supplies Japanese text for a video embed's settings, covering playback, sharing, privacy, age
 * ratings and progress bar colors. The default export returns a map from English source strings to
 * Japanese, and keeps the rating codes in Latin letters.
 */
import type { Translations } from '../catalogue';

/**
 * 'Privacy' is worded as the scope of publication, so it shares its stem with the values for
 * public and private; change the three together. 'Progress' and 'Loaded' end in 済み, for something
 * done, while 'Loading' ends in 中, for something under way. Help sentences end with 。 where the
 * source has a full stop.
 */
export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'ページの読み込み時に、動画のメタデータを事前に読み込みます。',
  'Preload Metadata': 'メタデータを事前読み込み',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'サイトのデフォルト (公開)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'サイトのデフォルト (非公開)',
  'Gives viewers the option to share the video link and HTML embed code':
    '視聴者が動画のリンクと HTML 埋め込みコードを共有できるようにします',
  'Show video sharing menu': '動画の共有メニューを表示',
  'Play the video inline instead of full-screen on mobile devices.':
    'モバイル端末で、全画面ではなくページ内で動画を再生します。',
  'Display the video playback controls.': '動画の再生コントロールを表示します。',
  'Restarts the video when it reaches the end.': '動画が終わると最初から再生します。',
  'Start playing the video as soon as the page loads.':
    'ページが読み込まれると、すぐに動画を再生します。',
  'Playback bar colors adapt to the video as it plays.':
    '再生中の動画に合わせて、再生バーの色が変わります。',
  'Show Controls': 'コントロールを表示',
  'Dynamic color': '動的な色',
  Details: '詳細',
  'Invalid Reelcaster URL': 'Reelcaster の URL が無効です',
  'Reelcaster privacy setting\u0004Private': '非公開',
  'Reelcaster privacy setting\u0004Public': '公開',
  'Allow download': 'ダウンロードを許可',
  'Play Inline': 'ページ内で再生',
  Progress: '再生済み',
  Loaded: '読み込み済み',
  Main: '基本',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'レーティング',
  Dynamic: '動的',
  Muted: 'ミュート (消音)',
  Loop: 'ループ再生',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    '注意: 動画の自動再生は、一部の訪問者にとって使いにくい場合があります。',
  Autoplay: '自動再生',
  Loading: '読み込み中',
  More: 'その他',
  Title: 'タイトル',
  Description: '説明',
  Privacy: '公開範囲',
});
