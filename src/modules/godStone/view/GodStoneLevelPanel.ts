import { notice1 } from '#core/globals';
import { TimerManager } from '#core/schedule/TimerManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { green } from '#core/text/wording';
import { BagData } from '#data/bag/BagData';
import { Shortfall } from '#data/bag/Shortfall';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { GodStoneConfig, type StoneLevelRow } from '#data/scene/GodStoneConfig';
import { GameParams } from '#launch/GameParams';
import { ItemUseCount } from '#modules/bag/view/ItemUseCount';
import { ClientConst } from '#tables/ClientConst';
import { TimeLimitPackType } from '#tables/Enumerations';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { followBag } from '#ui/items/followBag';
import { LayerManager } from '#ui/layers/LayerManager';
import type { StoneLevelModule } from '../StoneLevelModule';
import { AdSpeedUpPanel } from './AdSpeedUpPanel';
import { RateItem } from './RateItem';
import { GodStoneLevelUI } from './ui/GodStoneLevelUI';

const UPGRADE = 'StoneLevelModule_upgrade';
const VIDEO_PAUSE = 'StoneLevelModule_AdvTime';
const BESIDE_VIDEO_X = 377;

function outputAt(level: number, row: StoneLevelRow) {
  const [note, color] = row.level > level ? [`${row.level}级解锁`, ClientConst.RED] : ['已解锁', ClientConst.GREEN];
  const para = `<span color='${color}' style='font-size:18px;stroke:0'>${note}</span>`;
  return Object.assign(ItemConfig.getInstance().getItemVoByStr(row.propOutput), { para });
}

/** What the stone yields now and at its next level, and the way there. */
export class GodStoneLevelPanel extends GodStoneLevelUI {
  winAdSpeedUp: AdSpeedUpPanel | undefined;

  readonly #config = GodStoneConfig.getInstance();
  readonly #base = this.#config.stoneBase!;
  #level = 0;
  /** Seconds of the upgrade that runs. */
  #left = 0;
  /** How many items are chosen, while the player is asked that. */
  #chosen = 0;

