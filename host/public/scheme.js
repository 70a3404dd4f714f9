// Runs before anything is drawn: a dark page never starts white.
const isDark = matchMedia('(prefers-color-scheme: dark)').matches;
document.documentElement.dataset.scheme =
  new URLSearchParams(location.search).get('scheme') ?? (isDark ? 'dark' : 'light');
