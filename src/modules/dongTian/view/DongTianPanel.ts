import { notice1 } from '#core/globals';
import { DongTianData } from '#data/home/DongTianData';
import { GuideID } from '#data/progress/GuideID';
import { GameParams } from '#launch/GameParams';
import type { DongtianMain_C, DTTreasureVO } from '#proto';
import { GlobalFlags } from '#tables/GlobalFlags';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { followBag } from '#ui/items/followBag';
import { SingleAlert } from '#ui/messages/SingleAlert';
import type { DongTianModule } from '../DongTianModule';
import { isMe, nextHire, type SlotAddress } from '../landRules';
import { DongTianRoleItem } from './DongTianRoleItem';
import { DongTianPanelUI } from './ui/DongTianPanelUI';

const AMBIENCE = 'res/animation/dongtianEff.json';
const ROW = { x: -3, y: 133, step: 100 };

/** One land at a time: its row of treasures, the player's workers, and the ways to all other windows. */
export class DongTianPanel extends DongTianPanelUI {
  /** By their numbers. Those of empty slots are off the panel. */
  readonly slots = new Map<number, DongTianRoleItem>();

  readonly #data = DongTianData.getInstance();
  readonly #question = new SingleAlert(this);

  constructor(private readonly module: DongTianModule) {
    super();
    if (!GameParams.h5vars.readAds) this.adBox.removeSelf();
    if (GlobalFlags.wxiosHide) for (const paid of [this.btn_jbp, this.btn_auto]) paid.removeSelf();
    this.gl.on('click', module, module.askWorkers);
    this.btn_tx.on('click', module, module.explore);
    this.btn_record.on('click', module, module.askLog);
    this.btn_jbp.on('click', module, module.askBowl);
    this.btn_auto.on('click', module, module.openManager);
    this.btn_refresh.on('click', this, this.#askRefresh);
    this.btn_an.on('click', this, () => module.windows.videoRefresh.open());
    GuideID.regiestUI(GuideID.ID21, this.gl);
    GuideID.regiestUI(GuideID.ID23, this.btn_tx);
    RedPointUtil.regUI(RedID.v900041, this.btn_jbp);
    followBag(this, () => this.showOwnState(), { currencies: false });
    this.on('enter', this, this.#enter);
  }

  showInfo(land: DongtianMain_C): void {
    const isOwn = isMe(land.userId);
    this.nameBg.visible = !isOwn;
    this.txt_name.text = `${land.name}的家园`;
    this.adBox.visible = isOwn && land.refreshNum > 0;
    this.txt_free.text = `免费刷新：${land.refreshNum}/${this.#data.obj.adNumber}`;
    this.btn_refresh.visible = this.btn_auto.visible = isOwn;
    this.showOwnState();

    for (const view of this.slots.values()) view.removeSelf();
    for (const slot of land.list) this.showSlot(slot);
    const first = land.list.find(({ level }) => level > 0);
    if (first) GuideID.regiestUI(isOwn ? GuideID.ID19 : GuideID.ID25, this.slots.get(first.index)?.grid);
  }

  /** Workers, manager and bowl are the player's, on whichever land he is. */
  showOwnState(): void {
    const { msg: own, _nowMsg: land } = this.#data;
    if (!own) return;
    this.txt_val1.text = `闲【${own.freeNum}】`;
    this.txt_val2.text = `总【${own.totalNum}】`;
    RedPointUtil.showRedOn(this.gl, nextHire(own).canPay);
    this.btn_auto.skin = `dongTian/btn_auto${own.isAuto ? 2 : 1}.png`;
    this.btn_jbp.visible = land === own && own.showJuBao === 1;
  }

  showSlot(slot: DTTreasureVO): void {
    if (slot.level <= 0) {
      this.slots.get(slot.index)?.removeSelf();
      return;
    }
    const view = this.slots.get(slot.index) ?? new DongTianRoleItem(this.module);
    this.slots.set(slot.index, view);
    Object.assign(view, { x: ROW.x + ROW.step * (slot.index - 1), y: ROW.y });
    if (!view.parent) this.addChild(view);
    view.dataSource = slot;
  }

  isEnding({ index }: SlotAddress): boolean {
    return !!this.slots.get(index)?.isEnding;
  }

  markManager(isIdle: boolean): void {
    RedPointUtil.showRedOn(this.btn_auto, isIdle);
  }

  #enter(): void {
    for (const effect of [this._eff1, this._eff2]) {
      effect.source = AMBIENCE;
      effect.play();
    }
  }

  #askRefresh(): void {
    const own = this.#data.msg;
    if (own && own.rnum <= 0) notice1('刷新次数不足');
    else if (!this.#data.checkSpecial()) this.#refresh();
    else this.#question.show('特殊宝物还没采集，是否刷新?', { caller: this, yesHandler: this.#refresh });
  }

  #refresh(): void {
    const tip = this.module.windows.refreshTip;
    if (tip.made?.isSilenced) this.module.refreshLand();
    else tip.open();
  }
}
