import { MallConfig } from '#data/bag/MallConfig';
import { LegionFightAlert } from '#modules/common/view/LegionFightAlert';
import { LegionFightShopPanel } from '#modules/common/view/LegionFightShopPanel';
import type { LegionFightEnd_C, LegionFightGift_C, LegionFightLookAttr_C, MallLabel_C } from '#proto';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { bringUp } from '#ui/layers/bringUp';
import { LayerManager } from '#ui/layers/LayerManager';
import { LegionFightConfig } from './LegionFightConfig';
import type { LegionFightModule } from './LegionFightModule';
import { LegionFightAttrBuyPanel } from './view/LegionFightAttrBuyPanel';
import { LegionFightEndPanel } from './view/LegionFightEndPanel';
import { LegionFightGiftPanel } from './view/LegionFightGiftPanel';
import { LegionFightJingGongEnd } from './view/LegionFightJingGongEnd';
import { LegionFightMorePanel } from './view/LegionFightMorePanel';
import { LegionFightOtherInfo } from './view/LegionFightOtherInfo';
import { LegionFightPersonAttrPanel } from './view/LegionFightPersonAttrPanel';
import { LegionFightRankGiftPanel } from './view/LegionFightRankGiftPanel';
import { LegionFightRankPanel } from './view/LegionFightRankPanel';
import { LegionFightRecordPanel } from './view/LegionFightRecordPanel';
import { LegionFightSuccessPanel } from './view/LegionFightSuccessPanel';
import { LegionFightTabWindow } from './view/LegionFightTabWindow';
import { LegionFightWinPop } from './view/LegionFightWinPop';
import { WAR_TABS } from './view/warTabs';

/** The windows that open from the war's main window. */
export class LegionFightWindows {
  readonly ranking: LegionFightTabWindow<LegionFightRankPanel>;
  readonly rankGifts: LegionFightTabWindow<LegionFightRankGiftPanel>;
  readonly records: LegionFightTabWindow<LegionFightRecordPanel>;
  readonly successes: LegionFightTabWindow<LegionFightSuccessPanel>;
  readonly gifts: BaseTitleFrame<LegionFightGiftPanel>;
  readonly bonuses: LegionFightAttrBuyPanel;
  readonly shop = new BaseTitleFrame({
    titleSkin: 'legionFight/title5.png',
    panelView: new LegionFightShopPanel(LegionFightConfig.getInstance()._gxItemVO),
  });
  readonly rules = new LegionFightAlert();
  readonly participants = new LegionFightMorePanel();
  readonly attributes = new LegionFightPersonAttrPanel();
  readonly card = new LegionFightOtherInfo();
  readonly summary = new LegionFightEndPanel();
  readonly attackEnd = new LegionFightJingGongEnd();
  readonly winPop = new LegionFightWinPop();

  constructor(module: LegionFightModule) {
    const { ranking, rankGifts, records, successes } = WAR_TABS;
    this.ranking = new LegionFightTabWindow(ranking, new LegionFightRankPanel(), side =>
      module.onLegionFightRank_S(side),
    );
    this.rankGifts = new LegionFightTabWindow(rankGifts, new LegionFightRankGiftPanel(module), side =>
      module.onLegionFightScoreGift_S(side),
    );
    this.records = new LegionFightTabWindow(records, new LegionFightRecordPanel(module), side =>
      module.onLegionFightInfo_S(side),
    );
    this.successes = new LegionFightTabWindow(successes, new LegionFightSuccessPanel(module), side =>
      module.onLegionFightSuccess_S(side),
    );
    this.gifts = new BaseTitleFrame({
      titleSkin: 'legionFight/title6.png',
      panelView: new LegionFightGiftPanel(module),
    });
    this.bonuses = new LegionFightAttrBuyPanel(module);
  }

  showPersonAttr({ attr }: LegionFightLookAttr_C): void {
    bringUp(this.attributes).dataSource = attr;
  }

  showJingGongEnd(end: LegionFightEnd_C): void {
    LayerManager.subPanel.addChild(this.attackEnd).dataSource = end;
  }

  showLbInfo({ list }: LegionFightGift_C): void {
    bringUp(this.gifts).panelView.dataSource = list;
  }

  showShopInfo(reply: MallLabel_C): void {
    if (reply.label === MallConfig.LEGION_FIGHT) bringUp(this.shop).panelView.showInfo(reply);
  }
}
