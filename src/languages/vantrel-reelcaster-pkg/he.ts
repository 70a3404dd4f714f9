/*
 * Supplies Hebrew text for a video embed's settings, covering playback, sharing, privacy, age
 * ratings and progress bar colors. The default export returns a map from English source strings to
 * right-to-left values. The strings are stored in logical order, so an editor may show mixed
 * Hebrew and Latin lines in a different visual order.
 */
import type { Translations } from '../catalogue';

/**
 * 'Progress' and 'Loaded' are rendered as phrases meaning the part played and the part loaded, not
 * as literal single words. 'HTML', 'URL', the Reelcaster name and the rating codes stay in Latin
 * letters. Edit those mixed lines by character position, not by how they appear on screen.
 */
export default (): Translations => ({
  'Preload the video metadata when the page is loaded.':
    'טעינת המטא-נתונים של הסרטון מראש כשהעמוד נטען.',
  'Preload Metadata': 'טעינת מטא-נתונים מראש',
  'Reelcaster privacy setting\u0004Site Default (Public)': 'ברירת המחדל של האתר (ציבורי)',
  'Reelcaster privacy setting\u0004Site Default (Private)': 'ברירת המחדל של האתר (פרטי)',
  'Gives viewers the option to share the video link and HTML embed code':
    'מאפשר לצופים לשתף את הקישור לסרטון ואת קוד ה-HTML להטמעה',
  'Show video sharing menu': 'הצגת תפריט שיתוף הסרטון',
  'Play the video inline instead of full-screen on mobile devices.':
    'ניגון הסרטון בתוך העמוד במקום במסך מלא במכשירים ניידים.',
  'Display the video playback controls.': 'הצגת פקדי הניגון של הסרטון.',
  'Restarts the video when it reaches the end.': 'הסרטון מתחיל מחדש כשהוא מגיע לסופו.',
  'Start playing the video as soon as the page loads.': 'ניגון הסרטון מתחיל מיד כשהעמוד נטען.',
  'Playback bar colors adapt to the video as it plays.':
    'צבעי סרגל הניגון משתנים בהתאם לסרטון המתנגן.',
  'Show Controls': 'הצגת הפקדים',
  'Dynamic color': 'צבע דינמי',
  Details: 'פרטים',
  'Invalid Reelcaster URL': 'כתובת URL לא תקינה של Reelcaster',
  'Reelcaster privacy setting\u0004Private': 'פרטי',
  'Reelcaster privacy setting\u0004Public': 'ציבורי',
  'Allow download': 'מתן אפשרות להורדה',
  'Play Inline': 'ניגון בתוך העמוד',
  Progress: 'החלק שנוגן',
  Loaded: 'החלק שנטען',
  Main: 'ראשי',
  'Video rating for "Restricted", not recommended for children under 17.\u0004R': 'R',
  'Video rating for "Parental Guidance", unsuitable for children under 13.\u0004PG-13': 'PG-13',
  'Video rating for "General Audiences".\u0004G': 'G',
  'The age rating for this video.\u0004Rating': 'דירוג גיל',
  Dynamic: 'דינמי',
  Muted: 'מושתק',
  Loop: 'הפעלה חוזרת',
  'Note: Autoplaying videos may cause usability issues for some visitors.':
    'לתשומת לבך: ניגון אוטומטי של סרטונים עלול להקשות על חלק מהמבקרים.',
  Autoplay: 'ניגון אוטומטי',
  Loading: 'בטעינה',
  More: 'עוד',
  Title: 'כותרת',
  Description: 'תיאור',
  Privacy: 'פרטיות',
});
