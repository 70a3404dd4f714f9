/**
 * The simplest post that a person can write: characters, of which a line feed parts paragraphs, and
 * the two ends of the selection. Tests do the same to it and to the editor, and compare.
 */
export class PlainPost {
  private readonly characters: string[];
  anchor = 0;
  focus = 0;

  constructor(text: string) {
    this.characters = [...text];
  }

  get text(): string {
    return this.characters.join('');
  }

  get paragraphs(): readonly string[] {
    return this.text.split('\n');
  }

  private get range(): [start: number, end: number] {
    return [Math.min(this.anchor, this.focus), Math.max(this.anchor, this.focus)];
  }

  write(text: string): void {
    const typed = [...text];
    const [start, end] = this.range;
    this.characters.splice(start, end - start, ...typed);
    this.anchor = this.focus = start + typed.length;
  }

  delete(step: -1 | 1): void {
    if (this.anchor === this.focus) this.focus = this.clamp(this.focus + step);
    this.write('');
  }

  /** Arrows stay in their paragraph. */
  move(step: -1 | 1, isExtending: boolean): void {
    const [start, end] = this.range;
    if (!isExtending && start !== end) this.anchor = this.focus = step < 0 ? start : end;
    else {
      const next = this.clamp(this.focus + step);
      if (this.characters[Math.min(next, this.focus)] !== '\n') this.focus = next;
      if (!isExtending) this.anchor = this.focus;
    }
  }

  /** To the end of a paragraph, as "End" does after a tap on it. */
  goTo(paragraph: number): void {
    const { length } = [...this.paragraphs.slice(0, paragraph + 1).join('\n')];
    this.anchor = this.focus = length;
  }

  private clamp = (offset: number) => Math.max(0, Math.min(this.characters.length, offset));
}
