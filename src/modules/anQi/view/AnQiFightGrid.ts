import { AnQiConfig } from '#data/growth/AnQiConfig';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { FunctionConst } from '#tables/FunctionConst';
import { type Entry, isSealed, plateOf, skeletonOf, weaponOf } from '../weapons';
import { AnQiFightGridUI } from './ui/AnQiFightGridUI';
import { type WeaponCell, WeaponHandle } from './WeaponHandle';

/** The stand of the weapon with which one hand fights. */
export class AnQiFightGrid extends AnQiFightGridUI implements WeaponCell {
  readonly handle: WeaponHandle = new WeaponHandle(this);
  readonly gridId = AnQiConfig.FIGHT_GRID;
  entry: Entry | undefined;

  constructor(readonly type: number) {
    super();
    this.showInfo();
  }

  get isUsable(): boolean {
    return !this.feng.visible;
  }

  showInfo(): void {
    const entry = AnQiConfig.getInstance().getFightGridData(this.type);
    const weapon = weaponOf(entry);
    this.entry = entry;
    this.feng.visible = isSealed(this.type);
    this.txt_unlock.text = FuncOpenManager.getInstance().getFuncOpenLevel(FunctionConst.FUNCTION_AN_QI_GRID2);
    this.qualityBg.visible = !!weapon;
    if (!entry || !weapon) {
      this.body.stop();
      return;
    }
    this.qualityBg.skin = plateOf(entry);
    this.txt_lv.text = `${entry.lv}`;
    this.body.source = skeletonOf(weapon);
    if (!this.body.isPlaying) this.body.play();
  }

  mark(dragged: Entry | undefined): void {
    this.noTips.visible = !!dragged && this.isUsable && dragged.type !== this.type;
  }
}
