import { notice1 } from '#core/globals';
import { GameData } from '#data/GameData';
import { SpriteFrontConfig } from '#data/growth/SpriteFrontConfig';
import { HangUpConfig } from '#data/HangUpConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { openById } from '#data/openById';
import { SettingManager } from '#data/SettingManager';
import type { QualityRow } from '#data/scene/GodStoneConfig';
import type { CheckBox } from '#engine';
import {
  chooseAnew,
  offerQualities,
  showCardLink,
  showJoin,
  showQuality,
} from '#modules/common/view/autoSettingControls';
import { FunctionConst } from '#tables/FunctionConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { BaoJiaConfig } from '../BaoJiaConfig';
import type { BaoJiaModule } from '../BaoJiaModule';
import { ANY_SUIT, changeForgeSetting, ForgeSetting } from '../forgeSettings';
import { BaoJiaSetUI } from './ui/BaoJiaSetUI';

const config = () => BaoJiaConfig.getInstance();
const hasCard = () => GameData.roleVO.godPrivilege > 0;
const levelFor = (count: number) => [...config().costDic.values()].find(row => row.csoNum === count)?.level ?? 0;

/** Which pieces automatic forging keeps, and how it forges. What is set here is saved when the panel closes. */
export class BaoJiaAutoSetPanel extends BaoJiaSetUI {
  readonly #qualities = config().qualities;
  readonly #counts = SpriteFrontConfig.getInstance().levelCountArr;
  readonly #suits = [
    { label: '任意', name: ANY_SUIT },
    ...[...config().suitNameDic].map(([type, label]) => ({ label, name: `${type}` })),
  ];
  readonly #switches = [
    [this.chkPowerUpStop, ForgeSetting.powerUpStop, 'powerUpStopBJ'],
    [this.chkAttribute1, ForgeSetting.asksSuit, 'gouAttr1BJ'],
    [this.chkDigQuick, ForgeSetting.quick, 'actQuickBJ'],
    [this.chkConsume, ForgeSetting.several, 'gouConsumeBJ'],
  ] as const;

  constructor(module: BaoJiaModule) {
    super();
    this.#setUpCombos();
    for (const [box, setting] of this.#switches) box.on('click', this, () => this.#flip(box, setting));
    this.chkAnd.on('click', this, () => this.#join(true));
    this.chkOr.on('click', this, () => this.#join(false));
    this.chkDigQuick.visible = this.lblLiftCard.visible = !GlobalFlags.wxiosHide;
    this.lblLiftCard.on('click', this, () => openById(FunctionConst.FUNCTION_LIFE_CARD));
    this.btnStart.clickHandler = () => module.onStartAutoActive();

    const item = ItemConfig.getInstance().itemVO(Number(config().baseObj.refineProp));
    this.txt_itemName.text = item?.name ?? '';
    ItemConfig.colorName(this.txt_itemName, item?.quality ?? 0);
    this.on('enter', this, this.#showSettings).on('leave', this, () =>
      module.dispatch(ModuleCommand.SAVE_SETTING, [0]),
    );
  }

  /** The card can be bought from here, so it may come while the panel shows. */
  showCard(): void {
    showCardLink(this.lblLiftCard, hasCard(), '（购买龙腾卡后解锁）');
    SettingManager.getInst().refresh();
    this.chkDigQuick.selected = SettingManager.actQuickBJ;
  }

  #setUpCombos(): void {
    HangUpConfig.getInstance().suitBJData = this.#suits;
    offerQualities(this.comQuality, this.#qualities);
    this.comAttr1.labels = this.#suits.map(({ label }) => label);
    this.comConsumeNum.labels = this.#counts;
    this.comQuality.selectHandler = index => this.#chooseQuality(this.#qualities[index]);
    this.comAttr1.selectHandler = index => changeForgeSetting(ForgeSetting.suit, this.#suits[index]!.name);
    this.comConsumeNum.selectHandler = index => this.#chooseCount(this.#counts[index]!);
  }

  #showSettings(): void {
    this.showCard();
    const { qualityBJ, attr1propBJ, consumeNumBJ, gouAttr1BJ, andBJ } = SettingManager;
    for (const [box, , flag] of this.#switches) box.selected = SettingManager[flag];
    showJoin(this, gouAttr1BJ ? andBJ : undefined);
    const quality = this.#qualities.findIndex(row => Number(row.quality) === qualityBJ);
    chooseAnew(this.comQuality, Math.max(quality, 0));
    chooseAnew(this.comConsumeNum, this.#counts.indexOf(consumeNumBJ));
    this.comAttr1.intSelectIndex = this.#suits.findIndex(({ name }) => name === attr1propBJ);
  }

  /** "同时" and "或" join the two conditions, so they come and go with these. */
  #flip(box: CheckBox, setting: number): void {
    if (box === this.chkDigQuick && !hasCard()) {
      notice1('购买龙腾卡后解锁');
      return;
    }
    box.selected = !box.selected;
    if (box === this.chkPowerUpStop || box === this.chkAttribute1) {
      const asksBoth = this.chkPowerUpStop.selected && this.chkAttribute1.selected;
      if (!box.selected) showJoin(this, undefined);
      else if (asksBoth && !this.chkOr.selected) showJoin(this, true);
    }
    changeForgeSetting(setting, Number(box.selected));
    changeForgeSetting(ForgeSetting.and, Number(this.chkAnd.selected));
  }

  #join(needsBoth: boolean): void {
    if (!this.chkAttribute1.selected) return;
    showJoin(this, needsBoth);
    changeForgeSetting(ForgeSetting.and, Number(needsBoth));
  }

  #chooseQuality(row: QualityRow | undefined): void {
    if (!row) return;
    showQuality(this.comQuality, row);
    changeForgeSetting(ForgeSetting.quality, Number(row.quality));
  }

  /** A count that needs a higher level gives way to the last one that does not. */
  #chooseCount(count: number): void {
    const isAllowed = (one: number) => levelFor(one) <= config().getLevel();
    if (!isAllowed(count)) notice1(`宝甲${levelFor(count)}级解锁`);
    const chosen = isAllowed(count) ? count : this.#counts.filter(isAllowed).at(-1);
    this.comConsumeNum.intSelectIndex = this.#counts.indexOf(chosen ?? SettingManager.consumeNumBJ);
    if (chosen) changeForgeSetting(ForgeSetting.count, chosen);
  }
}
