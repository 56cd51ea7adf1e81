import { Connection } from '#core/net/Connection';
import { MallConfig } from '#data/bag/MallConfig';
import { MoneyType } from '#data/bag/MoneyType';
import { MoneyUtil } from '#data/bag/MoneyUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { ItemConfig } from '#data/items/ItemConfig';
import { GuideID } from '#data/progress/GuideID';
import { registerWhile } from '#modules/guide/registerWhile';
import type { MallBuy_C, MallLabel_C } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ComShopItem } from '#ui/items/ComShopItem';
import { followBag } from '#ui/items/followBag';
import { HuntMiBaoBtn } from './HuntMiBaoBtn';
import { HuntMiBaoUI } from './ui/HuntMiBaoUI';

const PAGE = MallConfig.MI_BAO;
const FUR = 230216;

/** The treasure shop, which takes furs. Its pages open as the player comes to further grounds. */
export class HuntMiBao extends HuntMiBaoUI {
  #coinProp = FUR;
  #page = -1;
  #offer: MallLabel_C | undefined;

  constructor() {
    super();
    this._list.cell = ComShopItem;
    this._list.renderHandler = (row: ComShopItem, index) => registerWhile(!index, GuideID.ID86, row.btn);
    this.btn_list.cell = HuntMiBaoBtn;
    this.btn_list.selectHandler = index => this.#select(index);
    this.btnAdd.clickHandler = () => Shortfall.showSource(this.#coinProp);
    followBag(this, () => this.#showCoins());
    this.on('enter', this, this.#listen).on('leave', this, this.#stopListening);
  }

  showInfo(barrierId: number): void {
    const pages = MallConfig.getInstance().getPageCfgs(PAGE) ?? [];
    this.btn_list.array = pages.map(pzVO => ({ pzVO, isLocked: (pzVO.condParm ?? 0) > barrierId }));
    this.#page = -1;
    this.#select(0);
    this.#showCoins();
  }

  #listen(): void {
    Connection.getInstance().addSocketListener(Cmd.MallLabel_C, this.#onMallLabel_C, this);
    Connection.getInstance().addSocketListener(Cmd.MallBuy_C, this.#onMallBuy_C, this);
  }

  #stopListening(): void {
    Connection.getInstance().removeSocketListener(Cmd.MallLabel_C, this.#onMallLabel_C, this);
    Connection.getInstance().removeSocketListener(Cmd.MallBuy_C, this.#onMallBuy_C, this);
  }

  #select(index: number): void {
    const page = this.btn_list.array[index];
    if (page && !page.isLocked) {
      this.#page = index;
      Connection.getInstance().askFor({ label: PAGE, type: page.pzVO.tagID }, Cmd.MallLabel_S, this);
    }
    this.btn_list.intSelectIndex = this.#page;
  }

  #onMallLabel_C(offer: MallLabel_C): void {
    if (offer.label !== PAGE) return;
    this.#offer = offer;
    this.#showGoods();
  }

  #onMallBuy_C({ id, buyNum }: MallBuy_C): void {
    const bought = this.#offer?.goods.find(goods => goods.id === id);
    if (!bought) return;
    bought.buyNum = buyNum;
    this.#showGoods();
  }

  #showGoods(): void {
    const bought = new Map(this.#offer!.goods.map(({ id, buyNum }) => [id, buyNum]));
    const tag = this.btn_list.selectedItem?.pzVO.tagID;
    const goods = (MallConfig.getInstance().getPageGoods(PAGE) ?? [])
      .filter(({ goodID, tagID }) => tagID === tag && bought.has(goodID))
      .map(one => Object.assign(one, { buyNum: bought.get(one.goodID) }))
      .sort((a, b) => a.index - b.index);
    this._list.array = goods;
    this.#coinProp = goods.at(-1)?.exchange ?? this.#coinProp;
    this.#showCoins();
  }

  #showCoins(): void {
    this.icon.skin = MoneyUtil.getMoneyUrl(MoneyType.props, this.#coinProp);
    this.txt_num.text = `${ItemConfig.getNumByTempId(this.#coinProp)}`;
  }
}
