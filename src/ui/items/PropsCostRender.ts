import { DispatchManager } from '#core/schedule/DispatchManager';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { ItemConfig } from '#data/items/ItemConfig';
import { ItemSource } from '#data/items/ItemSource';
import type { ItemVO } from '#data/items/ItemVO';
import { ClientConst } from '#tables/ClientConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { writeAmounts } from '#ui/text/writeAmounts';
import { PropsCostRenderUI } from './ui/PropsCostRenderUI';

const CHANGES = [ModuleCommand.BAG_ITEM_CHANGE_EVENT, ModuleCommand.UPDATE_RESOURCE];
const SHARES = { left: 0, center: 0.5, right: 1 };

const { COIN, DIAMOND, DIAMOND_BIND, CONTRIBUTION, HORNOR, QI_BLOOD } = ClientConst;
const diamonds = [DIAMOND, DIAMOND_BIND];
const currencies = [COIN, CONTRIBUTION, HORNOR, QI_BLOOD, ...diamonds];

const isVirtual = ({ bigType }: ItemVO) => bigType === ItemConfig.VIRTUAL;

function amountText(item: ItemVO, amount: number): string {
  if (diamonds.includes(item.tempId)) return ConvertUtil.tranStone(amount);
  return isVirtual(item) ? ConvertUtil.tranWanAndYi(amount) : `${amount}`;
}

/** What an action costs: an item, how many the player owns, and how many it takes (`needNum`). */
export class PropsCostRender extends PropsCostRenderUI {
  /** Only how many it takes is written. */
  showNeed = false;
  showNumBg = false;
  align: keyof typeof SHARES = 'center';
  txtColor = '#fbf9fa';
  /** What is enough is green. */
  autoColor = true;
  /** It stands on a dark ground, as it does with `showNumBg`. */
  onDark = false;
  /** Writes both numbers. Without it each kind of item has its usual form. */
  format: ((amount: number) => string) | undefined;
  /** The player owns enough. */
  enough = false;
  ownNum = 0;

  /** What the caller says that the player owns. */
  #held: { readonly item: ItemVO; readonly count: number } | undefined;

  constructor(private readonly followsBag = true) {
    super();
  }

  /** Shows a cost by its template. Diamonds of both kinds count; `held` stands in for what the player owns. */
  showCost(tempId: number, needed: number, held?: number): void {
    const found = ItemConfig.getInstance().itemVO(tempId);
    const item = found && Object.assign(found, { needNum: needed, isMix: true });
    this.#held = item && held !== undefined ? { item, count: held } : undefined;
    this.dataSource = item;
  }

  /** Takes the player to where the item comes from. */
  openGetWay(): void {
    const id = this.dataSource?.tempId;
    if (id) Shortfall.offer(id);
  }

  protected override onData(): void {
    const item = this.dataSource;
    if (!item) return;
    const { needNum } = item;
    this.ownNum = this.#countOwn(item);
    this.enough = needNum > 0 ? this.ownNum >= needNum : this.ownNum > 0;
    this.imgProps.skin = `res/icon/big/${item.icon}.png`;
    this.imgProps.tooltip = ItemConfig.getInstance().getToolTip(
      Object.assign(item.clone(), { fromType: ItemSource.WAYS }),
    );
    this.#write(item);
    this.txtNum.color = this.#colorOf(item);
    this.bgNum.visible = this.showNumBg;
    this.resized();
  }

  /** Out of sight it is empty: whoever shows it again sets the item again. */
  protected override tellOnStage(onStage: boolean): void {
    super.tellOnStage(onStage);
    if (!onStage) {
      this.enough = false;
      this.dataSource = null;
    }
    for (const change of this.followsBag ? CHANGES : []) {
      if (onStage) DispatchManager.addEventListener(change, this.onData, this);
      else DispatchManager.removeEventListener(change, this.onData, this);
    }
  }

  protected override fit(): void {
    super.fit();
    this.row.x = Math.floor((this.width - this.row.width) * SHARES[this.align]);
  }

  #countOwn(item: ItemVO): number {
    if (this.#held?.item === item) return this.#held.count;
    const isCounted = this.showNeed || !isVirtual(item) || currencies.includes(item.tempId);
    return isCounted ? ItemConfig.getNumByTempId(item.tempId, item.isMix) : item.num;
  }

  /** The amounts take what the icon leaves of the width. */
  #write(item: ItemVO): void {
    const { row, imgProps, txtNum } = this;
    const room = this.width - imgProps.width - row.space;
    const usual = this.format ?? ((amount: number) => amountText(item, amount));
    writeAmounts(txtNum, room, inUnits => this.#textOf(item, inUnits ?? usual));
    txtNum.width = txtNum.textWidth > room ? room : undefined;
  }

  #textOf({ needNum }: ItemVO, write: (amount: number) => string): string {
    if (this.showNeed) return ConvertUtil.tranWanAndYi(needNum);
    return needNum > 0 ? `${write(this.ownNum)}/${write(needNum)}` : `${this.ownNum}`;
  }

  #colorOf({ needNum }: ItemVO): string {
    if (needNum > 0 && !this.enough) return ClientConst.RED;
    if (!needNum || !this.autoColor) return this.txtColor;
    return this.onDark || this.showNumBg ? ClientConst.LIGHT_GREEN : ClientConst.GREEN;
  }
}
