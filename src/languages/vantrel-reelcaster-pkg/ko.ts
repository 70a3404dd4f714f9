/*
 * Supplies Korean text for a video embed's settings, covering playback, sharing, privacy, age
 * ratings and progress bar colors. The default export returns a map keyed by the English source
 * strings, so the keys must match those strings exactly, punctuation included.
 */
import type { Translations } from '../catalogue';

/**
 * 'Privacy' is worded as the scope of disclosure, which fits the values 공개 and 비공개 for public and
 * private; the site defaults reuse both in parentheses. 'Progress' and 'Loaded' are phrases for
 * the part played and the part loaded. The Reelcaster name is written in Hangul in the invalid URL
 * message.
 */
export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    '페이지를 불러올 때 동영상 메타데이터를 미리 불러옵니다.',
  'Preload Metadata': '메타데이터 미리 불러오기',
  'Reelcaster privacy setting\u0004Site Default (Public)': '사이트 기본값(공개)',
  'Reelcaster privacy setting\u0004Site Default (Private)': '사이트 기본값(비공개)',
  'Gives viewers the option to share the video link and HTML embed code':
    '시청자가 동영상 링크와 HTML 임베드 코드를 공유할 수 있습니다.',
  'Show video sharing menu': '동영상 공유 메뉴 표시',
  'Play the video inline instead of full-screen on mobile devices.':
    '모바일 기기에서 동영상을 전체 화면 대신 페이지 안에서 재생합니다.',
  'Display the video playback controls.': '동영상 재생 컨트롤을 표시합니다.',
  'Restarts the video when it reaches the end.': '동영상이 끝나면 처음부터 다시 재생합니다.',
  'Start playing the video as soon as the page loads.':
    '페이지를 불러오면 바로 동영상을 재생합니다.',
  'Playback bar colors adapt to the video as it plays.':
    '재생 중인 동영상에 맞춰 재생 막대의 색상이 바뀝니다.',
  'Show Controls': '컨트롤 표시',
  'Dynamic color': '동적 색상',
  Details: '세부 정보',
  'Invalid Reelcaster URL': '잘못된 릴캐스터 URL',
  'Reelcaster privacy setting\u0004Private': '비공개',
  'Reelcaster privacy setting\u0004Public': '공개',
  'Allow download': '다운로드 허용',
  'Play Inline': '페이지 안에서 재생',
  Progress: '재생한 부분',
  Loaded: '불러온 부분',
  Main: '기본',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': '등급',
  Dynamic: '동적',
  Muted: '음소거',
  Loop: '반복 재생',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    '참고: 자동 재생되는 동영상은 일부 방문자에게 불편할 수 있습니다.',
  Autoplay: '자동 재생',
  Loading: '불러오는 중',
  More: '더 보기',
  Title: '제목',
  Description: '설명',
  Privacy: '공개 범위',
});
