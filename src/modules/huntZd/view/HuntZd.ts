import { HtmlUtil } from '#core/text/HtmlUtil';
import { TimeUtil } from '#core/text/TimeUtil';
import { green } from '#core/text/wording';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { GameData } from '#data/GameData';
import { openById } from '#data/openById';
import { GuideID } from '#data/progress/GuideID';
import { registerWhile } from '#modules/guide/registerWhile';
import type { HuntingPVPMain_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { HuntZdConfig } from '../HuntZdConfig';
import type { HuntZdModule } from '../HuntZdModule';
import { HuntZdItem } from './HuntZdItem';
import { HuntZdUI } from './ui/HuntZdUI';

function priceText(price: number): string {
  if (!price) return green('免费');
  return (
    MoneyUtil.imgMoneyHtml() +
    HtmlUtil.fontColor(price, GameData.roleVO.diamondEnough(price) ? '#2d3f48' : ClientConst.RED)
  );
}

/** The rivals on offer, and the challenges and refreshes that are left. */
export class HuntZd extends HuntZdUI {
  /** The window id by which the layers know it. */
  readonly _param = FunctionUIConst.UI_HUNTING_PVP;

  constructor(module: HuntZdModule) {
    super();
    this._list.cell = HuntZdItem;
    this._list.hold(({ rival }) => rival.userId);
    this._list.renderHandler = (row, index) => registerWhile(!index, GuideID.ID95, row.btn_fight);
    this._list.onButton(
      row => row.btn_fight,
      ({ rival }) => module.fight(rival),
    );
    this.btn_add.clickHandler = () => module.buyChallenges();
    this.btn_refresh.clickHandler = () => module.refreshList();
    this.btn_tj.clickHandler = () => openById(FunctionUIConst.UI_HUNTING_TU_JIAN);
    this.txt_time.format = left => `自动刷新:${TimeUtil.getTime0(left)}`;
    this.txt_time.endText = '';
    this.txt_time.askHandler = () => module.onHuntingPVPMain_S();
    RedPointUtil.regUI(800101, this.btn_tj);
    RedPointUtil.regUI(800102, this.btn_refresh);
  }

  showInfo({ myStruggle, myRefresh, list, time }: HuntingPVPMain_C): void {
    const config = HuntZdConfig.getInstance();
    const { fightNum } = config.zdBase;
    this.txt_count.text = `争夺次数:${myStruggle}/${fightNum}`;
    this.btn_add.visible = myStruggle !== fightNum;
    this.txt_refresh.text = `刷新次数:${myRefresh}/${config.rfreshArr.length}`;
    this.btn_refresh.disabled = !myRefresh;
    this.txt_need.text = myRefresh ? priceText(config.refreshPrice(myRefresh)) : '';
    this.txt_time.countTo(time);
    this._list.array = list.map(rival => ({ rival, count: myStruggle }));
  }
}
