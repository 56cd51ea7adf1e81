import { notice1 } from '#core/globals';
import { GameData } from '#data/GameData';
import { HangUpConfig } from '#data/HangUpConfig';
import { openById } from '#data/openById';
import { GuideID } from '#data/progress/GuideID';
import { SettingManager } from '#data/SettingManager';
import { GodStoneConfig, type QualityRow } from '#data/scene/GodStoneConfig';
import type { CheckBox, ComboBox } from '#engine';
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
import { ComboListItem } from '#ui/rows/ComboListItem';
import { changeDigSetting, DigSetting } from '../digSettings';
import type { GodStoneModule } from '../GodStoneModule';
import { DigStoneSetUI } from './ui/DigStoneSetUI';

const hasCard = () => GameData.roleVO.monthPrivilege > 0;

/** Chooses an entry, or else the first. */
const choose = (combo: ComboBox, index: number) => chooseAnew(combo, Math.max(0, index));

/** At which pieces the automatic digging stops, and how it digs. What is set here is saved when the panel closes. */
export class DigStoneSetPanel extends DigStoneSetUI {
  readonly #switches = [
    [this.chkPower, 'powerUpStop'],
    [this.chkAttr1, 'gouAttr1'],
    [this.chkAttr2, 'gouAttr2'],
    [this.chkFull, 'fightFullStop'],
    [this.chkQuick, 'digQuick'],
    [this.chkConsume, 'gouConsume'],
  ] as const;
  readonly #attributes = [
    [this.cmbCombat1, 'attr1prop1', HangUpConfig.getInstance().prop1Data],
    [this.cmbResist1, 'attr1prop2', HangUpConfig.getInstance().prop2Data],
    [this.cmbCombat2, 'attr2prop1', HangUpConfig.getInstance().prop1Data],
    [this.cmbResist2, 'attr2prop2', HangUpConfig.getInstance().prop2Data],
  ] as const;
  #qualities: readonly QualityRow[] = [];

  constructor(private readonly module: GodStoneModule) {
    super();
    this.#setUpCombos();
    for (const [box, setting] of this.#switches) box.on('click', this, this.#flip, [box, DigSetting[setting]]);
    this.chkAnd.on('click', this, this.#join, [true]);
    this.chkOr.on('click', this, this.#join, [false]);
    this.chkCloseTips.on('change', this, () => (SettingManager.closeTips = this.chkCloseTips.selected));
    this.lblMonthCard.on('click', this, () => openById(FunctionConst.FUNCTION_MONTH_CARD));
    this.btnStart.on('click', module, module.onStartAutoDig);
    GuideID.regiestUI(GuideID.ID16, this.btnStart);
    GuideID.regiestUI(GuideID.ID60, this.chkPower);
    if (GlobalFlags.wxiosHide) this.#hideQuickDig();
    this.on('enter', this, this.#onDisplay).on('leave', this, () => module.dispatch(ModuleCommand.SAVE_SETTING, [0]));
  }

  /** The card can be bought from here, so it may come while the panel shows. */
  showCard(): void {
    showCardLink(this.lblMonthCard, hasCard(), '（购买潜龙卡后解锁)');
    this.chkQuick.selected = SettingManager.digQuick;
  }

  get #asksAttributes(): boolean {
    return this.chkAttr1.selected || this.chkAttr2.selected;
  }

  #setUpCombos(): void {
    for (const [combo, setting, options] of this.#attributes) {
      combo.cell = ComboListItem;
      combo.labels = options.map(({ label }) => label);
      combo.selectHandler = index => changeDigSetting(DigSetting[setting], options[index]?.name ?? '');
    }
    this.cmbQuality.cell = this.cmbConsume.cell = ComboListItem;
    this.cmbQuality.selectHandler = index => this.#chooseQuality(this.#qualities[index]);
    this.cmbConsume.labels = GodStoneConfig.getInstance().levelCountArr;
    this.cmbConsume.selectHandler = index => this.#chooseSize(index);
  }

  #hideQuickDig(): void {
    this.boxTili.y = this.chkQuick.y - this.chkConsume.y;
    this.chkQuick.visible = this.lblMonthCard.visible = false;
  }

  #onDisplay(): void {
    this.module.dispatch(ModuleCommand.STOP_AUTO_ATTACK_BOSS);
    for (const [box, setting] of this.#switches) box.selected = SettingManager[setting];
    showJoin(this, this.#asksAttributes && SettingManager.powerUpStop ? SettingManager.and : undefined);
    this.showCard();
    this.chkCloseTips.selected = SettingManager.closeTips;
    this.showChoices();
  }

  showChoices(): void {
    const config = GodStoneConfig.getInstance();
    const rows = (this.#qualities = config.getQualityComList(GameData.roleVO.stoneLevel));
    offerQualities(this.cmbQuality, rows);
    choose(
      this.cmbQuality,
      rows.findIndex(({ quality }) => Number(quality) === SettingManager.quality),
    );
    choose(this.cmbConsume, config.levelCountArr.indexOf(SettingManager.consumeNum));
    for (const [combo, setting, options] of this.#attributes) {
      choose(
        combo,
        options.findIndex(({ name }) => name === SettingManager[setting]),
      );
    }
  }

  /** "同时" and "或" join the condition of power to those of attributes, so they come and go with these. */
  #flip(box: CheckBox, setting: number): void {
    if (box === this.chkQuick && !hasCard()) {
      notice1('购买潜龙卡后解锁');
      return;
    }
    box.selected = !box.selected;
    const isUnjoined = !this.chkAnd.selected && !this.chkOr.selected;
    if (!this.#asksAttributes || (box === this.chkPower && !box.selected)) showJoin(this, undefined);
    else if (isUnjoined && this.chkPower.selected) showJoin(this, true);
    changeDigSetting(setting, Number(box.selected));
    changeDigSetting(DigSetting.and, Number(this.chkAnd.selected));
  }

  #join(needsBoth: boolean): void {
    if (!this.#asksAttributes || !this.chkPower.selected) return;
    showJoin(this, needsBoth);
    changeDigSetting(DigSetting.and, Number(needsBoth));
  }

  #chooseQuality(row: QualityRow | undefined): void {
    if (!row) return;
    showQuality(this.cmbQuality, row);
    changeDigSetting(DigSetting.quality, Number(row.quality));
  }

  /** A size that the stone does not allow yet gives way to the largest that it does. */
  #chooseSize(index: number): void {
    const rows = GodStoneConfig.getInstance().oneDigCsm;
    const row = rows[index];
    if (!row) return;
    const allowed = rows.filter(({ stoneLv }) => stoneLv <= GameData.roleVO.stoneLevel);
    if (allowed.includes(row)) {
      changeDigSetting(DigSetting.consumeNum, row.digCsm);
      return;
    }
    notice1(`藏兵阁${row.stoneLv}级解锁`);
    this.cmbConsume.selectedIndex = rows.indexOf(allowed.at(-1)!);
  }
}
