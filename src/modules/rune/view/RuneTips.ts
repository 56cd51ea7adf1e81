import { ItemConfig } from '#data/items/ItemConfig';
import { ItemVO } from '#data/items/ItemVO';
import { AttrConfig } from '#data/roles/AttrConfig';
import { type DisplayNode, type PointerInfo, pointer } from '#engine';
import type { RuneMainVO } from '#proto';
import { LayerManager } from '#ui/layers/LayerManager';
import { RuneConfig, slotsOf } from '../RuneConfig';
import { RuneModule } from '../RuneModule';
import { RuneTipsUI } from './ui/RuneTipsUI';

const Y_IN_PANEL = 146;

/** A rune's attribute, and where it can go: into a slot of its type, or out of the one that it is in. */
export class RuneTips extends RuneTipsUI {
  constructor() {
    super();
    this.btnAdd1.clickHandler = () => this.#inlay(0);
    this.btnAdd2.clickHandler = () => this.#inlay(1);
    this.btnRemove.clickHandler = () => {
      RuneModule.getInstance().onRuneRemove_S(this.#rune.grid);
      this.removeSelf();
    };
    this.on('leave', this, () => pointer.offCaller(this));
  }

  /** Shows it in a window, until the player presses elsewhere. */
  show(rune: RuneMainVO, parent: DisplayNode): void {
    parent.addChild(Object.assign(this, { dataSource: rune, centerX: 0, y: Y_IN_PANEL }));
    pointer.on('press', this, this.#leaveUnlessHit);
  }

  protected override onData(): void {
    if (!this.dataSource) return;
    const config = RuneConfig.getInstance();
    const rune = this.#rune;
    const attribute = config.attributeOf(rune);
    this.lblName.text = config.itemOf(rune)?.name;
    this.lblName.color = ItemConfig.getQualityColor(config.modeDic.get(rune.Id)?.quality ?? 0);
    this.lblContent.text =
      attribute && `${AttrConfig.getAttrName(attribute.key)}+${AttrConfig.getAttrFormat(attribute)}`;
    this.btnRemove.visible = rune.grid > 0;
    this.btnAdd1.visible = this.btnAdd2.visible = !this.btnRemove.visible;
    this.btnAdd2.disabled = !config.unlockGrid.includes(this.#slots[1]);
  }

  get #rune(): RuneMainVO {
    const shown = this.dataSource;
    return (shown instanceof ItemVO ? shown.para : shown) as RuneMainVO;
  }

  get #slots(): [number, number] {
    return slotsOf(RuneConfig.getInstance().modeDic.get(this.#rune.Id)?.type ?? 0);
  }

  #inlay(which: 0 | 1): void {
    RuneModule.getInstance().onRuneReplace_S(this.#rune.Id, this.#slots[which]);
    LayerManager.tip.closeAll();
  }

  #leaveUnlessHit({ target }: PointerInfo): void {
    if (!this.contains(target)) this.removeSelf();
  }
}
