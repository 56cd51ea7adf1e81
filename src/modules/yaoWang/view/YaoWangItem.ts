import { GameData } from '#data/GameData';
import { GuideID } from '#data/progress/GuideID';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import { ClientConst } from '#tables/ClientConst';
import { Price } from '#ui/controls/PriceButton';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { type BarrierRow, BarrierState, YaoWangConfig } from '../YaoWangConfig';
import { YaoWangItemUI } from './ui/YaoWangItemUI';

const { BEATEN, SWEPT, NEXT, AFTER_NEXT, LATER } = BarrierState;

/** A demon king: what he gives, and what can be done with him now. */
export class YaoWangItem extends YaoWangItemUI {
  protected override onData(): void {
    const { pzVO, state } = this.dataSource;
    const stageName = RoleGradeConfig.getInstance().stageDic.get(pzVO.grade)?.gradeName ?? '';
    const isOpen = pzVO.grade <= GameData.roleVO.stage;
    this.txt_jie.text = stageName;
    this.head.skin = `res/icon/yaoWang/img_head${pzVO.resourceId}.png`;
    this._list.dataSource = state >= NEXT ? pzVO.fightReward : pzVO.cleanReward;
    this.ytz.visible = state === BEATEN;
    this.btn_fight.visible = state === NEXT && isOpen;
    if (this.btn_fight.visible) GuideID.regiestUI(GuideID.ID29, this.btn_fight);
    this.txt_tip2.visible = state === AFTER_NEXT && isOpen;
    this.lock.visible = state === LATER || (!isOpen && state >= NEXT);
    this.txt_lockTip.text = `通关${stageName}解锁`;
    this.box_sweep.visible = state === SWEPT;
    if (state === SWEPT) this.#showSweep(pzVO);
  }

  #showSweep(row: BarrierRow): void {
    const config = YaoWangConfig.getInstance();
    const { cleanNum: left, allCleanNum: all } = config.msg!;
    this.btn_free.visible = left > 0 && left === all;
    RedPointUtil.showRedOn(this.btn_free, this.btn_free.visible);
    this.btn_buy.visible = left !== all;
    this.btn_buy.disabled = left <= 0;
    this.btn_buy.showPrice(left > 0 ? Price.money(config.sweepPrice(row)) : { label: '扫 荡' });
    this.txt_count.text = `今日次数：${left}/${all}`;
    this.txt_count.color = left > 0 ? ClientConst.GREEN : ClientConst.RED;
  }
}
