import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { GuideID } from '#data/progress/GuideID';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import { registerWhile } from '#modules/guide/registerWhile';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { UIEffectManager } from '#ui/effects/UIEffectManager';
import { type TalentRow, TianFuConfig } from '../TianFuConfig';
import { fillAt } from '../talentPath';
import { TianFuJdItemUI } from './ui/TianFuJdItemUI';

const STAGE_EFFECT = 'res/animation/TianFuStageEff.json';

/** The guides that point at the talent which opens a function. */
const GUIDES = [
  [FunctionConst.FUNCTION_FABAO_POS2, GuideID.ID505],
  [FunctionConst.FUNCTION_FABAO_POS3, GuideID.ID506],
  [FunctionConst.FUNCTION_PET_TOGETHER, GuideID.ID507],
  [FunctionConst.FUNCTION_PET_TOGETHER2, GuideID.ID508],
] as const;

/** A row of the path. Its left part runs to the right in even rows and back in odd ones, so that the rows join. */
export class TianFuJdItem extends TianFuJdItemUI {
  readonly #config = TianFuConfig.getInstance();

  constructor() {
    super();
    this.on('enter', this, this.#listen).on('leave', this, this.#stopListening);
  }

  protected override onData(): void {
    const { arr = [], obj, index } = this.dataSource;
    const isBackwards = index % 2 === 1;
    const inOrder = [arr[0], arr[1], arr[2]];
    const talents = isBackwards ? inOrder.reverse() : inOrder;
    const marked = talents.findIndex(talent => talent && this.#config.canActivate(talent));
    for (const [place, circle] of this.#leftCircles.entries()) circle.show(talents[place], place === marked);
    this.jdBox.scaleX = isBackwards ? -1 : 1;
    this.#showLeftPath(arr);
    this.#showRight(obj);
    this.#registerGuides();
  }

  get #leftCircles() {
    return [this.quan1, this.quan2, this.quan3];
  }

  #showLeftPath(group: readonly TalentRow[]): void {
    const last = group.at(-1);
    this.box1.visible = !!last;
    if (!last) return;
    const { stage } = GameData.roleVO;
    const { entry, between, exit } = fillAt(this.#config, last, stage);
    const row = RoleGradeConfig.getInstance().stageDic.get(last.hLevel);
    this.entry1.fill(entry);
    this.link1.fill(between);
    this.link2.fill(between);
    this.exit1.fill(exit, last.hLevel < this.#config.maxTianFuLv1);
    this.icon1.show(row);
    this.icon1.visible = !!row;
    this.icon1.gray = last.hLevel > stage;
  }

  #showRight(talent: TalentRow | undefined): void {
    this.box2.visible = !!talent;
    this.r_quan2.show(talent, !!talent && this.#config.canActivate(talent));
    if (!talent) return;
    const { entry, exit } = fillAt(this.#config, talent, GameData.roleVO.stage);
    this.jd2_1.fill(entry);
    this.jd2_2.fill(exit, talent.hLevel < this.#config.maxTianFuLv2);
  }

  #registerGuides(): void {
    const { obj, index } = this.dataSource;
    registerWhile(index === 0, GuideID.ID66, this.quan1);
    for (const [id, guide] of GUIDES) {
      registerWhile(!!obj && FuncOpenManager.getInstance().getTianfuId(id) === obj.uid, guide, this.r_quan2);
    }
  }

  #listen(): void {
    DispatchManager.addEventListener(ModuleCommand.TIAN_FU_PLAY_EFF, this.#playStage, this);
    DispatchManager.addEventListener(ModuleCommand.TIAN_FU_PLAY_EFF2, this.#playActivation, this);
  }

  #stopListening(): void {
    DispatchManager.removeEventListener(ModuleCommand.TIAN_FU_PLAY_EFF, this.#playStage, this);
    DispatchManager.removeEventListener(ModuleCommand.TIAN_FU_PLAY_EFF2, this.#playActivation, this);
  }

  #playStage(stage: number): void {
    const { icon1 } = this;
    if (!icon1.visible || this.dataSource?.arr?.[0]?.hLevel !== stage) return;
    UIEffectManager.addUIEff(STAGE_EFFECT, icon1, 1, { x: icon1.width / 2, y: icon1.height / 2, gap: 100 });
  }

  #playActivation(uid: number): void {
    [...this.#leftCircles, this.r_quan2].find(({ talent }) => talent?.uid === uid)?.celebrate();
  }
}
