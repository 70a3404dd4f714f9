import { isPlainObject, isPrimitive } from 'es-toolkit';
import type { AttributesOf, BlockDefinition, BlockMetadata, PhoneFile } from '@/content';
import { __, _x } from '@/platform';
import { getIconColor } from '@/vantrel';
import { firstRegisteredCategory } from '../shared/first-registered-category';

/** A picture or film of a story, as the host's story editor writes it into the post. */
export interface StoryMediaFile extends PhoneFile {
  readonly link?: string;
  readonly mime?: string;
  /** "image" or "video". */
  readonly type?: string;
  readonly alt?: string;
  readonly caption?: string;
}

/** Looked up once: the type is read again at each change of language, whatever groups there are. */
let category: string | undefined;

const metadata = {
  name: 'vantrel/story',
  get title() {
    return __('Story', 'vantrel');
  },
  get description() {
    return __('Add an interactive story.', 'vantrel');
  },
  get keywords() {
    return ['story', 'image', 'video', 'gallery'].map((word) =>
      _x(word, 'block search term', 'vantrel'),
    );
  },
  get category() {
    category ??= firstRegisteredCategory('media', 'layout');
    return category;
  },
  attributes: {
    /** The site's; the editor hands them back as they are. */
    settings: { type: 'object' },
    mediaFiles: { type: 'array', default: [] },
  },
  supports: { html: false },
} as const satisfies BlockMetadata;

export type StoryAttributes = AttributesOf<typeof metadata.attributes>;

/** What says which file it is, and what readers hear of it. */
const texts = ['id', 'url', 'alt'] as const;

/** A stored list may hold anything. */
export const getStoryFiles = ({ mediaFiles }: StoryAttributes): readonly StoryMediaFile[] =>
  mediaFiles.filter(
    (file) => isPlainObject(file) && texts.every((name) => isPrimitive(file[name])),
  );

/** What the host doesn't tell anew of a file stays. */
function replaceFile(
  file: PhoneFile,
  { id, url = file.url }: PhoneFile,
  { mediaFiles }: StoryAttributes,
): Partial<StoryAttributes> {
  // An upload that was called off takes no picture out of the story: the person does that.
  if (id === undefined) return {};
  const changed = { ...file, id, url, link: url };
  return { mediaFiles: mediaFiles.map((other: unknown) => (other === file ? changed : other)) };
}

/** Pictures and films that readers page through. People put them together in the host. */
export const story: BlockDefinition<StoryAttributes> = {
  name: metadata.name,
  metadata,
  settings: {
    get icon() {
      return { src: 'story', foreground: getIconColor() ?? undefined };
    },
    save: () => <div className="qz-story" />,
    files: {
      hasTextIds: true,
      needsNoAddress: true,
      list: getStoryFiles,
      replace: (file, { writtenId, url }, story) =>
        replaceFile(file, { id: writtenId, url }, story),
      save: replaceFile,
    },
    example: {
      attributes: {
        mediaFiles: [
          {
            alt: '',
            caption: '',
            mime: 'image/jpg',
            type: 'image',
            id: 22,
            url: 'https://corvana.example/examples/harbour.jpg',
          },
        ],
      },
    },
  },
};
