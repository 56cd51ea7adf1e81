import { ItemConfig } from '#data/items/ItemConfig';
import { MapManager } from '#data/map/MapManager';
import { button, data, image, label, layout } from '#engine';
import { look } from '../controls/look';
import { itemGridHBox } from '../items/parts';
import { RewardState } from './RewardState';

/** The gift for passing a stage. */
export interface StageGift {
  readonly id: number;
  /** The stage is called by its map and this. */
  readonly mapId?: number;
  readonly nume: string;
  /** An item list. */
  readonly rewards: string;
  /** A `RewardState`. */
  readonly state: number;
}

/** A new list, in which what has been claimed stands last. */
export function claimedLast(gifts: readonly StageGift[]): StageGift[] {
  const rankOf = ({ state }: StageGift) => Number(state === RewardState.CLAIMED);
  return [...gifts].sort((a, b) => rankOf(a) - rankOf(b));
}

/** A stage's gift in a list. A base for rows' layouts. */
export class StageGiftRow extends layout(
  { width: 574, height: 132 },
  data<StageGift>(),
  image('bg', look.row),
  image('', { skin: 'common/img_hw.png', x: 18, y: 14, width: 24, height: 24 }),
  label('txt_desc', { x: 48, y: 14 }),
  itemGridHBox('_list', { type: 2, space: 12, x: 20, y: 50, width: 460, height: 86, scaleX: 0.8, scaleY: 0.8 }),
  image('ylq', { skin: 'common/img_hasGet.png', right: 30, centerY: 0 }),
  button('btn_get', { ...look.mainButton, labelSize: 28, width: 142, height: 52, right: 20, centerY: 0 }),
) {
  protected override onData(): void {
    const { mapId = 0, nume, rewards, state } = this.dataSource;
    const items = ItemConfig.getInstance();
    this.txt_desc.text = `通关${MapManager.getInstance().getMapMode(mapId)?.name ?? ''}${nume}`;
    this._list.dataSource = items.getItemVOAdd(items.getItemVoList(rewards));
    this.ylq.visible = state === RewardState.CLAIMED;
    this.btn_get.visible = !this.ylq.visible;
    this.btn_get.disabled = state === RewardState.LOCKED;
    this.btn_get.label = this.btn_get.disabled ? '未完成' : '领 取';
  }
}
