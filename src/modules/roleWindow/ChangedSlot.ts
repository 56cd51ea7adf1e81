import { TweenMin } from '#core/tween/TweenMin';
import { tweenTo } from '#core/tween/tweenTo';
import { BagData } from '#data/bag/BagData';
import type { ItemVO } from '#data/items/ItemVO';
import type { DisplayNode } from '#engine';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { ItemGrid } from '#ui/items/ItemGrid';

const EFFECT = 'res/animation/roleEquipChangeTipEff.json';
const START = { x: -35, y: -80 };
const SLIDE_MS = 1500;
const CELL = { type: 4, showNum: false };

/** One slot of the change tip: the worn piece, and the new one that slides onto it. */
export class ChangedSlot {
  readonly lower = new ItemGrid();
  readonly upper = new ItemGrid();

  constructor(
    private readonly frame: DisplayNode,
    readonly subType: number,
  ) {
    this.lower.name = this.upper.name = `${subType}`;
    this.lower.move(frame.x, frame.y);
  }

  show(fresh: ItemVO | undefined): void {
    const { frame, lower, upper } = this;
    const worn = BagData.getInstance().getRoleGridData(BagData.ROLE_EQUIP_TYPE, BagData.ROLE_EQUIP, this.subType);
    this.stop();
    lower.showItem(worn, CELL);
    lower.visible = !!worn;
    upper.showItem(fresh, CELL);
    upper.visible = !!fresh;
    upper.move(frame.x + START.x, frame.y + START.y);
    if (fresh) UIEffectManager.addUIEff(EFFECT, frame, 1, { x: frame.width >> 1, y: frame.height >> 1, gap: 100 });
  }

  slide(): void {
    tweenTo(this.upper, SLIDE_MS, { x: this.frame.x, y: this.frame.y });
  }

  stop(): void {
    TweenMin.kill(this.upper);
    UIEffectManager.stopUIEff(EFFECT, this.frame);
  }
}
