import { upright } from '#core/text/wording';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import type { Label } from '#engine';
import { ClientConst } from '#tables/ClientConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { DaoLvConfig } from '../DaoLvConfig';
import { headOf } from '../daoLvRules';
import { DaoLvTiaoZhanItemUI } from './ui/DaoLvTiaoZhanItemUI';

function showNeed(label: Label, text: string, isMet: boolean): void {
  label.text = text;
  label.color = isMet ? ClientConst.GREEN : ClientConst.RED;
}

/** A step of a ladder: won, to be fought, next, or locked. */
export class DaoLvTiaoZhanItem extends DaoLvTiaoZhanItemUI {
  protected override onData(): void {
    const { vo } = this.dataSource;
    this._list.dataSource = ItemConfig.getInstance().getItemVoList1(vo.checkpoint);
    this.txt_jie.text = upright(RoleGradeConfig.getInstance().stageDic.get(vo.gradeId)?.gradeName ?? '');
    this.head.skin = headOf(DaoLvConfig.getInstance().baseDic.get(vo.friendId));
    this.#showState();
  }

  #showState(): void {
    const { vo, copyId, favorability, showTip } = this.dataSource;
    const hasFavour = favorability >= vo.goodOpinionLv;
    const hasLevel = GameData.roleVO.level >= vo.playerLv;
    const isMet = hasFavour && hasLevel;
    this.ytz.visible = vo.id < copyId;
    this.btn_fight.visible = isMet && vo.id === copyId;
    this.txt_tip2.visible = isMet && showTip;
    this.lock.visible = !this.ytz.visible && !this.btn_fight.visible && !this.txt_tip2.visible;
    showNeed(this.txt_lockTip, `好感度${vo.goodOpinionLv}级解锁`, hasFavour);
    showNeed(this.txt_lockTip2, `角色${vo.playerLv}级解锁`, hasLevel);
    RedPointUtil.showRedOn(this.btn_fight, this.btn_fight.visible);
  }
}
