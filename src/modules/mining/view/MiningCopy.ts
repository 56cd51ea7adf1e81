import { green } from '#core/text/wording';
import { MiningConfig, type MiningStageRow } from '#data/contests/MiningConfig';
import { openById } from '#data/openById';
import { GuideID } from '#data/progress/GuideID';
import { AttrConfig } from '#data/roles/AttrConfig';
import { SceneConfig } from '#data/scene/SceneConfig';
import type { MiningSiteMain_C, MsExtAttrVO } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { TabFrame2 } from '#ui/frames/TabFrame2';
import { followBag } from '#ui/items/followBag';
import { ItemGrid80 } from '#ui/items/ItemGrid80';
import { LayerManager } from '#ui/layers/LayerManager';
import type { MiningSiteModule } from '../MiningSiteModule';
import { MiningCopyReward } from './MiningCopyReward';
import { MiningCopyTip } from './MiningCopyTip';
import { MiningMonItem } from './MiningMonItem';
import { MiningCopyUI } from './ui/MiningCopyUI';

type Stand = readonly [x: number, y: number, scale: number];

/** Where one to five monsters stand, and how large. */
// biome-ignore format: one formation a line
const FORMATIONS: readonly (readonly Stand[])[] = [
  [[307, 340, 0.5]],
  [[190, 340, 0.45], [424, 340, 0.45]],
  [[120, 290, 0.4], [494, 290, 0.4], [307, 380, 0.5]],
  [[205, 220, 0.4], [409, 220, 0.4], [95, 390, 0.4], [519, 390, 0.4]],
  [[195, 215, 0.4], [419, 215, 0.4], [85, 390, 0.4], [529, 390, 0.4], [307, 400, 0.45]],
];
const REEL = { width: 99, height: 134 };
const SPIN_MS = 1500;
const STOP_MS = 600;
const UNKNOWN = { key: 'wenhui', quality: 0, value: '' };

/** The monsters of the next stage, and the reels on which the attribute for their fight is drawn. */
export class MiningCopy extends MiningCopyUI {
  readonly monsters = FORMATIONS.map(() => this.formation.addChild(new MiningMonItem()));
  readonly #checks = [this.chk0, this.chk1, this.chk2];
  #draw: readonly MsExtAttrVO[] = [];
  #rewards: TabFrame2<MiningCopyReward> | undefined;
  #preview: MiningCopyTip | undefined;

  constructor(private readonly module: MiningSiteModule) {
    super();
    Object.assign(this.machine, { itemRender: ItemGrid80, itemBg: 'mining/img_chouBg.png' });
    this.machine.setItemSize(REEL.width, REEL.height);
    for (const [slot, check] of this.#checks.entries()) check.clickHandler = () => this.#choose(slot);
    this.btnChou.clickHandler = () => module.draw();
    this.btnFight.clickHandler = () => module.fight();
    this.btnReward.clickHandler = () => this.#openRewards();
    this.btnDetail.clickHandler = () => LayerManager.subPanel.addChild((this.#preview ??= new MiningCopyTip()));
    this.btnShop.clickHandler = () => openById(FunctionUIConst.UI_MINING_SHOP);
    GuideID.regiestUI(GuideID.ID97, this.btnChou);
    GuideID.regiestUI(GuideID.ID98, this.chk0);
    GuideID.regiestUI(GuideID.ID99, this.btnFight);
    RedPointUtil.regUI(8001110, this.btnReward);
    followBag(this, () => this.#showCost());
    this.on('leave', this, () => this.machine.resultData.length && this.#turnReels(0));
  }

  /** After the last stage there is nothing to draw, choose or fight; its rewards can still be claimed. */
  showStage(stage: MiningStageRow | undefined): void {
    const { id = 0, chapter = 0, nume, checkpoint } = stage ?? {};
    const guards = SceneConfig.getInstance().getLevelMonsters(FunctionConst.FUNCTION_MINING_SITE, id) ?? [];
    this.stageBox.visible = !!stage;
    this.txtDone.visible = !stage;
    this.monsters.forEach((monster, place) => {
      const stand = FORMATIONS[guards.length - 1]?.[place];
      monster.visible = !!stand;
      if (stand) monster.move(stand[0], stand[1]).show(guards[place]!.templateId, place, stand[2]);
    });
    const mine = MiningConfig.getInstance().getProduct(chapter)?.name ?? '';
    this.lblMapName.text = stage ? `${mine}·${nume}` : '已全部通关';
    this.items.dataSource = checkpoint;
  }

  refreshExtAttribute({ list }: MiningSiteMain_C, spins: boolean): void {
    const chosen = list.find(({ isChoose }) => isChoose);
    const gain = chosen && green(`+${Number(chosen.value) / 100}%`);
    this.#draw = list;
    this.htmlAtt.text = chosen ? `当前已选择：${AttrConfig.getAttrName(chosen.key)}${gain}` : '请先抽取属性';
    this.btnFight.disabled = !chosen;
    this.#showCost();
    this.machine.resultData = this.#checks.map((_, slot) => MiningConfig.attributeCell(list[slot] ?? UNKNOWN));
    this.machine.dataSource = MiningConfig.getInstance().getRandomExtAtts();
    this.#turnReels(spins && !chosen && list.length ? SPIN_MS : 0);
  }

  getRewardBack(): void {
    this.#rewards?.panelView.showInfo();
  }

  /** Until they stand, another draw would replace one that nobody has seen. */
  #turnReels(ms: number): void {
    this.btnChou.disabled = true;
    this.#showChecks([]);
    this.machine.startPlay(ms, STOP_MS, () => {
      this.btnChou.disabled = false;
      this.#showChecks(this.#draw);
    });
  }

  #showChecks(draw: readonly MsExtAttrVO[]): void {
    const chosen = draw.find(({ isChoose }) => isChoose);
    this.#checks.forEach((check, slot) => {
      check.visible = !!draw[slot] && (!chosen || chosen === draw[slot]);
      check.selected = check.visible && !!chosen;
      check.mouseEnabled = !chosen;
    });
  }

  #showCost(): void {
    const { mainMesg, costItem } = MiningConfig.getInstance();
    const isFree = !!mainMesg && mainMesg.free > 0;
    this.btnChou.label = isFree ? '抽取属性' : '抽 取';
    this.cost.visible = !isFree;
    this.cost.showCost(costItem.tempId, costItem.num);
  }

  /** The tick comes when the server has confirmed it. */
  #choose(slot: number): void {
    this.#checks[slot]!.selected = false;
    this.module.choose(this.#draw[slot]!.id);
  }

  #openRewards(): void {
    this.#rewards ??= new TabFrame2({
      titleSkin: 'mining/img_title2.png',
      panelView: new MiningCopyReward(this.module),
    });
    LayerManager.subPanel.addChild(this.#rewards).panelView.showInfo();
  }
}
