import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { FrameManager } from '#core/schedule/FrameManager';
import { GameData } from '#data/GameData';
import type { ItemVO } from '#data/items/ItemVO';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { ModuleCommand } from '#tables/ModuleCommand';
import { CoolDownItem } from './CoolDownItem';
import { SkillDataManager } from './SkillDataManager';
import type { SkillDataVO } from './SkillDataVO';

class Managers {
  readonly byActor = new Map<string, CoolDownManager>();
}

/** A skill that waits, and the group that waits with it. */
interface WaitingSkill {
  readonly item: CoolDownItem;
  readonly group: CoolDownItem;
}

/** Those that are ready first. */
function soonest(items: readonly CoolDownItem[]): CoolDownItem[] {
  const least = Math.min(...items.map(({ remainingTime }) => remainingTime));
  return items.filter(({ remainingTime }) => remainingTime === least);
}

/** The skill with the greatest priority. Those without one are never chosen. */
function firstChoice(items: readonly CoolDownItem[]): number {
  const none = { index: 0, templateId: 0 };
  return items.reduce((best, item) => (item.index > best.index ? item : best), none).templateId;
}

/** The cooldowns of one actor. */
export class CoolDownManager {
  static get instanceDict(): Map<string, CoolDownManager> {
    return single(Managers).byActor;
  }

  static getInstance(uuid = GameData.roleUUID ?? ''): CoolDownManager {
    let manager = CoolDownManager.instanceDict.get(uuid);
    if (!manager) CoolDownManager.instanceDict.set(uuid, (manager = new CoolDownManager(uuid)));
    return manager;
  }

  static dispose(uuid: string): void {
    CoolDownManager.instanceDict.get(uuid)?.dispose();
    CoolDownManager.instanceDict.delete(uuid);
  }

  /** The player's skills, if it is his own manager. */
  readonly skillDataManger: SkillDataManager | undefined;
  /** In the order in which they were made. */
  readonly #items = new Map<string, CoolDownItem>();

  private constructor(readonly UUID: string) {
    if (UUID !== GameData.roleUUID) return;
    this.skillDataManger = SkillDataManager.getInstance();
    DispatchManager.addEventListener(ModuleCommand.CD_CHANGE, this.onSkillCdUpdate, this);
    DispatchManager.addEventListener(ModuleCommand.ATTACK_SPEED_CHANGE, this.resetCdTime, this);
  }

  /** Makes the cooldowns of all skills that the actor has learned. Some may be running already. */
  inital(): void {
    const skills = this.skillDataManger?.zhudongSkillDic ?? this.#actor?.skillVOs;
    for (const skill of skills?.values() ?? []) {
      if (!skill.learn || this.getSkillItemCool(skill.id)) continue;
      this.#resume(skill);
    }
  }

  /** A skill is cast: it waits, and so does its group. */
  setSkillCoolDown(skill: SkillDataVO | null | undefined): number {
    if (!skill) return 0;
    const { item, group } = this.#waiting(skill);
    group.cdTime = item.gcdTime;
    group.startCoolDown();
    return item.startCoolDown();
  }

  /** Whether a skill may not be cast now. */
  checkSkill(id: number): boolean {
    const skill = this.#learned(id);
    if (!skill) return true;
    const { item, group } = this.#waiting(skill);
    return item.isCDing || group.isCDing;
  }

  /** Makes the cooldowns of a skill if they are missing. */
  printSkillState(id: number): void {
    const skill = this.#learned(id);
    if (skill) this.#waiting(skill);
  }

  getSkillItemCool(id: number): CoolDownItem | undefined {
    return this.#items.get(CoolDownItem.keyOf(CoolDownItem.SKILL, id));
  }

  getSkillRemainingTime(id: number): number {
    const item = this.getSkillItemCool(id);
    if (item) return item.remainingTime;
    const skill = this.#learned(id);
    return skill ? this.#resume(skill).remainingTime : 0;
  }

  getPublicRemainingTime(gcdId: number): number {
    return this.getSkillItemCool(gcdId)?.remainingTime ?? 0;
  }

  getPublicCdTime(gcdId: number): number {
    return this.getSkillItemCool(gcdId)?.cdTime ?? 0;
  }

  /** Whether the group of a skill waits. */
  checkPublicCDTime(skillId: number): boolean {
    const skill = this.#learned(skillId);
    return !skill || this.#waiting(skill).group.isCDing;
  }

  /** Which of some skills is cast next, 0 when none is ready. */
  getCDCompleteSkill(ids: readonly number[]): number {
    const ready = this.#candidates(ids).filter(({ item, group }) => !item.isCDing && !group.isCDing);
    return firstChoice(ready.map(({ item }) => item));
  }

