/** A file of the site's media library, or one on the phone that may get there. */
export interface MediaFile {
  readonly id: number;
  /** Below `public/media/`. */
  readonly file: string;
  readonly title: string;
  readonly alt: string;
  readonly mime: string;
  readonly width?: number;
  readonly height?: number;
}

const drawing = (id: number, name: string, title: string, alt: string): MediaFile => ({
  id,
  file: `${name}.svg`,
  title,
  alt,
  mime: 'image/svg+xml',
  width: 1200,
  height: 800,
});

const film: MediaFile = {
  id: 22,
  file: 'tide.webm',
  title: 'The tide comes in',
  alt: '',
  mime: 'video/webm',
  width: 640,
  height: 360,
};

const siteFiles: MediaFile[] = [
  drawing(11, 'harbour', 'Harbour at dusk', 'Sailing boats before a row of lit houses'),
  drawing(12, 'lighthouse', 'The lighthouse', 'A red and white lighthouse on a green hill'),
  drawing(13, 'cliffs', 'Chalk cliffs', 'White cliffs above a sandy bay'),
  drawing(14, 'fog', 'Hills in the fog', 'Hills that fade into the fog'),
  drawing(15, 'soup', 'Pumpkin soup', 'A bowl of orange soup beside a slice of bread'),
  drawing(16, 'tide-pool', 'Tide pool', 'Two starfish in a pool between grey stones'),
  drawing(17, 'path', 'The upper path', 'A sandy path that winds along the coast'),
  {
    ...drawing(18, 'sails', 'Sails in the bay', 'Three sailing boats in a blue bay'),
    width: 800,
    height: 1000,
  },
  { id: 21, file: 'waves.wav', title: 'Waves', alt: '', mime: 'audio/wav' },
  film,
  { id: 23, file: 'tide-table.pdf', title: 'Tide table', alt: '', mime: 'application/pdf' },
];

export const listSiteFiles = (): readonly MediaFile[] => siteFiles;

/** Adds an uploaded file to the site, which gives it an id of its own. */
export function addSiteFile(file: MediaFile): MediaFile {
  const added = { ...file, id: Math.max(...siteFiles.map(({ id }) => id)) + 1 };
  siteFiles.push(added);
  return added;
}

export const phoneFiles: readonly MediaFile[] = [
  drawing(0, 'dunes', 'Dunes', ''),
  drawing(0, 'bread', 'Bread', ''),
  drawing(0, 'gulls', 'Gulls', ''),
  film,
];

/** "image", "video", "audio" or "file": how the site and the editor sort media. */
export function mediaType({ mime }: MediaFile) {
  const [kind] = mime.split('/');
  return kind === 'application' ? 'file' : kind;
}

export const siteAddress = new URL('.', document.baseURI).href;

export const fileAddress = ({ file }: MediaFile) => `${siteAddress}media/${file}`;

/** The file at an address that the site or the phone gave, in whatever size. */
export function findFile(address: string) {
  const plain = address.replace(/\?size=\w+/, '');
  return [...siteFiles, ...phoneFiles].find(({ file }) => plain.endsWith(`/${file}`));
}
