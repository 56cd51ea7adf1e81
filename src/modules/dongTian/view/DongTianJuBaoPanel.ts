import { DispatchManager } from '#core/schedule/DispatchManager';
import { cashText } from '#data/bag/cashPrice';
import { DongTianData } from '#data/home/DongTianData';
import { ItemConfig } from '#data/items/ItemConfig';
import type { JuBaoPenVO } from '#proto';
import { RechargeType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { ClipUtil } from '#ui/controls/ClipUtil';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { FULL, isClaimed, isFilling, isOwned } from '../bowlRules';
import type { DongTianModule } from '../DongTianModule';
import { DongTianJuBaoPanelUI } from './ui/DongTianJuBaoPanelUI';

const FULL_EFFECT = 'res/animation/xiuWeiProcessEff.json';
const TAB_REDS = [RedID.v9000411, RedID.v9000412, RedID.v9000413];

/** The treasure bowl: a tier on each tab, which is bought, fills with what the player robs, and is claimed. */
export class DongTianJuBaoPanel extends DongTianJuBaoPanelUI {
  constructor(private readonly module: DongTianModule) {
    super();
    this.btn_tab.selectHandler = () => this.showPage();
    this.btn_buy.on('click', this, this.#buyOrClaim);
    this.btn_go.on('click', module, module.explore);
    this.on('leave', this, () => (this.btn_tab.intSelectIndex = -1));
    for (const [place, tab] of this.btn_tab.items.entries()) RedPointUtil.regUI(TAB_REDS[place]!, tab);
  }

  showPage(): void {
    const place = this.btn_tab.selectedIndex;
    if (place < 0) return;
    this.pen.skin = `res/bg/img_pen${place + 1}.png`;
    this._eff.source = `res/animation/juBaoPenEff${place + 1}.json`;
    this._eff.play();
    const tier = this.dataSource[place];
    if (!tier) return;
    this.#showOffer(tier);
    this.#showProgress(tier.schedule);
    this.ylq.visible = isClaimed(tier);
    this.btn_go.visible = !isClaimed(tier) && isFilling(tier);
    this.btn_buy.visible = !isClaimed(tier) && !isFilling(tier);
    this.btn_buy.label = isOwned(tier) ? '领 取' : cashText(tier.rmb);
  }

  protected override onData(): void {
    if (this.btn_tab.selectedIndex < 0) this.#chooseTier();
    this.showPage();
  }

  #chooseTier(): void {
    const open = this.dataSource.findIndex(tier => !isClaimed(tier));
    this.btn_tab.intSelectIndex = open < 0 ? TAB_REDS.length - 1 : open;
  }

  #showOffer({ id, show }: JuBaoPenVO): void {
    this.fanLi.visible = show > 0;
    this.num.text = `${show}%`;
    const row = DongTianData.getInstance().juBaoDic.get(id);
    if (!row) return;
    const [reward] = ItemConfig.getInstance().getItemVoList(row.rew) ?? [];
    this.txt_tip1.text = row.text1;
    this.txt_tip2.text = row.text2.replace('{0}', `${row.rise}`);
    this.item.showItem(reward, { num: 1, showNum: false });
    this.txt_itemNum.text = `${reward?.num || 1}`;
  }

  #showProgress(percent: number): void {
    const { jdBg } = this;
    this.txt_jd.text = `${percent}%`;
    ClipUtil.setRectMask(this.jd, jdBg, Math.min(percent / FULL, 1));
    if (percent < FULL) UIEffectManager.stopUIEff(FULL_EFFECT, jdBg);
    else UIEffectManager.addUIEff(FULL_EFFECT, jdBg, 0, { x: jdBg.width / 2, y: jdBg.height / 2, index: 0 });
  }

  #buyOrClaim(): void {
    const tier = this.dataSource[this.btn_tab.selectedIndex];
    if (!tier) return;
    if (isOwned(tier)) this.module.claimBowl(tier);
    else DispatchManager.dispatchEventN(ModuleCommand.RECHARGE_ASK, RechargeType.JU_BAO, tier.id, tier.rmb);
  }
}
