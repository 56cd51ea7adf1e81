import { catalogText, notice1 } from '#core/globals';
import { ConvertUtil } from '#core/text/ConvertUtil';
import { Shortfall } from '#data/bag/Shortfall';
import { ItemConfig } from '#data/items/ItemConfig';
import type { ItemVO } from '#data/items/ItemVO';
import { AttrUtil } from '#data/roles/AttrUtil';
import { MiFaConfig, type MiFaRow, type MiFaStageRow } from '#data/skills/MiFaConfig';
import { textDefaults } from '#engine';
import type { ArcaneVO, MarkVO, MarkWearVO } from '#proto';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { BaseTitleFrame } from '#ui/frames/BaseTitleFrame';
import { followBag } from '#ui/items/followBag';
import { bringUp } from '#ui/layers/bringUp';
import type { MiFaModule } from '../MiFaModule';
import { asksForLevel, Growth, levelCosts, missingCost, sealItemOf } from '../miFaRules';
import { MiFaResetPanel } from './MiFaResetPanel';
import { MiFaYinJiPanel } from './MiFaYinJiPanel';
import { MiFaDetailPanelUI } from './ui/MiFaDetailPanelUI';

const LEVEL_CAPPED = 8000027;
const NOT_OWNED = '#556067';
const FLASHES = ['res/animation/miFaLevelUpEff1.json', 'res/animation/miFaLevelUpEff2.json'];
const STYLE = { nameSize: 23, valueSize: 23 };

/** One art, owned or not: here it is worn, levelled, broken through and reset. */
export class MiFaDetailPanel extends MiFaDetailPanelUI {
  _vo: ArcaneVO | undefined;
  pzVO: MiFaRow | undefined;
  resetPanel?: MiFaResetPanel;
  yinJiPanel?: BaseTitleFrame<MiFaYinJiPanel>;

