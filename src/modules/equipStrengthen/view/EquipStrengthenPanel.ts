import { catalogText } from '#core/globals';
import { NumberUtil } from '#core/text/NumberUtil';
import { BagData } from '#data/bag/BagData';
import { Shortfall } from '#data/bag/Shortfall';
import { GameData } from '#data/GameData';
import { EquipQuenchConfig, type QuenchGradeRow } from '#data/items/EquipQuenchConfig';
import { ItemGridVO } from '#data/items/ItemGridVO';
import type { ItemVO } from '#data/items/ItemVO';
import { GuideID } from '#data/progress/GuideID';
import { AttrConfig } from '#data/roles/AttrConfig';
import { DOUBLE_TAP_MS, timers } from '#engine';
import type { EquipStrengthen_C, EquipStrengthenUp_C } from '#proto';
import { TimeLimitPackType } from '#tables/Enumerations';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { ItemGrid } from '#ui/items/ItemGrid';
import { PropsCostRender } from '#ui/items/PropsCostRender';
import { Arrivals } from '#ui/layers/Arrivals';
import { CommonDescPanel } from '#ui/messages/CommonDescPanel';
import type { EquipStrengthenModule } from '../EquipStrengthenModule';
import { QuenchEffects } from './QuenchEffects';
import { EquipStrengthenUI } from './ui/EquipStrengthenUI';

const HELP = 7020301;
const REPEAT_MS = 300;
const COST = { width: 185, aboveButton: 6 };
const MARK_MARGIN = 5;
const HIGHEST = '已到最高阶';

const levelRow = (level: number) => EquipQuenchConfig.getInstance().getLvMode(level);
const stageRow = (stage: number) => EquipQuenchConfig.getInstance().getStageMode(stage);
const levelOf = (cell: ItemGrid) => Number(cell.dataSource!.strengthLv);
const bonusOf = (stage: QuenchGradeRow) => NumberUtil.performat(stage.gradeAttribute2);

/** A line for each attribute of a level. */
function linesOf(level: number, amountOf: (index: number) => unknown): string {
  const attributes = levelRow(level)?.attrList ?? [];
  return attributes.map(({ key }, index) => `${AttrConfig.getAttrName(key)}+${amountOf(index) ?? 0}`).join('\n');
}

/** The slots round the fire. One press quenches the lowest of them, again and again, until the stage can be advanced. */
export class EquipStrengthenPanel extends EquipStrengthenUI {
  /** The cell that is quenched next, and its level. */
  currSelect: ItemGrid | undefined;
  lowestLv = 0;
  /** None until the server has answered. */
  currStageMode: QuenchGradeRow | undefined;
  /** Each reply is followed by the next request. */
  levelUping = false;

  readonly #cells = this.children.filter(child => child instanceof ItemGrid);
  readonly #costs: PropsCostRender[] = [];
  readonly #effects = new QuenchEffects(this, this.effFire);

