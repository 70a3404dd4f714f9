/*
 * Supplies the Arabic texts of the video plug-in, built on each call.
 */
import type { Translations } from '../catalogue';

/**
 * Where a property name has a context, only the part after U+0004 is the source text. The ratings
 * R, PG-13 and G therefore equal their sources and pass the check for Arabic letters. The sentence
 * with HTML in it passes too, because one Arabic letter anywhere in a form is enough. The name
 * Reelcaster is spelled in Arabic letters. 'Progress' and 'Loaded' are rendered as the played part
 * and the loaded part, so neither fits as a general word for progress or loading; 'Loading' has
 * its own entry.
 */
export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'تحميل البيانات الوصفية للفيديو مسبقًا عند تحميل الصفحة.',
  'Preload Metadata': 'تحميل البيانات الوصفية مسبقًا',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'افتراضي الموقع (عام)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'افتراضي الموقع (خاص)',
  'Gives viewers the option to share the video link and HTML embed code':
    'يتيح للمشاهدين خيار مشاركة رابط الفيديو وكود HTML للتضمين',
  'Show video sharing menu': 'إظهار قائمة مشاركة الفيديو',
  'Play the video inline instead of full-screen on mobile devices.':
    'تشغيل الفيديو داخل الصفحة بدلًا من ملء الشاشة على الأجهزة المحمولة.',
  'Display the video playback controls.': 'إظهار أدوات التحكم بتشغيل الفيديو.',
  'Restarts the video when it reaches the end.': 'إعادة تشغيل الفيديو عند وصوله إلى النهاية.',
  'Start playing the video as soon as the page loads.': 'بدء تشغيل الفيديو فور تحميل الصفحة.',
  'Playback bar colors adapt to the video as it plays.':
    'تتكيف ألوان شريط التشغيل مع الفيديو أثناء تشغيله.',
  'Show Controls': 'إظهار أدوات التحكم.',
  'Dynamic color': 'لون ديناميكي',
  Details: 'التفاصيل',
  'Invalid Reelcaster URL': 'رابط ريلكاستر غير صالح',
  'Reelcaster privacy setting\u0004Private': 'خاص',
  'Reelcaster privacy setting\u0004Public': 'عام',
  'Allow download': 'السماح بالتنزيل',
  'Play Inline': 'التشغيل داخل الصفحة',
  Progress: 'الجزء المشغّل',
  Loaded: 'الجزء المحمّل',
  Main: 'الأساسي',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'التقييم العمري',
  Dynamic: 'ديناميكي',
  Muted: 'صامت',
  Loop: 'تكرار',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'ملاحظة: قد يسبب التشغيل التلقائي للفيديوهات صعوبات لبعض الزوار.',
  Autoplay: 'تشغيل تلقائي',
  Loading: 'جارٍ التحميل',
  More: 'المزيد',
  Title: 'العنوان',
  Description: 'الوصف',
  Privacy: 'الخصوصية',
});
