import { type Block, count, parse, serialize } from '@/content';
import { store as blockEditorStore, withCorrections } from '@/document';
import { HostBridge } from '@/host-bridge';
import { namesPhoneFile, uploadsStore, withUploadedFiles } from '@/media';
import { applyFilters, type Registry } from '@/platform';
import { editorStore, editPostStore } from '@/post';
import type { PostRecord } from '../open-post';

interface PostText {
  readonly title: string;
  readonly html: string;
  /** The text without what views have corrected by themselves since somebody edited it. */
  readonly editedHtml: string;
}

/** The post as the host knows it: what it was handed last, and what it wants changed. */
export class HostedPost {
  private last: PostText;
  private isOpen = false;
  /** What the host wanted before the post was on the canvas. */
  private waiting: (() => unknown)[] | undefined = [];

  constructor(
    private readonly registry: Registry,
    { title, content }: PostRecord,
  ) {
    this.last = { title: title.raw, html: content.raw, editedHtml: content.raw };
  }

  change(run: () => unknown): void {
    if (this.waiting) this.waiting.push(run);
    else run();
  }

  /** To be called when the canvas has the post's blocks. */
  async shown(): Promise<void> {
    // Some changes are made on the canvas, which takes over those of the post in between.
    for (const run of this.waiting ?? []) await run();
    this.waiting = undefined;
  }

  /** To be called when the post's text has become blocks, before anything changes them. */
  opened(): void {
    const blocks = this.registry.select(editorStore).getEditorBlocks();
    const { title } = this.last;
    this.isOpen = true;
    this.last = {
      title,
      // Written when somebody asks: opening a post never waits for it.
      get html() {
        return serialize(blocks);
      },
      get editedHtml() {
        return this.html;
      },
    };
  }

  /** The host asks for the post. What it wanted changed before that is in the answer. */
  answer(): void {
    if (this.waiting?.length) this.waiting.push(() => this.handOver());
    else this.handOver();
  }

  /** Before the post is open the host gets it back as it came. */
  handOver(): void {
    const { last } = this;
    const present = this.isOpen ? this.read() : last;
    const isEdited = present.title !== last.title || present.editedHtml !== last.editedHtml;
    const { title, html } = isEdited ? present : last;
    const isChanged = title !== last.title || html !== last.html;
    const { getGlobalBlockCount } = this.registry.select(blockEditorStore);
    HostBridge.provideToNative_Html(html, title, isChanged, {
      characterCount: count(html, 'characters_including_spaces'),
      wordCount: count(html, 'words'),
      paragraphCount: getGlobalBlockCount('core/paragraph'),
      blockCount: getGlobalBlockCount(),
    });
    if (isEdited) this.last = { title, html, editedHtml: present.editedHtml };
  }

  private read(): PostText {
    const { getEditorBlocks, getEditedPostAttribute } = this.registry.select(editorStore);
    const isTyped = this.registry.select(editPostStore).getEditorMode() === 'text';
    // The field in which the post is edited as text answers, while there is one.
    const typed = isTyped ? applyFilters('native.persist-html') : undefined;
    const title = getEditedPostAttribute('title') ?? '';
    if (typeof typed === 'string') {
      const html = this.withUploads(typed);
      return { title, html, editedHtml: html };
    }
    const blocks = getEditorBlocks();
    const write = (list: readonly Block[]) => serialize(withUploadedFiles(list, this.uploads));
    return { title, html: write(withCorrections(blocks)), editedHtml: write(blocks) };
  }

  private get uploads() {
    return this.registry.select(uploadsStore).getUploads();
  }

  /** What somebody types may name a file of the phone that is on the site by now. */
  private withUploads(typed: string): string {
    if (!this.uploads.size || !namesPhoneFile(typed)) return typed;
    const blocks = parse(typed);
    const uploaded = withUploadedFiles(blocks, this.uploads);
    return uploaded === blocks ? typed : serialize(uploaded);
  }
}
