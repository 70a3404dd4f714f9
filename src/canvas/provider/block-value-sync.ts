import type { Block } from '@/content';
import { type BlockSelection, blockEditorStore } from '@/document';
import { isShallowEqual, type Registry } from '@/platform';
import { BlockCopies } from './block-copies';

type Blocks = readonly Block[];
type Report = (blocks: Blocks, options: { readonly selection: BlockSelection }) => void;

const nothingSelected: BlockSelection = { selectionStart: {}, selectionEnd: {} };

/** Who holds the blocks that an editor edits: the post, or a record that a block shows. */
export interface BlocksOwner {
  /**
   * A list that was reported comes back here, perhaps after others that were reported later; it
   * changes nothing. Blocks from elsewhere, those of an undo too, have to come in a new list.
   */
  readonly value: Blocks;
  /** Goes with blocks from elsewhere; absent, the selection stays as it is. */
  readonly selection?: BlockSelection;
  /** Takes a change that is an undo step, or the list reported last when a run of typing ends. */
  readonly onChange?: Report;
  /** Takes a change that continues the last step. */
  readonly onInput?: Report;
}

/** What was selected before other blocks came. */
export interface FormerPlace {
  readonly selection: BlockSelection;
  /** The blocks that there were up to the selected one. */
  readonly clientIds: readonly string[];
}

/**
 * Keeps the blocks of a store, or of one container in it, in step with their owner. Every letter
 * that is typed reaches the post through here.
 */
export class BlockValueSync {
  private owner: BlocksOwner = { value: [] };
  /** The owner's last value. */
  private received: Blocks | undefined;
  /** Lists that haven't come back from the owner, oldest first. */
  private reported: readonly Blocks[] = [];
  /** The owner's list for what the store shows, and the store's own. */
  private held: Blocks = [];
  private shown: Blocks = [];
  /** How many undo steps the store had made when it was last looked at. */
  private steps = 0;
  /** How many of its changes somebody had asked for by then. */
  private edits = 0;
  /** Something was reported that may belong to a run of typing. */
  private isRunOpen = false;
  /** When the store was last looked at, and the one that the owner has. */
  private selection = nothingSelected;
  private heldSelection = nothingSelected;
  private leave: (() => void) | undefined;
  private readonly copies: BlockCopies | undefined;

  /** Without a container it is the top level. */
  constructor(
    private readonly registry: Registry,
    private readonly container = '',
    /** Has a say in the selection that comes with blocks from elsewhere. */
    private readonly settleSelection?: (former: FormerPlace) => void,
  ) {
    if (container) this.copies = new BlockCopies(container);
  }

  private get select() {
    return this.registry.select(blockEditorStore);
  }

  /** To be called with what the owner gives, as often as it likes. */
  update(owner: BlocksOwner): void {
    this.owner = owner;
    if (owner.value !== this.received) {
      this.received = owner.value;
      const place = this.reported.indexOf(owner.value);
      if (place < 0) this.load();
      else this.reported = this.reported.slice(place + 1);
    }
    if (this.leave) return;
    this.leave = this.registry.subscribe(this.look, blockEditorStore);
    this.look();
  }

  /** Reports what is still to be reported, and nothing from then on. */
  stop(): void {
    if (!this.leave) return;
    this.look();
    this.leave();
    this.leave = undefined;
  }

  private load(): void {
    const { value, selection } = this.owner;
    this.registry.batch(() => {
      if (this.copies) this.fillContainer(this.copies.copyAll(value));
      else {
        const all = this.select.getClientIdsWithDescendants();
        const former = this.readSelection();
        const clientIds = all.slice(0, all.indexOf(former.selectionStart.clientId ?? '') + 1);
        this.registry.dispatch(blockEditorStore).resetBlocks(value);
        if (selection) this.restoreSelection(selection);
        this.settleSelection?.({ selection: former, clientIds });
      }
      // Inside the batch: the store's listeners are woken at its end.
      this.held = value;
      this.reported = [];
      this.shown = this.select.getBlocks(this.container);
      this.steps = this.select.getPersistentChangeCount();
      this.edits = this.select.getEditCount();
      this.isRunOpen = false;
      this.selection = this.heldSelection = this.readSelection();
    });
  }

  private readSelection(): BlockSelection {
    return {
      selectionStart: this.select.getSelectionStart(),
      selectionEnd: this.select.getSelectionEnd(),
      initialPosition: this.select.getSelectedBlocksInitialCaretPosition(),
    };
  }

  /** What another record holds is no change of the post. */
  private fillContainer(blocks: Blocks): void {
    const dispatch = this.registry.dispatch(blockEditorStore);
    dispatch.continueStep(() => {
      dispatch.setHasControlledInnerBlocks(this.container, true);
      dispatch.replaceInnerBlocks(this.container, blocks);
    });
  }

  private restoreSelection({ selectionStart, selectionEnd, initialPosition }: BlockSelection) {
    const isKnown = [selectionStart, selectionEnd].every(
      ({ clientId }) => !clientId || this.select.getBlock(clientId),
    );
    if (isKnown)
      this.registry
        .dispatch(blockEditorStore)
        .resetSelection(selectionStart, selectionEnd, initialPosition);
  }

  private readonly look = (): void => {
    const { select, container } = this;
    if (container && !select.areInnerBlocksControlled(container)) {
      // The container has gone, and its blocks with it: that is no change of their record. When it
      // is there it has come back, without them.
      if (select.getBlock(container)) this.load();
      return;
    }
    const blocks = select.getBlocks(container);
    const steps = select.getPersistentChangeCount();
    const isStep = steps !== this.steps;
    const formerSelection = this.selection;
    this.selection = this.readSelection();
    const edits = select.getEditCount();
    const isEdited = edits !== this.edits;
    this.edits = edits;
    if (blocks === this.shown || !isEdited) {
      // What views correct by themselves goes along with the next change that somebody makes.
      this.shown = blocks;
      this.steps = steps;
      if (isStep && this.isRunOpen) this.report(true);
      return;
    }
    // Whoever listens to the owner hears of both reports as one.
    this.registry.batch(() => {
      if (isStep) this.reportSelection(formerSelection);
      this.heldSelection = this.selection;
      this.steps = steps;
      this.shown = blocks;
      this.held = this.copies ? this.copies.originalOfAll(blocks) : blocks;
      this.report(isStep);
    });
  };

  /** An undo takes the person back to where they were before the step, not after the last one. */
  private reportSelection(selection: BlockSelection): void {
    if (!this.copies && !isShallowEqual(selection, this.heldSelection))
      this.owner.onInput?.(this.held, { selection });
  }

  private report(isStep: boolean): void {
    const { owner, held, selection } = this;
    this.isRunOpen = !isStep;
    const send = isStep ? owner.onChange : owner.onInput;
    if (!send) return;
    if (held !== this.received && !this.reported.includes(held))
      this.reported = [...this.reported, held];
    send(held, { selection });
  }
}
