/** The public site of the platform that posts are written for. */
export const platformSite = 'https://corvana.example/';
