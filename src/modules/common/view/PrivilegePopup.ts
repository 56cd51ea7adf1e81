import { DebugAlert } from '#core/DebugAlert';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { HtmlUtil } from '#core/text/HtmlUtil';
import { StringUtil } from '#core/text/StringUtil';
import { cashText } from '#data/bag/cashPrice';
import { ItemConfig } from '#data/items/ItemConfig';
import { PrivilegeCardConfig, type PrivilegeCardRow } from '#data/offers/PrivilegeCardConfig';
import type { PrivilegeCardMain_C, PrivilegeCardVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RechargeType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { PrivilegePopupUI } from './ui/PrivilegePopupUI';

const State = { unbought: 0, claimable: 1, claimed: 2 };

/**
 * Sells the lasting card of one mode, and hands out its daily reward. The mode's module hears what the server answers
 * and passes it on.
 */
export class PrivilegePopup extends PrivilegePopupUI {
  vodata: PrivilegeCardVO | undefined;
  readonly #row: PrivilegeCardRow | undefined;

  /** The links follow those of the card's rewards in its text. */
  constructor(
    private readonly type: number,
    links: readonly string[] = [],
  ) {
    super();
    const row = (this.#row = PrivilegeCardConfig.getInstance().cardDic.get(type));
    const rewards = [row?.openRew, row?.everydayRew].flatMap(
      list => ItemConfig.getInstance().getItemVoList(list) ?? [],
    );
    this.txt_desc.text = StringUtil.replace2(row?.text2, [...rewards.map(HtmlUtil.itemLink), ...links]);
    this.txt_desc.on('link', this, (link: string) =>
      DispatchManager.dispatchEventN(ModuleCommand.SHOW_CHAT_LINK, link, this),
    );
    this.btnBuy.clickHandler = () => this.#press();
  }

  /** Comes up, and asks how the card stands. */
  popUp(): void {
    LayerManager.subPanel.addChild(this);
    Connection.getInstance().askFor({ type: this.type }, Cmd.PrivilegeCardMain_S, this);
  }

  /** Takes its own card out of those that the server has sent. */
  showCards({ vos }: Pick<PrivilegeCardMain_C, 'vos'>): void {
    const card = vos.find(({ type }) => type === this.type);
    if (card) this.showInfo(card);
    else if (this.onStage) DebugAlert.alert_message('返回特权错误');
  }

  showInfo(card: PrivilegeCardVO): void {
    const isClaimable = card.state === State.claimable;
    this.vodata = card;
    this.ylq.visible = card.state >= State.claimed;
    this.btnBuy.visible = !this.ylq.visible;
    this.btnBuy.label = isClaimable ? '领 取' : '';
    this.rmb.text = isClaimable ? '' : cashText(card.rmb);
  }

  showBought(): void {
    if (this.vodata) this.showInfo(Object.assign(this.vodata, { state: State.claimable }));
  }

  #press(): void {
    const [card, row] = [this.vodata, this.#row];
    if (card?.state === State.claimable) {
      Connection.getInstance().sendOnce({ type: this.type }, Cmd.PrivilegeCardGet_S, Cmd.PrivilegeCardGet_C);
    } else if (card && row) {
      DispatchManager.dispatchEventN(ModuleCommand.RECHARGE_ASK, RechargeType.PRIVILEGE_CARD, row.id, card.rmb);
    }
  }
}
