import { numbersOf } from '#core/resources/rows';
import { refuseSecond, single } from '#core/Singleton';
import { FrameManager } from '#core/schedule/FrameManager';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { LiveThingType } from '#data/roles/LiveThingType';
import type { LiveThingVO } from '#data/roles/LiveThingVO';
import { GameParams } from '#launch/GameParams';
import type { SkillInfo_C } from '#proto';
import { CoolDownManager } from './CoolDownManager';
import { ShortcutBar } from './ShortcutBar';
import { type EsoRow, SkillConfig, type SkillListEntry } from './SkillConfig';
import type { SkillDataVO } from './SkillDataVO';
import { SkillIdConst } from './SkillIdConst';

/** The skills with a red point, by group. */
type RedSkills = ReadonlyMap<number, ReadonlySet<number>>;

const HERO_SKILL = 4;
const NEEDS_SKILL = 1;

function canPick({ mType, gcdEndTime }: LiveThingVO): boolean {
  return mType === LiveThingType.PLAYERTYPE || FrameManager.currentTimer > gcdEndTime;
}

function idsByGroup<Row extends { readonly id: number }>(
  rows: readonly Row[],
  groupOf: (row: Row) => number,
): RedSkills {
  const groups = new Map<number, Set<number>>();
  for (const row of rows) groups.set(groupOf(row), (groups.get(groupOf(row)) ?? new Set()).add(row.id));
  return groups;
}

/** The skills of the player: which he has, which he can improve, where they stand. And which one an actor uses. */
export class SkillDataManager extends ShortcutBar {
  static getInstance(): SkillDataManager {
    return single(SkillDataManager);
  }

  #skillRedData?: RedSkills;
  #esoRedData?: RedSkills;

  constructor() {
    super();
    refuseSecond(SkillDataManager, '只允许实例化一次!');
    Object.assign(SkillIdConst, { PuGong: 0, HeroPuGong: 0, ExpSkll: 0 });
  }

  /** Takes what the server says after the login. */
  initData({ shortcutData, skillList, esoVos }: SkillInfo_C): void {
    this.initShortcutData(shortcutData, skillList);
    CoolDownManager.getInstance();
    this.initSkillData(skillList);
    if (!this.shorcutInited && GameParams.isCreate) this.newPlayerInitShortcut();
    this.initEsoData();
    for (const { id, lev } of esoVos) this.updateMyEso(id, lev);
  }

  /** The farthest reach of an actor's skills. */
  getSkillMaxDis({ skillVOs }: LiveThingVO): number {
    return Math.max(0, ...[...(skillVOs?.values() ?? [])].map(({ currLvVO }) => currLvVO?.distance ?? 0));
  }

  /** Picks a skill for an actor by chance, each as often as its weight says. What is left to 1 is the chance of none. */
  getCanUseSkill(actor: LiveThingVO): SkillDataVO | undefined {
    const { skillIds = [], skillVOs } = actor;
    if (!canPick(actor)) return undefined;
    const chance = Math.random();
    let sum = 0;
    for (const id of [...skillIds].reverse()) {
      const skill = skillVOs?.get(id);
      sum += skill?.odds ?? 0;
      if (skill && sum > chance) return skill;
    }
    return undefined;
  }

  /** Whether the player can learn a skill, or its next level. */
  canUpgrade({ id, learn, currentLevel }: SkillDataVO): boolean {
    const config = SkillConfig.getInstance();
    const upgrade = config.getSkillUpgradeVo(id, learn ? currentLevel : 0);
    if (!upgrade) return false;
    const skillful = this.skillfuls.get(config.getSkillListVO(id)?.skilled ?? 0) ?? 0;
    const isSkilled = GameData.roleVO.level >= upgrade.roleLevel && skillful >= upgrade.needExp;
    return isSkilled && this.costEnough(upgrade.prop);
  }

  canUpgradeEso({ id, skill, learn, currentLevel }: SkillDataVO): boolean {
    const row = SkillConfig.getInstance().getEsoUpgradeVO(id, learn ? currentLevel : 0);
    if (!row || !this.getSkillData(skill)) return false;
    const [needed = 0, count = 0] = numbersOf(row.parameter);
    if (row.type === NEEDS_SKILL) return (this.getSkillData(needed)?.currentLevel ?? 0) >= count;
    return BagData.getInstance().getItemTotalNumByTemplateId(needed) >= count;
  }

  costEnough(text: string): boolean {
    return !text || ItemConfig.propsEnough(text);
  }

  /** The skills that can be improved, by who learns them. They are looked up again when it is forced. */
  getSkillRedData(force = false): RedSkills {
    if (!this.#skillRedData || force) this.#skillRedData = this.#findRedSkills();
    return this.#skillRedData;
  }

  /** The same for eso skills: those of heroes are group 4, all others group 1. */
  getEsoRedData(force = false): RedSkills {
    if (!this.#esoRedData || force) this.#esoRedData = this.#findRedEsos();
    return this.#esoRedData;
  }

  #findRedSkills(): RedSkills {
    const config = SkillConfig.getInstance();
    const isRed = ({ id }: SkillListEntry) => {
      const skill = this.getSkillData(id) ?? config.getSkillMode(id);
      if (!skill || (skill.learn && !config.getSkillUpgradeVo(id, skill.currentLevel + 1))) return false;
      return this.canUpgrade(skill);
    };
    return idsByGroup([...config.skillList.values()].filter(isRed), ({ type1 }) => type1);
  }

  #findRedEsos(): RedSkills {
    const config = SkillConfig.getInstance();
    const isRed = ({ id }: EsoRow) => {
      const eso = this.esoDic.get(id) ?? config.getSkillMode(id);
      if (!eso || (eso.learn && !config.getEsoUpgradeVO(id, eso.currentLevel + 1))) return false;
      return this.canUpgradeEso(eso);
    };
    const isOfHero = ({ skill }: EsoRow) => config.getSkillListVO(skill)?.type1 === HERO_SKILL;
    return idsByGroup(config.esoArr.filter(isRed), row => (isOfHero(row) ? HERO_SKILL : 1));
  }
}
