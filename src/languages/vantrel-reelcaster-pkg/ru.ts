import type { Translations } from '../catalogue';

export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'Загружать метаданные видео вместе со страницей.',
  'Preload Metadata': 'Предзагрузка метаданных',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'Как на сайте (открытое)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'Как на сайте (закрытое)',
  'Gives viewers the option to share the video link and HTML embed code':
    'Даёт зрителям возможность поделиться ссылкой на видео и кодом для вставки',
  'Show video sharing menu': 'Показывать меню "Поделиться"',
  'Play the video inline instead of full-screen on mobile devices.':
    'Воспроизводить видео на странице, а не на весь экран, на мобильных устройствах.',
  'Display the video playback controls.': 'Показывать элементы управления воспроизведением.',
  'Restarts the video when it reaches the end.': 'Запускать видео заново, когда оно закончится.',
  'Start playing the video as soon as the page loads.':
    'Начинать воспроизведение, как только загрузится страница.',
  'Playback bar colors adapt to the video as it plays.':
    'Цвета полосы воспроизведения подстраиваются под видео.',
  'Show Controls': 'Показывать элементы управления',
  'Dynamic color': 'Динамический цвет',
  Details: 'Подробности',
  'Invalid Reelcaster URL': 'Неверный URL Reelcaster',
  'Reelcaster privacy setting\u0004Private': 'Закрытое',
  'Reelcaster privacy setting\u0004Public': 'Открытое',
  'Allow download': 'Разрешить скачивание',
  'Play Inline': 'Воспроизводить на странице',
  Progress: 'Просмотрено',
  Loaded: 'Загружено',
  Main: 'Основной',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'Возрастной рейтинг',
  Dynamic: 'Динамический',
  Muted: 'Без звука',
  Loop: 'Повтор',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'Внимание: автовоспроизведение видео может мешать некоторым посетителям.',
  Autoplay: 'Автовоспроизведение',
  Loading: 'Загрузка',
  More: 'Ещё',
  Title: 'Название',
  Description: 'Описание',
  Privacy: 'Приватность',
});