  constructor(private readonly module: EquipStrengthenModule) {
    super();
    for (const cell of this.#cells) {
      cell.dataSource = Object.assign(new ItemGridVO(), { strengthLv: 0, isShowBindLock: false, showItemLock: false });
    }
    this.effFire.source = 'res/animation/equipFire.json';
    this.effFire.play();
    this.btnUpgrade.clickHandler = () => this.#toggle();
    this.btnUpstage.clickHandler = () => this.#advance();
    this.btnGongming.clickHandler = () => module.onOpenGongming();
    this.btnHelp.clickHandler = () => CommonDescPanel.getInstance().showInfo(catalogText(HELP), '淬炼说明');
    RedPointUtil.regUI(RedID.v900021, this.btnUpgrade);
    RedPointUtil.regUI(RedID.v900022, this.btnUpstage);
    RedPointUtil.regUI(RedID.v900023, this.btnGongming);
    GuideID.regiestUI(GuideID.ID76, this.btnUpgrade);
    this.on('leave', this, this.#leave);
  }

  set costDataSource(items: readonly ItemVO[] | undefined) {
    const { x, y, width } = this.btnUpgrade;
    const left = x + ((width - COST.width * (items?.length ?? 0)) >> 1);
    for (const cell of this.#costs) cell.visible = false;
    items?.forEach((item, index) => {
      const cell = (this.#costs[index] ??= this.addChild(new PropsCostRender()));
      Object.assign(cell, { visible: true, width: COST.width, dataSource: item });
      cell.move(left + COST.width * index, y - COST.aboveButton - cell.height);
    });
  }

  /** Whether the player can pay what is shown. If not, he is shown a way to the first thing that he lacks. */
  get enough(): boolean {
    const short = this.#costs.find(cell => cell.visible && !cell.enough);
    if (!short) return true;
    const gift = short === this.#costs[0] ? TimeLimitPackType.EQUIP_STRENGTHEN : undefined;
    Shortfall.offer(short.dataSource!.tempId, { gift });
    return false;
  }

  onStrengthen_C({ site, level }: EquipStrengthen_C): void {
    const stage = this.currStageMode;
    if (!stage) return;
    const cell = this.#cells[site - 1];
    if (cell) {
      cell.dataSource!.strengthLv = level;
      cell.refresh();
      this.#effects.quench(cell);
    }
    this.#selectLowest(this.#cells);
    if (this.lowestLv >= stage.quenchLeve) this.#showStage(stage.quenchGrade);
    else if (this.levelUping) timers.once(REPEAT_MS, this, this.#quench);
  }

  onStrengthenStage_C({ level }: EquipStrengthenUp_C): void {
    this.#showStage(level);
    this.#effects.advance(this.#cells);
  }

  protected override onData(): void {
    const { level, equips } = this.dataSource;
    const told: ItemGrid[] = [];
    this.#cells.forEach((cell, index) => {
      const record = cell.dataSource!;
      const slot = equips.find(({ site }) => site === index + 1);
      if (slot) told.push(cell);
      record.strengthLv = slot?.level ?? record.strengthLv;
      record.itemVO = BagData.getInstance().getRoleGridData(GameData.roleVO.fsId, BagData.ROLE_EQUIP, index + 1);
      cell.refresh();
    });
    this.#selectLowest(told);
    this.#showStage(level);
  }

  /** Both buttons stand in one place. A tap that was meant for the one does not count for the other. */
  get #isSwapped(): boolean {
    return Arrivals.isNew(this.btnUpstage, DOUBLE_TAP_MS);
  }

  #toggle(): void {
    if (this.#isSwapped) return;
    // A refusal ends a run without a word: the next press begins another.
    const isRunning = this.levelUping && (this.module.isQuenching || timers.has(this, this.#quench));
    this.levelUping = !isRunning;
    // A repeat that is due belongs to the new run as well.
    if (!timers.has(this, this.#quench)) this.#quench();
  }

  #advance(): void {
    if (this.currStageMode && !this.#isSwapped && this.enough) this.module.onEquipStrengthenUp_S();
  }

  #quench(): void {
    const { currSelect, currStageMode, lowestLv } = this;
    this.levelUping &&= !!currSelect && !!currStageMode && !!levelRow(lowestLv + 1) && this.enough;
    if (this.levelUping) this.module.onEquipStrengthen_S(Number(currSelect!.name));
  }

  #selectLowest(cells: readonly ItemGrid[]): void {
    const lowest = Math.min(...cells.map(levelOf));
    this.currSelect = cells.find(cell => levelOf(cell) === lowest);
    if (!this.currSelect) return;
    this.lowestLv = lowest;
    this.imgSelect.move(this.currSelect.x - MARK_MARGIN, this.currSelect.y - MARK_MARGIN);
    this.#compareLevels();
  }

  #compareLevels(): void {
    const level = this.lowestLv;
    const prefix = this.currSelect?.dataSource?.itemVO?.typeDescribe ?? '';
    const [row, next] = [levelRow(level), levelRow(level + 1)];
    this.costDataSource = row?.itemList;
    this.lblOldStage.text = `${prefix}淬炼${level}级`;
    this.params.owner = this.currSelect?.name;
    const amountsOf = (one = row) => linesOf(level, index => one?.attrList?.[index]?.value);
    this.params.compare(amountsOf(), next ? amountsOf(next) : this.params.nextText);
    if (next) this.lblNewStage.text = `${prefix}淬炼${level + 1}级`;
  }

  #showStage(stage: number): void {
    this.levelUping = false;
    const [row, next] = [stageRow(stage), stageRow(stage + 1)];
    this.currStageMode = row;
    if (!row) return;
    const advances = !!next && this.lowestLv >= row.quenchLeve;
    this.lblStage.text = `淬炼${stage}阶`;
    this.lblParam.text = `所有装备基础属性+${bonusOf(row)}`;
    this.lblBottom.text = next ? `所有装备淬炼达到${row.quenchLeve}级可进阶` : '';
    if (advances !== this.btnUpstage.visible) Arrivals.note(this.btnUpstage);
    this.btnUpstage.visible = advances;
    this.btnUpgrade.visible = !advances;
    this.imgSelect.visible = !advances && !!this.currSelect;
    this.#compareLevels();
    if (advances) this.#compareStages(row, next);
    else if (!next) this.#showHighest(row);
  }

  #compareStages(row: QuenchGradeRow, next: QuenchGradeRow): void {
    this.costDataSource = row.itemList;
    this.lblOldStage.text = `淬炼${row.quenchGrade}阶`;
    this.lblNewStage.text = `淬炼${next.quenchGrade}阶`;
    this.params.compare(
      linesOf(this.lowestLv, () => bonusOf(row)),
      linesOf(this.lowestLv, () => bonusOf(next)),
    );
  }

  #showHighest(row: QuenchGradeRow): void {
    this.lblNewStage.text = HIGHEST;
    this.params.compare(
      linesOf(this.lowestLv, () => bonusOf(row)),
      HIGHEST,
    );
  }

  #leave(): void {
    this.levelUping = false;
    this.currStageMode = undefined;
    timers.clear(this, this.#quench);
  }
}
