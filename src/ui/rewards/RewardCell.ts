import { box, image, layout } from '#engine';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { ItemGrid, type ItemLike } from '#ui/items/ItemGrid';
import { itemGrid } from '#ui/items/parts';
import { filled } from '../controls/look';
import { RewardState } from './RewardState';

const around = { left: -4, right: -4, top: -4, bottom: -4 } as const;

/**
 * A reward that is locked, sways while it can be claimed, and is ticked off afterwards. `btn_claim` lies over it only
 * while it can be claimed; at other times a click shows the item's tooltip.
 */
export class RewardCell extends layout(
  { width: 84, height: 84 },
  box(
    'holder',
    { ...filled, anchorX: 0.5, anchorY: 0.5 },
    itemGrid('itemGrid'),
    image('imgChest', { ...filled, visible: false }),
    image('imgLight', { ...around, skin: 'common/img_select.png', sizeGrid: '10,10,10,10', visible: false }),
  ),
  image('imgTick', { skin: 'itemRes/img_gou.png', centerX: 0, centerY: 0, visible: false, mouseEnabled: false }),
  box('btn_claim', { ...filled, visible: false }),
) {
  /** How far it sways to each side, in degrees. */
  sway = 8;
  #type = 2;

  /** A size of `ItemGrid`. */
  get type(): number {
    return this.#type;
  }
  set type(value: number) {
    this.#type = value;
    this.size(ItemGrid.SIZE[value]!, ItemGrid.SIZE[value]!);
  }

  /** An item in a `RewardState`; with a padlock when it has to be bought first. */
  show(item: ItemLike, state: number, { padlock = false } = {}): void {
    const ticked = state === RewardState.CLAIMED;
    this.itemGrid.showItem(item, { type: this.#type, ticked, isShowBindLock: padlock, bind: padlock });
    this.imgChest.visible = this.imgTick.visible = false;
    this.imgLight.visible = state === RewardState.CLAIMABLE;
    this.#offer(state);
  }

  /** A picture in place of an item. */
  showChest(skin: string, state: number): void {
    this.itemGrid.dataSource = null;
    Object.assign(this.imgChest, { skin, visible: true, gray: state === RewardState.CLAIMED });
    this.imgTick.visible = state === RewardState.CLAIMED;
    this.imgLight.visible = false;
    this.#offer(state);
  }

  protected override tellOnStage(onStage: boolean): void {
    super.tellOnStage(onStage);
    this.#swing();
  }

  #offer(state: number): void {
    this.btn_claim.visible = state === RewardState.CLAIMABLE;
    this.#swing();
  }

  #swing(): void {
    const effects = UIEffectManager.getInstance();
    if (this.btn_claim.visible && this.onStage) effects.startRotationLeftRight(this.holder, this.sway);
    else effects.stopRotationLeftRight(this.holder);
  }
}
