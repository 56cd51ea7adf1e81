import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { GameData } from '#data/GameData';
import type { Skillful, SkillVO } from '#proto';
import { ModuleCommand } from '#tables/ModuleCommand';
import { SkillConfig } from './SkillConfig';
import type { SkillDataVO } from './SkillDataVO';
import { SkillIdConst } from './SkillIdConst';

const byOrder = (a: SkillDataVO, b: SkillDataVO) => a.order - b.order;

function setLevel(skill: SkillDataVO, level: number): void {
  skill.currentLevel = Math.max(1, Math.min(level, skill.levels.length));
  skill.currLvVO = skill.levels[skill.currentLevel - 1];
}

/** The skills of the player: copies of the tables' records with his levels. */
export class LearnedSkills {
  /** Points by the group of skills for which they count. */
  readonly skillfuls = new Map<number, number>();
  /** The eso skills, also those that are not learned yet, and the same by their active skill. */
  readonly esoDic = new Map<number, SkillDataVO>();
  readonly skillEsoDic = new Map<number, SkillDataVO[]>();

  /** Active, passive and enhancing ones. */
  readonly #byKind: readonly Map<number, SkillDataVO>[] = [new Map(), new Map(), new Map()];

  get zhudongSkillDic(): ReadonlyMap<number, SkillDataVO> {
    return this.#byKind[0]!;
  }

  getZdSkillNum(): number {
    return this.zhudongSkillDic.size;
  }

  getSkillData(id: number): SkillDataVO | undefined {
    return this.#byKind.find(skills => skills.has(id))?.get(id);
  }

  copySkillData(id: number): SkillDataVO | undefined {
    return this.getSkillData(id)?.clone();
  }

  /** An active skill. */
  onGetSkillDataVO(id: number): SkillDataVO | undefined {
    return this.zhudongSkillDic.get(id);
  }

  /** The strongest skill of the player's job. */
  getXpSkill(): SkillDataVO | undefined {
    return this.onGetSkillDataVO(this.#xpSkillId ?? 0);
  }

  isXpSkill(id: number): boolean {
    return this.#xpSkillId === id;
  }

  initSkillData(list: SkillVO[]): void {
    list.sort((a, b) => b.id - a.id);
    for (const record of list) this.addSkillVo(record);
  }

  addSkillVo(record: SkillVO | null | undefined): void {
    const skill = record && this.#config.copySkillMode(record.id);
    if (!skill) return;
    this.#take(skill, record);
    skill.nextUseTime = record.remainTime > 0 ? FrameManager.currentTimer + record.remainTime : 0;
    this.#byKind[skill.kind - 1]?.set(skill.id, skill);
    if (skill.kind === SkillConfig.ZHU_DONG) this.#nameSpecial(skill.id);
    DispatchManager.dispatchEventN(ModuleCommand.ROLE_SKILL_CHANGE_EVENT);
  }

  updataSkillVo(record: SkillVO): void {
    const skill = this.getSkillData(record.id);
    if (skill) this.#take(skill, record);
  }

  removeSkillVo(id: number): void {
    this.#byKind.find(skills => skills.has(id))?.delete(id);
    if (SkillIdConst.ExpSkll === id) SkillIdConst.ExpSkll = 0;
    DispatchManager.dispatchEventN(ModuleCommand.ROLE_SKILL_CHANGE_EVENT);
  }

  updateSkillFul(changed: Skillful | readonly Skillful[]): void {
    for (const { group, skillful } of [changed].flat()) this.skillfuls.set(group, skillful);
    DispatchManager.dispatchEventN(ModuleCommand.SkillFulChange);
  }

  /** An active skill waits longer or shorter from now on; 0 leaves the time of its group. */
  updateCdTime(id: number, cd: number, gcd: number): void {
    const skill = this.onGetSkillDataVO(id);
    if (!skill) return;
    skill.cd = cd;
    if (gcd) skill.gcd = gcd;
    DispatchManager.dispatchEventN(ModuleCommand.CD_CHANGE, id, skill);
  }

  initEsoData(): void {
    for (const { id } of this.#config.esoArr) this.#addEso(id);
  }

  updateMyEso(id: number, lev: number): void {
    const eso = this.esoDic.get(id) ?? (id > 0 ? this.#addEso(id) : undefined);
    if (eso) Object.assign(eso, { currentLevel: lev, learn: lev > 0 });
  }

  get #config(): SkillConfig {
    return SkillConfig.getInstance();
  }

  get #xpSkillId(): number | undefined {
    return this.#config.getSkillXpVo(GameData.roleVO.job)?.id;
  }

  /** Takes what the server says. Skills of the map are always learned, but may be locked. */
  #take(skill: SkillDataVO, record: SkillVO): void {
    const { level, isLearning, skillExp, cd } = record;
    const mapSkill = this.#config.expSkil.get(skill.id);
    setLevel(skill, level);
    skill.learn = !!mapSkill || isLearning;
    if (mapSkill && mapSkill.activeType > 0) skill.lock = !isLearning;
    skill.exp = skillExp;
    if (cd > 0) skill.cd = cd;
    else if (!skill.cd || Object.hasOwn(record, 'cd')) skill.cd = skill.currLvVO?.cd ?? 0;
  }

  /** Remembers the ids of the skills that play a part of their own. */
  #nameSpecial(id: number): void {
    const entry = this.#config.getSkillListVO(id);
    if (this.#config.expSkil.has(id)) SkillIdConst.ExpSkll = id;
    else if (entry?.icon !== 1) return;
    else if (entry.type1 === GameData.roleVO.job) SkillIdConst.PuGong = id;
    else SkillIdConst.HeroPuGong = id;
  }

  #addEso(id: number): SkillDataVO | undefined {
    const eso = this.#config.copySkillMode(id);
    if (!eso) return undefined;
    eso.currentLevel = 0;
    this.esoDic.set(id, eso);
    this.skillEsoDic.set(eso.skill, [...(this.skillEsoDic.get(eso.skill) ?? []), eso].sort(byOrder));
    return eso;
  }
}
