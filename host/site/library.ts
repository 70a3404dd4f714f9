/** A file of the site's media library. */
export interface SiteFile {
  readonly id: number;
  /** Below `public/media/`. */
  readonly file: string;
  readonly title: string;
  readonly alt: string;
  readonly mime: string;
  readonly width?: number;
  readonly height?: number;
}

const drawings: readonly (readonly [id: number, name: string, title: string, alt: string])[] = [
  [11, 'harbour', 'Harbour at dusk', 'Sailing boats before a row of lit houses'],
  [12, 'lighthouse', 'The lighthouse', 'A red and white lighthouse on a green hill'],
  [13, 'cliffs', 'Chalk cliffs', 'White cliffs above a sandy bay'],
  [14, 'fog', 'Hills in the fog', 'Hills that fade into the fog'],
  [15, 'soup', 'Pumpkin soup', 'A bowl of orange soup beside a slice of bread'],
  [16, 'tide-pool', 'Tide pool', 'Two starfish in a pool between grey stones'],
  [17, 'path', 'The upper path', 'A sandy path that winds along the coast'],
  [18, 'sails', 'Sails in the bay', 'Three sailing boats in a blue bay'],
];

const picture = ([id, name, title, alt]: (typeof drawings)[number]): SiteFile => ({
  id,
  file: `${name}.svg`,
  title,
  alt,
  mime: 'image/svg+xml',
  width: name === 'sails' ? 800 : 1200,
  height: name === 'sails' ? 1000 : 800,
});

export const siteFiles: readonly SiteFile[] = [
  ...drawings.map(picture),
  { id: 21, file: 'waves.wav', title: 'Waves', alt: '', mime: 'audio/wav' },
  {
    id: 22,
    file: 'tide.webm',
    title: 'The tide comes in',
    alt: '',
    mime: 'video/webm',
    width: 640,
    height: 360,
  },
  { id: 23, file: 'tide-table.pdf', title: 'Tide table', alt: '', mime: 'application/pdf' },
];

/** "image", "video", "audio" or "file": how the site and the editor sort media. */
export function mediaType({ mime }: SiteFile) {
  const [kind] = mime.split('/');
  return kind === 'application' ? 'file' : kind;
}

export const siteAddress = new URL('.', document.baseURI).href;

export const fileAddress = ({ file }: SiteFile) => `${siteAddress}media/${file}`;