  /** Which of some skills is ready first. One that waits for its group goes before those that wait alone. */
  getLastCDEndSkill(ids: readonly number[]): number {
    const candidates = this.#candidates(ids);
    const inGroups = candidates.filter(({ item, group }) => item.remainingTime <= group.remainingTime);
    if (!inGroups.length) return firstChoice(soonest(candidates.map(({ item }) => item)));
    const groups = soonest(inGroups.map(({ group }) => group));
    return firstChoice(inGroups.filter(({ group }) => groups.includes(group)).map(({ item }) => item));
  }

  getItemRemainTime(item: ItemVO): number {
    return this.#itemCool(item).remainingTime;
  }

  setCoolDown(item: ItemVO): void {
    this.#itemCool(item).startCoolDown(item.cd);
  }

  setItemCoolDown(item: ItemVO | null | undefined): void {
    if (item?.cd) this.setCoolDown(item);
  }

  onCanclCoolDownEvent(skill: SkillDataVO): void {
    const { item, group } = this.#waiting(skill);
    item.stopCoolDown();
    group.stopCoolDown();
  }

  onResetSkillCd(skill: SkillDataVO, ms = 0): void {
    this.getSkillItemCool(skill.id)?.setRemainTime(ms);
  }

  /** Stops all skills. Items go on waiting. */
  cancleAllCoolDown(): void {
    for (const item of this.#items.values()) if (item.type === CoolDownItem.SKILL) item.stopCoolDown();
  }

  dispose(): void {
    for (const item of this.#items.values()) item.stopCoolDown();
    this.#items.clear();
    DispatchManager.removeEventListener(ModuleCommand.CD_CHANGE, this.onSkillCdUpdate, this);
    DispatchManager.removeEventListener(ModuleCommand.ATTACK_SPEED_CHANGE, this.resetCdTime, this);
  }

  /** The player's copy of a skill has got other times. */
  onSkillCdUpdate(id: number, skill: SkillDataVO): void {
    const item = this.getSkillItemCool(id);
    if (item) this.#setTimes(item, skill);
  }

  /** The attack speed of an actor has changed. */
  resetCdTime({ UUID, atkSpeed }: LiveThingVO): void {
    if (UUID !== this.UUID) return;
    for (const item of this.#items.values()) if (item.maxGcd) item.updateGcdTime(atkSpeed);
  }

  get #actor(): LiveThingVO | undefined {
    return GameData.mainSceneVO.playerDic.get(this.UUID);
  }

  #learned(id: number): SkillDataVO | undefined {
    return SkillDataManager.getInstance().onGetSkillDataVO(id);
  }

  /** Those of some skills that the player can cast without energy. */
  #candidates(ids: readonly number[]): WaitingSkill[] {
    if (!this.skillDataManger) return [];
    return [...this.#items.values()].flatMap(item => {
      const skill = item.type === CoolDownItem.SKILL && ids.includes(item.templateId) && this.#learned(item.templateId);
      return skill && !((skill.currLvVO?.mp ?? 0) > 0) ? this.#waiting(skill) : [];
    });
  }

  #waiting(skill: SkillDataVO): WaitingSkill {
    const item = this.getSkillItemCool(skill.id) ?? this.#addSkill(skill);
    return { item, group: this.#cool(CoolDownItem.SKILL, skill.currLvVO?.gcdId ?? 0) };
  }

  /** Makes the cooldowns of a skill that may have been cast before. */
  #resume(skill: SkillDataVO): CoolDownItem {
    const { item } = this.#waiting(skill);
    const rest = skill.nextUseTime - FrameManager.currentTimer;
    if (rest > 0) item.startCoolDown(rest);
    return item;
  }

  #addSkill(skill: SkillDataVO): CoolDownItem {
    const item = this.#cool(CoolDownItem.SKILL, skill.id);
    item.index = skill.index;
    item.cdMin = skill.currLvVO?.cdMin ?? 0;
    item.maxGcd = skill.currLvVO?.gcd ?? 0;
    this.#setTimes(item, skill);
    return item;
  }

  #setTimes(item: CoolDownItem, { cd, gcd }: SkillDataVO): void {
    item.cdTime = cd;
    if (gcd) item.gcdTime = gcd;
    else item.updateGcdTime(this.#actor?.atkSpeed ?? 0);
  }

  /** Items of one group wait together. */
  #itemCool({ cdId, tempId }: ItemVO): CoolDownItem {
    return this.#cool(CoolDownItem.ITEM, cdId > 0 ? cdId : tempId);
  }

  /** A cooldown, made when it is first asked for. */
  #cool(type: number, templateId: number): CoolDownItem {
    const key = CoolDownItem.keyOf(type, templateId);
    let item = this.#items.get(key);
    if (!item) this.#items.set(key, (item = new CoolDownItem(type, templateId, this.UUID)));
    return item;
  }
}
