import type { PetInfo } from '#data/roles/PetModeVO';
import { Box, Picture } from '#engine';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { ItemGrid } from '#ui/items/ItemGrid';
import { LayerManager } from '#ui/layers/LayerManager';
import type { PetClearModule } from '../PetClearModule';
import { DISCARD, SAVE } from '../petRules';
import { attributeItem, changedItem } from './parts/extraAttributes';
import { PetClearResultUI } from './ui/pet/PetClearResultUI';

/** The cells of a few attributes, and of more than fit in that size. */
const ROOMY = { most: 5, type: 3, space: 28 };
const TIGHT = { type: 4, space: 8 };
const ARROW = { skin: 'pet/imgJiantou.png', width: 34, height: 34 };
/** Reaches over any stage. */
const VEIL = { left: -1000, right: -1000, top: -1000, bottom: -1000, backColor: '#000000', alpha: 0.7 };

/** The attributes of a hero above those that were drawn for him. The player must decide before he goes on. */
export class PetClearResult extends PetClearResultUI {
  readonly #frame = new TabFrame2({ titleSkin: 'pet/imgClear.png', panelView: this });
  #hero: PetInfo | undefined;

  constructor(module: PetClearModule) {
    super();
    const frame = this.#frame;
    frame.isModal = true;
    frame.btnClose.visible = frame.btn_close.visible = false;
    frame.addChildAt(Object.assign(new Box(), VEIL), 0);
    this.btnCancel.on('click', this, () => module.decide(this.#hero!, DISCARD));
    this.btnSave.on('click', this, () => module.decide(this.#hero!, SAVE));
  }

  show(hero: PetInfo): void {
    const drawn = hero.resetAttrs;
    const present = drawn.map(({ id }) => hero.extAttrs.find(one => one.id === id));
    const { type, space } = drawn.length > ROOMY.most ? TIGHT : ROOMY;
    this.#hero = hero;
    for (const row of [this.itemBox1, this.itemBox2]) Object.assign(row, { type, space });
    this.itemBox1.dataSource = present.map(attribute => attributeItem(attribute));
    this.itemBox2.dataSource = drawn.map((attribute, place) => changedItem(attribute, present[place]));
    this.#showArrows(drawn.length, ItemGrid.SIZE[type]! + space);
    LayerManager.prompt.addChild(this.#frame);
  }

  hide(): void {
    this.#frame.removeSelf();
  }

  #showArrows(count: number, step: number): void {
    const arrows = this.boxArrows;
    arrows.space = step - ARROW.width;
    while (arrows.numChildren > count) arrows.removeChildAt(0)?.destroy();
    while (arrows.numChildren < count) arrows.addChild(Object.assign(new Picture(), ARROW));
  }
}
