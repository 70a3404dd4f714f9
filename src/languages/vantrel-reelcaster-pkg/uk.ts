import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'Завантажувати метадані відео разом зі сторінкою.',
  'Preload Metadata': 'Попереднє завантаження метаданих',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'Як на сайті (відкрите)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'Як на сайті (закрите)',
  'Gives viewers the option to share the video link and HTML embed code':
    'Дає глядачам змогу поділитися посиланням на відео та HTML-кодом для вбудовування',
  'Show video sharing menu': 'Показувати меню поширення відео',
  'Play the video inline instead of full-screen on mobile devices.':
    'Відтворювати відео на сторінці, а не на весь екран, на мобільних пристроях.',
  'Display the video playback controls.': 'Показувати елементи керування відтворенням.',
  'Restarts the video when it reaches the end.': 'Запускати відео спочатку, коли воно закінчиться.',
  'Start playing the video as soon as the page loads.':
    'Починати відтворення, щойно завантажиться сторінка.',
  'Playback bar colors adapt to the video as it plays.':
    'Кольори смуги відтворення підлаштовуються під відео.',
  'Show Controls': 'Показувати елементи керування',
  'Dynamic color': 'Динамічний колір',
  Details: 'Подробиці',
  'Invalid Reelcaster URL': 'Неправильна URL-адреса Reelcaster',
  'Reelcaster privacy setting\u0004Private': 'Закрите',
  'Reelcaster privacy setting\u0004Public': 'Відкрите',
  'Allow download': 'Дозволити завантаження',
  'Play Inline': 'Відтворювати на сторінці',
  Progress: 'Переглянуто',
  Loaded: 'Завантажено',
  Main: 'Основний',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'Віковий рейтинг',
  Dynamic: 'Динамічний',
  Muted: 'Без звуку',
  Loop: 'Повтор',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Примітка. Автоматичне відтворення відео може заважати деяким відвідувачам.',
  Autoplay: 'Автовідтворення',
  Loading: 'Завантаження',
  More: 'Більше',
  Title: 'Назва',
  Description: 'Опис',
  Privacy: 'Приватність',
});
