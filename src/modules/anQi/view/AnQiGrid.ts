import { numberOf } from '#core/resources/rows';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { AnQiConfig } from '#data/growth/AnQiConfig';
import { ModuleCommand } from '#tables/ModuleCommand';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { objectionOf } from '../dragRules';
import { Deployed, type Entry, iconOf, plateOf, weaponOf } from '../weapons';
import { showDiamonds } from './showDiamonds';
import { AnQiGridUI } from './ui/AnQiGridUI';
import { type WeaponCell, WeaponHandle } from './WeaponHandle';

/** A grid of the weapons' bag: closed, empty, or with a weapon. */
export class AnQiGrid extends AnQiGridUI implements WeaponCell {
  readonly handle: WeaponHandle = new WeaponHandle(this);
  type = AnQiConfig.TYPE1;
  entry: Entry | undefined;

  constructor(readonly gridId: number) {
    super();
    this.box.on('click', this, this.#unlock);
    this.showInfo(this.type);
  }

  get isUsable(): boolean {
    return !!this.entry;
  }

  showInfo(type: number): void {
    const config = AnQiConfig.getInstance();
    const entry = config.getGridData(type, this.gridId);
    const weapon = weaponOf(entry) && entry;
    Object.assign(this, { type, entry });
    this.box.visible = !!config.msg && !entry && this.#price > 0;
    showDiamonds(this.txt_need, this.#price);
    this.body.visible = this.qualityBg.visible = !!weapon;
    this.ysz.visible = weapon?.fsType === Deployed.role;
    this.fsysz.visible = weapon?.fsType === Deployed.secondBody;
    if (!weapon) return;
    this.body.skin = iconOf(weapon.id);
    this.qualityBg.skin = plateOf(weapon);
    this.txt_lv.text = `${weapon.lv}`;
  }

  /** Tells whether it would take a weapon that is being dragged. */
  mark(dragged: Entry | undefined): void {
    const objection = dragged && !this.box.visible ? objectionOf(this, dragged) : undefined;
    this.imgMask.visible = objection !== undefined;
    this.pinZhi.visible = !!objection;
    if (objection) this.txt_tip.text = objection;
  }

  showUnlockEff(): void {
    UIEffectManager.addUIEff('res/animation/TianFuActiveEff.json', this, 1, { x: this.width / 2, y: this.height / 2 });
  }

  get #price(): number {
    return numberOf(AnQiConfig.getInstance().bagDic.get(this.gridId)?.csm);
  }

  #unlock(): void {
    if (GameData.roleVO.diamondEnough(this.#price)) {
      DispatchManager.dispatchEventN(ModuleCommand.AN_QI_OPEN_GRID, this.type, this.gridId, this.#price);
    } else DispatchManager.dispatchEventN(ModuleCommand.OPEN_RECHARGE_TIPS);
  }
}