  constructor(private readonly module: StoneLevelModule) {
    super();
    this.listColor.cell = RateItem;
    this.btnAddSpeed.on('click', this, () => (this.#left ? this.#askItems() : module.upgrade(this.#level)));
    this.btnAdv.on('click', this, () =>
      LayerManager.subPanel.addChild((this.winAdSpeedUp ??= new AdSpeedUpPanel(module))),
    );
    this.btnCorpSupport.on('click', module, module.askGuild);
    this.on('enter', this, this.#onDisplay).on('leave', this, this.#onUndisplay);
    followBag(this, () => this.#showCost());
  }

  refreshLevel(level: number, showEff = false): void {
    const config = this.#config;
    this.#level = level;
    this.lblCurrLv.text = `当前等级：${level}`;
    this.lblNextLv.text = this.#isHighest ? '已是最大等级' : `下一等级：${level + 1}`;
    this.listColor.array = config.getQualityComList(level, showEff);
    this.listProps.dataSource = config.stoneLvList.filter(row => row.propOutput).map(row => outputAt(level, row));
  }

  /** With 0 seconds none runs. */
  showUpgrade(seconds: number): void {
    const runs = seconds > 0;
    const { btnAddSpeed: button, cost } = this;
    this.btnCorpSupport.visible = runs;
    this.btnAdv.visible = runs && !!GameParams.h5vars.readAds;
    this.lblAdvTime.visible = this.btnAdv.visible && this.btnAdv.disabled;
    this.imgMaxLv.visible = !runs && this.#isHighest;
    button.visible = cost.visible = this.imgUp.visible = !this.imgMaxLv.visible;
    button.label = runs ? '加 速' : '升 级';
    button.x = this.btnAdv.visible ? BESIDE_VIDEO_X : (this.width - button.width) / 2;
    cost.x = button.x + (button.width - cost.width) / 2;
    this.#showTime(Math.max(0, seconds));
    if (runs) TimerManager.startCountDown(UPGRADE, seconds, this, this.#showTime, this.#runOut);
    else this.#endUpgrade();
  }

  showAssist(mayAsk: boolean): void {
    this.btnCorpSupport.disabled = !mayAsk;
  }

  showVideoPause(seconds: number): void {
    const write = (left: number) => (this.lblAdvTime.text = TimeUtil.getTime0(left));
    this.btnAdv.disabled = seconds > 0;
    this.lblAdvTime.visible = seconds > 0 && this.btnAdv.visible;
    write(seconds);
    if (seconds > 0) TimerManager.startCountDown(VIDEO_PAUSE, seconds, this, write, () => this.showVideoPause(0));
    else TimerManager.stopCoundDown(VIDEO_PAUSE);
  }

  get #isHighest(): boolean {
    return this.#level >= this.#config.maxLevel;
  }

  get #itemsHeld(): number {
    return BagData.getInstance().getItemTotalNumByTempId(this.#base.propId);
  }

  get #itemsNeeded(): number {
    return Math.ceil(this.#left / this.#base.propReduceTime);
  }

  /** Until the server has told whether an upgrade runs, there is nothing to press. */
  #onDisplay(): void {
    const controls = [this.imgUp, this.btnAddSpeed, this.cost, this.btnAdv, this.lblAdvTime, this.btnCorpSupport];
    for (const control of controls) control.visible = false;
    this.refreshLevel(GameData.roleVO.stoneLevel);
  }

  #onUndisplay(): void {
    TimerManager.stopCoundDown(VIDEO_PAUSE);
    this.#endUpgrade();
  }

  #runOut(): void {
    this.#endUpgrade();
    this.module.askEnd();
  }

  /** Nothing is left to shorten. */
  #endUpgrade(): void {
    TimerManager.stopCoundDown(UPGRADE);
    this.winAdSpeedUp?.removeSelf();
    if (this.#chosen) ItemUseCount.instance.close();
  }

  #showTime(left: number): void {
    const upTime = this.#config.getStoneMode(this.#level)?.upTime ?? 0;
    this.#left = left;
    this.lblUpgradeTime.text = left
      ? `升级中\n${TimeUtil.getTime12(left)}`
      : `升级所需时间\n${TimeUtil.getTime10(upTime)}`;
    this.#showCost();
    if (this.#chosen) this.#showChosen(this.#chosen);
  }

  #showCost(): void {
    const { cost } = this;
    if (this.#left) cost.showCost(this.#base.propId, this.#itemsNeeded);
    else cost.showCost(ClientConst.COIN, this.#config.getStoneMode(this.#level)?.stoneUpExp ?? 0);
    RedPointUtil.showRedOn(this.btnAddSpeed, this.#left ? this.#itemsHeld > 0 : cost.enough && !this.#isHighest);
  }

  #askItems(): void {
    const { propId } = this.#base;
    const [num, needNum] = [this.#itemsHeld, this.#itemsNeeded];
    const item = ItemConfig.getInstance().itemVO(propId);
    if (!item || !num) {
      notice1('道具不足');
      Shortfall.offer(propId, { gift: TimeLimitPackType.SPEED });
      return;
    }
    const dialog = ItemUseCount.instance;
    const start = Math.min(num, needNum);
    dialog.showUse(
      Object.assign(item, { num, needNum }),
      // Time has passed since he was asked, and his guild may have helped.
      count => this.module.useItems(Math.min(count, this.#itemsNeeded)),
      'godStone/img_jiasu.png',
      start,
    );
    if (!dialog.onStage) return;
    dialog.onNumChange = count => this.#showChosen(count);
    dialog.once('leave', this, () => (this.#chosen = 0));
    this.#showChosen(start);
  }

  #showChosen(count: number): void {
    const saved = green(`(${TimeUtil.getTime0(count * this.#base.propReduceTime)})`);
    this.#chosen = count;
    ItemUseCount.instance.nameTxt.text = `升级时间：${TimeUtil.getTime0(this.#left)}${saved}`;
  }
}