  readonly #config = MiFaConfig.getInstance();
  readonly #sealSlots = [
    { grid: 1, frame: this.grid1, limit: this.txt_limit1 },
    { grid: 2, frame: this.grid2, limit: this.txt_limit2 },
  ];

  constructor(private readonly module: MiFaModule) {
    super();
    const withArt = (act: (art: ArcaneVO) => void) => () => this._vo && act.call(this, this._vo);
    this.btn_zb.clickHandler = withArt(this.#wear);
    this.btn_tp.clickHandler = withArt(this.#breakThrough);
    this.btn_levelUp.clickHandler = withArt(this.#levelUp);
    this.btn_change.clickHandler = withArt(this.#reset);
    for (const cost of [this.fragments, this.moneyBox1, this.moneyBox2]) cost.format = ConvertUtil.tranWanAndYi;
    followBag(this, () => this.refresh());
    this.on('leave', this, this.#closePopups);
  }

  /** An owned art needs no row. */
  showInfo(art: ArcaneVO | undefined, row?: MiFaRow): void {
    this._vo = art;
    this.pzVO = art ? this.#config.miFaDic.get(art.id) : row;
    if (art) this.module.onArcaneMark_S(art.id);
    if (this.pzVO) this.#showHead(this.pzVO);
    this.#showWorn(art?.wear === 1);
    this.#showStage();
    this.#showLevel();
    this.#showSealLimits();
    this.refresh();
  }

  /** The player may have gained the art since. */
  showAgain(): void {
    if (this.pzVO) this.showInfo(this.#config.getMsgVO(this.pzVO.id), this.pzVO);
  }

  /** The costs and their red points. */
  refresh(): void {
    const art = this._vo;
    const [held, needed] = [art?.num ?? 0, this.#stageRow?.debrisCsm ?? 0];
    if (this.pzVO) this.fragments.showCost(this.pzVO.upPropCsm, needed, held);
    RedPointUtil.showRedOn(this.btn_tp, needed > 0 && held >= needed);

    const isTop = !!art && art.level >= this.#config.maxLv;
    const costs = levelCosts(art?.level ?? 1);
    this.maxJi.visible = isTop;
    this.btn_levelUp.visible = !isTop;
    for (const [index, line] of [this.moneyBox1, this.moneyBox2].entries()) {
      const cost = costs[index];
      line.visible = !isTop && !!cost;
      if (cost) line.showCost(cost.tempId, cost.needNum);
    }
    RedPointUtil.showRedOn(this.btn_levelUp, !!art && asksForLevel(art));
  }

  /** An empty slot is red while there are seals for it. */
  checkRed(marks: readonly MarkVO[]): void {
    for (const { grid, frame } of this.#sealSlots) {
      RedPointUtil.showRedOn(frame, marks.length > 0 && !this.#config.getMarkWearVO(grid, this._vo)?.id);
    }
  }

  /** Opens the seals of slot 1 or 2, if that is unlocked. No control leads here while the seal box is hidden. */
  onAddClick(grid: number): void {
    if (this.#sealSlots[grid - 1]?.limit.text !== '') return;
    const slot = this.#config.getMarkWearVO(grid, this._vo) ?? { grid, id: 0 };
    this.showGrid(sealItemOf(slot.id), slot);
  }

  showGrid(worn: ItemVO | undefined, slot: MarkWearVO): void {
    if (!this._vo) return;
    this.yinJiPanel ??= new BaseTitleFrame({
      titleSkin: 'miFa/img_title4.png',
      panelView: new MiFaYinJiPanel(this.module),
    });
    bringUp(this.yinJiPanel).panelView.showInfo(worn, slot, this._vo.id);
    this.module.onArcaneMark_S(this._vo.id);
  }

  get #stageRow(): MiFaStageRow | undefined {
    return this.#config.stageDic.get(this._vo?.stage ?? 1);
  }

  #showHead(row: MiFaRow): void {
    const art = this._vo;
    const note = this.#config.gridDic.get(row.type)?.text;
    this.art.showArt(row, { isOwned: !!art });
    this.art.gray = !art;
    this.txt_topName.text = row.name;
    ItemConfig.colorName(this.txt_topName, row.quality);
    this.txt_lv.text = `${art?.level ?? 0}级`;
    this.txt_stage.text = art ? `${art.stage}阶${note ? `(${note})` : ''}` : '';
  }

  #showWorn(isWorn: boolean): void {
    this.zbz.visible = isWorn;
    this.btn_zb.visible = !!this._vo && !isWorn;
  }

  #showStage(): void {
    const stage = this._vo?.stage ?? 0;
    const { stageDic, maxStage } = this.#config;
    const [now, next] = [this._vo && this.#stageRow, stageDic.get(stage + 1)];
    const isTop = !!this._vo && stage >= maxStage;
    this.txt_max.visible = isTop;
    for (const control of [this.btn_tp, this.fragments, this.jt1, this.jt2, this.txt_lvMax2, this.txt_skillLv2]) {
      control.visible = !isTop;
    }
    this.txt_lvMax1.text = now?.lvMax ?? 0;
    this.txt_skillLv1.text = now?.skillLv ?? 0;
    this.txt_lvMax2.text = next?.lvMax ?? '';
    this.txt_skillLv2.text = next?.skillLv ?? '';
  }

  #showLevel(): void {
    const color = this._vo ? textDefaults.color : NOT_OWNED;
    const row = this.#config.lvDic.get(this._vo?.level ?? 1);
    this.txt_equipAttr.owner = this.pzVO?.id;
    this.txt_equipAttr.text = AttrUtil.getAttriDes(row?.att, color, color, true, STYLE);
    this.txt_lv2.text = `等级:${this._vo?.level ?? 0}`;
  }

  /** The server sends a record for each slot that is unlocked. */
  #showSealLimits(): void {
    for (const { grid, limit } of this.#sealSlots) {
      const isUnlocked = !!this.#config.getMarkWearVO(grid, this._vo);
      limit.text = isUnlocked ? '' : `${this.#config.yinUnlockDic.get(grid) ?? 0}级\n解锁`;
    }
  }

  #wear({ id }: ArcaneVO): void {
    this.module.onArcaneGo_S(id);
    this.#showWorn(true);
  }

  #levelUp({ id, level }: ArcaneVO): void {
    const missing = missingCost(level);
    if (missing) Shortfall.showSource(missing.tempId);
    else if (level === this.#stageRow?.lvMax) notice1(catalogText(LEVEL_CAPPED));
    else this.#grow(id, Growth.LEVEL);
  }

  #breakThrough({ id, num }: ArcaneVO): void {
    if (!this.pzVO) return;
    if (num < (this.#stageRow?.debrisCsm ?? 0)) Shortfall.showSource(this.pzVO.upPropCsm);
    else this.#grow(id, Growth.STAGE);
  }

  #grow(id: number, type: number): void {
    if (this.module.onArcaneUp_S(id, type)) for (const url of FLASHES) UIEffectManager.addUIEff(url, this.effectBox, 1);
  }

  #reset(art: ArcaneVO): void {
    if (art.level <= 1) notice1('无需重置');
    else (this.resetPanel ??= new MiFaResetPanel(this.module)).showInfo(art);
  }

  #closePopups(): void {
    this.resetPanel?.removeSelf();
    this.yinJiPanel?.removeSelf();
  }
}
