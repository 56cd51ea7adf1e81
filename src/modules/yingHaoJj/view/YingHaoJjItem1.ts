import { SharedTextures } from '#ui/animation/SharedTextures';
import { rowSpace } from '#ui/items/rowSpace';
import { RewardCell } from '#ui/rewards/RewardCell';
import { RewardState } from '#ui/rewards/RewardState';
import { YingHaoJjItem1UI } from './ui/YingHaoJjItem1UI';

const SPACE = 6;
const lineSkin = (isFilled: boolean) => `yingHaoJj/img_jd${isFilled ? '' : 'Bg'}.png`;

/** A level with its free reward and those of the two tiers. A click on any that is ready claims all. */
export class YingHaoJjItem1 extends YingHaoJjItem1UI {
  constructor() {
    super();
    this._eff.dataProvider = SharedTextures.funcIconCircle;
    for (const cell of [this.cellBasic, this.cellAdvanced]) this.#claiming(cell);
  }

  protected override onData(): void {
    const { vo, nowLv, maxLv } = this.dataSource;
    this.txt_lv.text = `${vo.lv}级`;
    this.imgBadge.skin = `yingHaoJj/img_yuan${nowLv >= vo.lv ? 1 : 2}.png`;
    Object.assign(this.imgUp, { visible: vo.lv > 1, skin: lineSkin(nowLv >= vo.lv) });
    Object.assign(this.imgDown, { visible: vo.lv < maxLv, skin: lineSkin(nowLv > vo.lv) });
    this.cellBasic.show(vo.basicItem, vo.basic);
    this.cellAdvanced.show(vo.advancedItem, vo.advanced, { padlock: vo.advanced === RewardState.LOCKED });

    this.boxSuper.space = rowSpace(vo.superItem.length, this.cellBasic.width, SPACE, this.panelSuper.width);
    const cells = this.boxSuper.children as readonly RewardCell[];
    for (const cell of cells.slice(vo.superItem.length)) cell.destroy();
    for (const [index, item] of vo.superItem.entries()) {
      const cell =
        cells[index] ?? this.boxSuper.addChild(this.#claiming(Object.assign(new RewardCell(), { type: 6, sway: 30 })));
      cell.show(item, vo.super, { padlock: vo.super === RewardState.LOCKED });
    }
  }

  #claiming(cell: RewardCell): RewardCell {
    cell.btn_claim.on('click', this, () => this.dataSource.claim());
    return cell;
  }
}
