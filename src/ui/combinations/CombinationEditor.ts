import { notice1 } from '#core/globals';
import { CombinationEditorUI, type TickCellUI } from './ui/CombinationUI';

/** The places of the combination in use, as the readers of treasures and arts keep them. */
export interface ActiveCombination {
  /** The combination's own list, or an empty one while none is in use. */
  getFightIds(): number[];
  checkGou(id: number): boolean;
  checkChooseMax(): boolean;
  /** Puts in with 1, takes out with 2. */
  setFightId(id: number, mode: number): void;
}

export interface EditorOptions {
  readonly tip: string;
  /** Shows one of `owned`. The editor sets its tick. */
  readonly cell: new () => TickCellUI;
  readonly combination: ActiveCombination;
  /** The number of that combination. */
  readonly number: () => number | undefined;
  readonly owned: () => readonly { readonly id: number }[];
  readonly send: (ids: number[]) => void;
}

export const COMBINATION_FULL = '已达组合上限';
/** What lies under a tick fades, so that the tick stands out. */
const TICKED_ALPHA = 0.45;

/** Lets the player tick what he owns into the combination in use. The server hears of it when he closes the popup. */
export class CombinationEditor extends CombinationEditorUI {
  /**
   * By combination, its places since the player's last tick. Before he closes the popup, the server may tell them anew,
   * or bring another combination into use.
   */
  readonly #ticked = new Map<number | undefined, number[]>();
  #owned: ReturnType<EditorOptions['owned']> = [];

  constructor(private readonly options: EditorOptions) {
    super();
    const { _list } = this;
    this.txt_tip.text = options.tip;
    _list.cell = options.cell;
    _list.selectEnable = false;
    _list.pickHandler = (_, index) => this.#toggle(this.#owned[index]!.id);
    _list.renderHandler = (cell, index) => {
      cell.img_gou.visible = options.combination.checkGou(this.#owned[index]!.id);
      for (const child of cell.children)
        child.alpha = cell.img_gou.visible && child !== cell.img_gou ? TICKED_ALPHA : 1;
    };
    this.on('enter', this, this.showInfo).on('leave', this, this.#send);
  }

  /** Shows the combination in use, with what the player has ticked into it. */
  showInfo(): void {
    const { combination, number, owned } = this.options;
    Object.assign(combination.getFightIds(), this.#ticked.get(number()));
    this._list.array = this.#owned = owned();
  }

  #toggle(id: number): void {
    const { combination, number } = this.options;
    if (combination.checkGou(id)) combination.setFightId(id, 2);
    else if (combination.checkChooseMax()) notice1(COMBINATION_FULL);
    else combination.setFightId(id, 1);
    this.#ticked.set(number(), [...combination.getFightIds()]);
    this.showInfo();
  }

  /** An empty list would wipe what the server has stored. */
  #send(): void {
    const ids = this.#ticked.get(this.options.number());
    this.#ticked.clear();
    if (ids?.length) this.options.send(ids);
  }
}
