import { RunScope } from '#core/schedule/RunScope';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { GameData } from '#data/GameData';
import { eases } from '#engine';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import type { CangBaoGeModule } from '../CangBaoGeModule';
import { CangBaoGeGrid } from './CangBaoGeGrid';
import { CangBaoGeItem } from './CangBaoGeItem';
import { CangBaoGeNoYiJia } from './CangBaoGeNoYiJia';
import { CangBaoGePanelUI } from './ui/CangBaoGePanelUI';

const SHOPKEEPER = 103_406;
const KNIFE = { raised: 32, struck: -12, waitMs: 400, swingMs: 100, markMs: 550 };
const CUT = { y: 550, rise: 83, waitMs: 200, growMs: 500, stayMs: 1000 };

/** The shopkeeper with today's bundle, its price, and who has bargained. */
export class CangBaoGePanel extends CangBaoGePanelUI {
  readonly idlers = new CangBaoGeNoYiJia();
  /** What moves in the window ends with it. */
  #scope = new RunScope();
  #hasSwung = false;

  constructor(private readonly module: CangBaoGeModule) {
    super();
    this.goods.cell = CangBaoGeGrid;
    this._list.cell = CangBaoGeItem;
    this.imgRole.updateLogo({ clothesId: SHOPKEEPER });
    this.imgRole.startPlay();
    this.btn_buy.clickHandler = () => this.dataSource && this.#bargainOrBuy();
    this.tanHao.clickHandler = () =>
      (LayerManager.subPanel.addChild(this.idlers).dataSource = this.dataSource?.vo ?? []);
    this.on('leave', this, this.#rest);
  }

  /** The player's cut floats up from the price. */
  showKan(amount: number): void {
    const cut = Object.assign(this.boxCut, { visible: true, y: CUT.y, scaleX: 0, scaleY: 0 });
    const delay = CUT.waitMs;
    this.txt_cut.text = amount;
    this.#scope.tween(cut, { scaleX: 1, scaleY: 1 }, CUT.growMs, { delay, ease: eases.Back.easeOut });
    this.#scope.tween(cut, { y: CUT.y - CUT.rise }, CUT.growMs, { delay });
    this.#scope.after(CUT.stayMs, () => (cut.visible = false), 'cut');
  }

  protected override onData(): void {
    const { desc, items, oPrice, price, isBargain, isBuy } = this.dataSource;
    this.txt_pop.text = desc;
    this.goods.array = items;
    this.price1.text = isBargain ? oPrice : price;
    this.price2.text = price;
    this.line.visible = this.priceBg.visible = isBargain;
    this.dao.visible = !isBargain;
    Object.assign(this.btn_buy, { label: isBargain ? '我要购买' : '我要砍价', visible: !isBuy });
    this.ygm.visible = isBuy;
    this.#showCuts();
    if (!isBargain && !this.#hasSwung) this.#swing();
  }

  #showCuts(): void {
    const members = this.dataSource.vo;
    const cuts = members.filter(({ num }) => num > 0).map(({ name, num }, index) => ({ place: index + 1, name, num }));
    this.txt_now.text = `当前${HtmlUtil.font(`${cuts.length}/${members.length}`, '#ed8907', 22)}人累计议价`;
    this.txt_val.text = cuts.reduce((sum, { num }) => sum + num, 0);
    this._list.array = cuts;
    this.txt_tip.visible = !cuts.length;
  }

  #swing(): void {
    const { dao, hen } = this;
    const complete = () => {
      hen.visible = true;
      this.#scope.after(KNIFE.markMs, () => (hen.visible = dao.visible = false));
    };
    this.#hasSwung = true;
    dao.rotation = KNIFE.raised;
    this.#scope.tween(dao, { rotation: KNIFE.struck }, KNIFE.swingMs, {
      delay: KNIFE.waitMs,
      ease: eases.Strong.easeIn,
      complete,
    });
  }

  #rest(): void {
    this.#scope.end();
    this.#scope = new RunScope();
    this.#hasSwung = this.hen.visible = this.boxCut.visible = false;
  }

  /** The same button buys once the price is cut, so it rests while the cut floats: a double tap must not pay. */
  #bargainOrBuy(): void {
    if (this.boxCut.visible) return;
    const { isBargain, price } = this.dataSource;
    if (!isBargain) this.module.onGuildTreasureShopBargain_S();
    else if (GameData.roleVO.diamondEnough(price)) this.module.onGuildTreasureShopBuy_S();
    else this.module.dispatch(ModuleCommand.OPEN_RECHARGE_TIPS);
  }
}
