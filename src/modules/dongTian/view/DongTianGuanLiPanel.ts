import { NumberUtil } from '#core/text/NumberUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { DongTianData } from '#data/home/DongTianData';
import { openById } from '#data/openById';
import { GuideID } from '#data/progress/GuideID';
import { DOUBLE_TAP_MS } from '#engine';
import type { DTTreasureVO } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ClipUtil } from '#ui/controls/ClipUtil';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { followBag } from '#ui/items/followBag';
import { Arrivals } from '#ui/layers/Arrivals';
import type { DongTianModule } from '../DongTianModule';
import { isInvolved, nextHire } from '../landRules';
import { DongTianGuanLiItem } from './DongTianGuanLiItem';
import { DongTianGuanLiPanelUI } from './ui/DongTianGuanLiPanelUI';

const FULL_STAMINA = 100;
/** Opens the page of the companion whose talent is the workers' stamina. */
const STAMINA_COMPANION = [1];

/** The player's workers: their stamina, hiring one more, and where they are at work. */
export class DongTianGuanLiPanel extends DongTianGuanLiPanelUI {
  constructor(private readonly module: DongTianModule) {
    super();
    this._list.cell = DongTianGuanLiItem;
    this._list.hold(({ userId, index }) => `${userId},${index}`);
    this._list.onButton(
      row => row.btn_back,
      slot => this.#recall(slot),
    );
    this._list.onButton(
      row => row.btn_go,
      slot => module.goTo(slot.userId),
    );
    this.btn_tx.on('click', module, module.explore);
    this.btn_hire.on('click', this, this.#hire);
    this.txt_ts.on('click', this, this.#raiseStamina);
    GuideID.regiestUI(GuideID.ID22, this.btn_hire);
    followBag(this, () => this.#showWorkers());
  }

  protected override onData(): void {
    this._list.array = this.dataSource.filter(isInvolved);
    this.emptyBox.visible = !this._list.array.length;
    this.#showWorkers();
  }

  #showWorkers(): void {
    const land = DongTianData.getInstance();
    if (!land.msg) return;
    const { freeNum, totalNum, energy } = land.msg;
    const { isFull, cost, canPay } = nextHire(land.msg);
    this.txt_free.text = `【${freeNum}】`;
    this.txt_total.text = `【${totalNum}】`;
    this.txt_desc.text = land.getPiLaoVO(energy)?.text2 ?? this.txt_desc.text;
    ClipUtil.setRectMask(this.jd, this.jd, NumberUtil.format0_1(energy / FULL_STAMINA), 'right');
    this.txt_full.visible = isFull;
    this.btn_hire.visible = !isFull;
    this.cost.visible = !isFull && !!cost;
    if (cost) this.cost.showCost(cost.tempId, cost.needNum);
    RedPointUtil.showRedOn(this.btn_hire, canPay);
  }

  /** After a fast reply, the next treasure has long moved up when the second tap of a slow double one comes. */
  #recall(slot: DTTreasureVO): void {
    if (Arrivals.isNew(this._list, DOUBLE_TAP_MS)) return;
    Arrivals.note(this._list);
    this.module.recall(slot);
  }

  #hire(): void {
    const { msg } = DongTianData.getInstance();
    if (!msg) return;
    const { cost, canPay } = nextHire(msg);
    if (canPay) this.module.hire();
    else if (cost) Shortfall.showSource(cost.tempId);
  }

  #raiseStamina(): void {
    this.module.windows.workers.close();
    openById(FunctionUIConst.UI_DAO_LV, STAMINA_COMPANION);
  }
}
