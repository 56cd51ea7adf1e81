import { catalogText } from '#core/globals';
import { LoadPriority } from '#core/resources/LoadPriority';
import { numberPairsOf } from '#core/resources/rows';
import { wqResManager } from '#core/resources/wqResManager';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { NumberUtil } from '#core/text/NumberUtil';
import { green } from '#core/text/wording';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { openById } from '#data/openById';
import { GuideID } from '#data/progress/GuideID';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import type { HuntingMain_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { followBag } from '#ui/items/followBag';
import { LayerManager } from '#ui/layers/LayerManager';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import { groundPicture, HuntConfig } from '../HuntConfig';
import type { HuntModule } from '../HuntModule';
import { HuntList } from './HuntList';
import { HuntMiBao } from './HuntMiBao';
import { HuntPanelUI } from './ui/HuntPanelUI';

const HELP = 7050701;
const BEFORE_PLUS = 15;

function costText(price: number): string {
  if (!price) return green('免费');
  const owned = ItemConfig.getNumByTempId(ClientConst.DIAMOND);
  const amounts = [owned, price].map(ConvertUtil.tranWanAndYi).join('/');
  return MoneyUtil.imgMoneyHtml() + HtmlUtil.colorGreenRed(owned, price, amounts);
}

/** The hunting ground: what appears there, what it brings, and the attempts that are left. */
export class HuntPanel extends HuntPanelUI {
  readonly #config = HuntConfig.getInstance();
  #listFrame: TabFrame2<HuntList> | undefined;
  #miBaoFrame: TabFrame2<HuntMiBao> | undefined;

  constructor(private readonly module: HuntModule) {
    super();
    this.btnChallenge.clickHandler = () => module.challenge();
    this.btnClear.clickHandler = () => module.sweep();
    this.btn_add.clickHandler = () => module.offerAttempts();
    this.btn_tq.clickHandler = () => module.showTq();
    this.btn_qd.clickHandler = () => this.#showList();
    this.miBaoEnter.clickHandler = () => this.showMiBao();
    this.btn_shop.clickHandler = () => openById(FunctionUIConst.UI_HUNTING_MARKET);
    this.btn_tanHao.clickHandler = () => CommonDescPanel.getInstance().showInfo(catalogText(HELP), '说明');
    this._ptList.dataSource = this.ylList.dataSource = this.#config.base.rewShow;
    RedPointUtil.regUI(800091, this.btnClear);
    RedPointUtil.regUI(800092, this.btnChallenge);
    RedPointUtil.regUI(800093, this.btn_tq);
    RedPointUtil.regUI(800094, this.btn_shop);
    GuideID.regiestUI(GuideID.ID83, this.btnChallenge);
    GuideID.regiestUI(GuideID.ID85, this.miBaoEnter);
    followBag(this, () => this.#config.mainMesg && this.#showAttempts(this.#config.mainMesg));
  }

  showInfo(state: HuntingMain_C): void {
    const stage = RoleGradeConfig.getInstance().stageDic.get(GameData.roleVO.stage);
    const ground = this.#config.getCopyMode(state.barrierId);
    const chances = numberPairsOf(ground?.animalWeightShow);
    // The game counts down from 3, which is too short for a large picture on a slow link.
    if (ground) wqResManager.instance.add(groundPicture(ground), 'image', LoadPriority.IMAGE);
    if (stage) this.txt_name.text = `${stage.gradeName}-猎场`;
    this.chances.write(quality => NumberUtil.performat(chances.get(quality) ?? 0));
    this.box1.visible = !!state.canClear;
    this.box2.visible = !state.canClear;
    this._sdList.dataSource = state.props;
    this.#showAttempts(state);
    if (this.#listFrame?.onStage) this.#listFrame.panelView.showInfo(state);
  }

  showMiBao(): void {
    const { mainMesg } = this.#config;
    if (!mainMesg) return;
    this.#miBaoFrame ??= new TabFrame2({
      titleSkin: 'hunt/title3.png',
      windowId: FunctionUIConst.UI_HUNT_MIBAO_SHOP,
      panelView: new HuntMiBao(),
    });
    LayerManager.subPanel.addChild(this.#miBaoFrame).panelView.showInfo(mainMesg.barrierId);
  }

  #showAttempts(state: HuntingMain_C): void {
    const { allowance, left, price } = this.#config.attemptsOf(state);
    this.txt_count.text = `今日剩余次数:${HtmlUtil.colorGreenRed(left, 1, `${left}/${allowance}`)}`;
    this.btn_add.x = this.txt_count.x + this.txt_count.width + BEFORE_PLUS;
    this.btnChallenge.disabled = !left;
    this.btnClear.disabled = !left || !state.canClear;
    this.txt_need2.text = left ? costText(price) : '';
    this.txt_need1.text = left && !price && !state.canClear ? '挑战后开启' : this.txt_need2.text;
  }

  #showList(): void {
    const { mainMesg } = this.#config;
    if (!mainMesg) return;
    this.#listFrame ??= new TabFrame2({ titleSkin: 'hunt/title4.png', panelView: new HuntList(this.module) });
    LayerManager.subPanel.addChild(this.#listFrame).panelView.showInfo(mainMesg);
  }
}
