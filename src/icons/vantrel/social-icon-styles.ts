/** Colours of the marks of social services, for a page that shows them, by selector. */
export const socialIconStyles = {
  'vantrel-folianter-social-icon': { fill: '#757575' },
  'vantrel-folianter-social-icon.is-facebook': { fill: 'var(--color-facebook)' },
  'vantrel-folianter-social-icon.is-twitter': { fill: 'var(--color-twitter)' },
  'vantrel-folianter-social-icon.is-linkedin': { fill: 'var(--color-linkedin)' },
  'vantrel-folianter-social-icon.is-tessaly': { fill: 'var(--color-tessaly)' },
  'vantrel-folianter-social-icon.is-google': { fill: 'var(--color-gplus)' },
} as const;
