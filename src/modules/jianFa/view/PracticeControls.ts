import { numbersOf } from '#core/resources/rows';
import { GameEvent } from '#core/schedule/GameEvent';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { GongFaConfig } from '#data/growth/GongFaConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { GuideID } from '#data/progress/GuideID';
import { SettingManager } from '#data/SettingManager';
import type { GongFaAttrVO } from '#proto';
import { TimeLimitPackType } from '#tables/Enumerations';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import type { JianFaModule } from '../JianFaModule';
import { stepOf } from '../jianFaRules';
import type { PracticeShow } from './PracticeShow';
import type { JianFaUI } from './ui/JianFaUI';

const TENFOLD = { setting: 'jianFaCheck', count: 10 };

const held = (tempId: number) => ItemConfig.getNumByTempId(tempId);

/** The foot of the technique window: practice with a material, or the breakthrough at the end of a stage. */
export class PracticeControls {
  readonly #config = GongFaConfig.getInstance();
  /** Template and count. */
  #breakthroughCost: number[] = [];
  /** The material with which the player has begun to hold the button. */
  #heldDownOn = 0;

  constructor(
    private readonly view: JianFaUI,
    private readonly module: JianFaModule,
    private readonly animation: PracticeShow,
  ) {
    const { btn_lw, btn_tp, btn_check, _list2, itemBox } = view;
    const settings = SettingManager.getInst();
    btn_lw.on('click', this, this.#practise);
    btn_lw.on('press', this, () => (this.#heldDownOn = this.#material));
    btn_lw.on(GameEvent.PRESS_LONG, this, this.#goOn);
    btn_tp.clickHandler = () => this.#breakThrough();
    btn_check.clickHandler = () => settings.setData(TENFOLD.setting, Number(btn_check.selected), 1);
    _list2.follow(Number, { select: materials => materials.findIndex(material => held(Number(material))) });
    _list2.selectHandler = () => this.#showRedPoints();
    itemBox.format = ConvertUtil.tranWanAndYi;
    view.on('enter', this, () => (btn_check.selected = !!settings.getData(TENFOLD.setting)));
    GuideID.regiestUI(GuideID.ID93, btn_lw);
  }

  /** A practice may have used up the selected material. */
  show(line: GongFaAttrVO, hasPractised: boolean): void {
    const { lwBox, tpBox, max, itemBox, _list2 } = this.view;
    const { costIds, stageUpDic } = this.#config;
    const step = stepOf(line);
    lwBox.visible = step === 'practice';
    tpBox.visible = step === 'breakthrough';
    max.visible = step === 'none';
    this.#breakthroughCost = tpBox.visible ? numbersOf(stageUpDic.get(line.stageLv || 1)?.prop) : [];
    const [tempId, count = 1] = this.#breakthroughCost;
    if (tempId) itemBox.showCost(tempId, count);
    if (hasPractised && !held(this.#material)) _list2.startOver();
    _list2.array = costIds;
  }

  refresh(): void {
    this.view._list2.refresh();
    this.#showRedPoints();
  }

  get #material(): number {
    return Number(this.view._list2.selectedItem ?? 0);
  }

  get #canBreakThrough(): boolean {
    const [tempId = 0, count = 1] = this.#breakthroughCost;
    return held(tempId) >= count;
  }

  #showRedPoints(): void {
    RedPointUtil.showRedOn(this.view.btn_lw, held(this.#material) > 0);
    RedPointUtil.showRedOn(this.view.btn_tp, this.#canBreakThrough);
  }

  #practise(): void {
    const material = this.#material;
    if (!material || this.animation.isRunning) return;
    const count = Math.min(held(material), this.view.btn_check.selected ? TENFOLD.count : 1);
    if (count) this.module.onPractice_S(material, count);
    else Shortfall.offer(material, { gift: TimeLimitPackType.GONG_FA });
  }

  /** What is missing is offered once, when the button is let go, and nothing else is used up in its place. */
  #goOn(): void {
    if (held(this.#material) && this.#material === this.#heldDownOn) this.#practise();
  }

  #breakThrough(): void {
    const [tempId] = this.#breakthroughCost;
    if (!tempId) return;
    if (this.#canBreakThrough) this.module.onPractice_S(0, 0);
    else Shortfall.offer(tempId, { gift: TimeLimitPackType.GONG_FA_SHENG_JIE });
  }
}
