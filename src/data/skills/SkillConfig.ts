import { log } from '#core/globals';
import { ConfigManager } from '#core/resources/ConfigManager';
import { type Cell, groupBy, indexBy, numberOf, rowsBy, type TableRow, textOf } from '#core/resources/rows';
import { refuseSecond, single } from '#core/Singleton';
import { SeparateFrame } from '#core/schedule/SeparateFrame';
import type { Handler } from '#engine';
import { activeSkill } from './activeSkill';
import { SkillDataVO } from './SkillDataVO';
import type { SkillLevelVO } from './SkillLevelVO';
import { SkillUpgradeVO } from './SkillUpgradeVO';

/** A skill that can be learned: a row of the table "skillList". */
export interface SkillListEntry {
  readonly id: number;
  /** The job that learns it, 4 for heroes, 0 for everybody. */
  readonly type1: number;
  /** 1 for normal attacks. */
  readonly icon?: number;
  /** Its place on the shortcut bar, from 1. */
  readonly shortcuts?: number;
  /** The group whose proficiency counts for it. */
  readonly skilled?: number;
  readonly skillType?: number;
  readonly activeType?: number;
}

/** A skill that a map brings, with an id for each job: a row of the table "mapSkill". */
export interface MapSkillRow {
  readonly jxSkillId: number;
  readonly xlSkillId: number;
  readonly llSkillId: number;
  /** Above 0 it has to be unlocked. */
  readonly activeType: number;
  readonly position: number;
  /** The energy that it takes. */
  readonly condition: number;
}

/** A secret technique that hangs under an active skill: a row of the table "skillEso". */
export interface EsoRow {
  readonly id: number;
  readonly icon: Cell;
  readonly name: string;
  readonly order: number;
  readonly label: Cell;
  readonly show: Cell;
  /** The active skill. */
  readonly skill: number;
}

/** What the next level of an eso skill needs: a row of the table "skillEsoUp". */
export interface EsoLevelRow {
  readonly id: number;
  readonly level: number;
  readonly text: string;
  /** 1 asks for a level of another skill, else it is a count of an item: "id,number" in the parameter. */
  readonly type: number;
  readonly parameter: string;
}

/** The strongest skill of a job. */
export interface XpSkillVO {
  readonly job: number;
  readonly id: number;
}

type JobSkillColumn = 'jxSkillId' | 'xlSkillId' | 'llSkillId';

const JOB_COLUMNS: readonly JobSkillColumn[] = ['jxSkillId', 'xlSkillId', 'llSkillId'];
/** Skills of the map stand on the shortcut bar behind the quick items. */
const MAP_SHORTCUTS = 11;

const levelKey = (id: number, level: number) => `${id}_${level}`;

function levelText(row: TableRow, level: Cell): Partial<SkillLevelVO> {
  return { level: numberOf(level), desc: textOf(row.desc) };
}

/** Knows all skills and their levels. Its records are shared: whoever writes to one takes a copy. */
export class SkillConfig {
  static readonly ZHU_DONG = 1;
  static readonly BEI_DONG = 2;
  static readonly ZENG_QIANG = 3;
  static readonly ESO = 4;
  static readonly typeName: Readonly<Record<number, string>> = {
    1: '主动技能',
    2: '被动技能',
    3: '技能增强',
    4: '技能奥义',
  };
  static readonly weaponTypeName: Readonly<Record<number, string>> = { 1: '刀', 2: '法杖', 3: '灵杖' };

  static getInstance(): SkillConfig {
    return single(SkillConfig);
  }

  /** Runs once when the tables are read. */
  callBack: Handler | null = null;
  /** The skills that can be learned. */
  skillList: Map<number, SkillListEntry> = new Map();
  /** The map's row by each of its skills. */
  readonly expSkil = new Map<number, MapSkillRow>();
  esoArr: readonly EsoRow[] = [];

  /** The rows of active skills that nobody has asked for yet. */
  #rows = new Map<number, readonly TableRow[]>();
  readonly #skills = new Map<number, SkillDataVO>();
  #variants: ReadonlyMap<number, TableRow> = new Map();
  readonly #upgrades = new Map<string, SkillUpgradeVO>();
  readonly #esoLevels = new Map<string, EsoLevelRow>();
  readonly #xpSkills = new Map<number, XpSkillVO>();
  #byJob?: Map<number, SkillListEntry[]>;

  constructor() {
    refuseSecond(SkillConfig, '请采用单例模式创建实例!');
  }

  /** Reads the tables. An id belongs to the first one that names it. */
  init(): void {
    this.#readActive();
    this.#readUpgrades();
    this.#readEso();
    this.#readPassive();
    this.#readEnhancements();
    this.skillList = rowsBy<SkillListEntry>(ConfigManager.SKILL_LIST, 'id');
    this.#readMapSkills();
    for (const { id, skill } of ConfigManager.getJsonList<{ id: number; skill: number }>(ConfigManager.godSkill)) {
      this.#xpSkills.set(id, { job: id, id: skill });
    }
    if (this.callBack) SeparateFrame.pushOnceNextFrame(this.callBack.run, this.callBack);
    this.callBack = null;
  }

  getSkillMode(id: number): SkillDataVO | undefined {
    const known = this.#skills.get(id);
    if (known) return known;
    const variant = this.#variants.get(id);
    const rows = this.#rows.get(id) ?? (variant && [variant]);
    if (!rows) {
      log('warn', `不存在的技能配置vo${id}`);
      return undefined;
    }
    const skill = activeSkill(rows, variant);
    Object.assign(skill, { kind: SkillConfig.ZHU_DONG, maxEnergy: this.expSkil.get(id)?.condition });
    this.#skills.set(id, skill);
    this.#rows.delete(id);
    return skill;
  }

  copySkillMode(id: number): SkillDataVO | undefined {
    return this.getSkillMode(id)?.clone();
  }

  getSkillListVO(id: number): SkillListEntry | undefined {
    return this.skillList.get(id);
  }

  /** The skills that can be learned by `type1`, each list by rising id. */
  getSkillListAllJob(): ReadonlyMap<number, readonly SkillListEntry[]> {
    this.#byJob ??= groupBy(
      [...this.skillList.values()].sort((a, b) => a.id - b.id),
      'type1',
    );
    return this.#byJob;
  }

  getSkillListByJob(type1: number): readonly SkillListEntry[] {
    return this.getSkillListAllJob().get(type1) ?? [];
  }

  getSkillUpgradeVo(id: number, level: number): SkillUpgradeVO | undefined {
    return this.#upgrades.get(levelKey(id, level));
  }

  getEsoUpgradeVO(id: number, level = 0): EsoLevelRow | undefined {
    return this.#esoLevels.get(levelKey(id, level));
  }

  getSkillXpVo(job: number): XpSkillVO | undefined {
    return this.#xpSkills.get(job);
  }

  /** Whether a level is a skill's last one. */
  isMax(id: number, level: number): boolean {
    const skill = this.getSkillMode(id);
    return !!skill && !skill.levels[level];
  }

  /** Changes what a skill costs, for all copies of it. */
  updateMpChange(id: number, mp: number): void {
    this.getSkillMode(id)?.levels.forEach(level => {
      level.mp = mp;
    });
  }

  /** The active skills of a job that were asked for so far. */
  getRoleJobSkillList(job: number): SkillDataVO[] {
    return [...this.#skills.values()].filter(skill => skill.kind === SkillConfig.ZHU_DONG && skill.job === job);
  }

  getRoleJobSkillDict(job: number): Map<number, SkillDataVO> {
    return indexBy(this.getRoleJobSkillList(job), 'id');
  }

  /** Nothing uses skills of the map by itself. */
  canAutoMapSkill(_id: number): boolean {
    return false;
  }

  #readActive(): void {
    this.#variants = rowsBy<TableRow>('skillGuaJi', 'id');
    this.#rows = groupBy(ConfigManager.getJsonList<TableRow>(ConfigManager.SKILL), 'id');
  }

  #readUpgrades(): void {
    for (const row of ConfigManager.getJsonList<TableRow>(ConfigManager.SKILL_UPGRADE)) {
      const upgrade = new SkillUpgradeVO(row);
      this.#upgrades.set(levelKey(upgrade.id, upgrade.skillLv), upgrade);
    }
  }

  #readEso(): void {
    this.esoArr = ConfigManager.getJsonList<EsoRow>(ConfigManager.skillEso);
    for (const { id, icon: imageId, name, order, label, show, skill } of this.esoArr) {
      this.#skillOf(id, SkillConfig.ESO, { imageId, name, order, quality: order, label, show, skill });
    }
    for (const row of ConfigManager.getJsonList<EsoLevelRow>(ConfigManager.skillEsoUp)) {
      const { id, level, text: desc } = row;
      this.#esoLevels.set(levelKey(id, level), row);
      const skill = this.#skills.get(id);
      if (!skill) continue;
      skill.addLevel({ level, desc });
      skill.limitLevel = Math.max(skill.limitLevel, level);
    }
  }

  #readPassive(): void {
    for (const row of ConfigManager.getJsonList<TableRow>(ConfigManager.SKILL_PASSIVE)) {
      const name = textOf(row.skillName);
      const skill = this.#skillOf(numberOf(row.id), SkillConfig.BEI_DONG, {
        name,
        imageId: row.icon,
        namePlay: row.namePlay,
        effectType: numberOf(row.effectType),
        funName: textOf(row.name),
      });
      skill?.addLevel({
        ...levelText(row, row.level),
        name,
        unlockText: textOf(row.unlockText),
        parameter: row.parameter1,
        parameter2: row.parameter2,
      });
    }
  }

  #readEnhancements(): void {
    for (const row of ConfigManager.getJsonList<TableRow>(ConfigManager.SKILL_UP)) {
      const skill = this.#skillOf(numberOf(row.id), SkillConfig.ZENG_QIANG, {
        name: textOf(row.skillName),
        imageId: row.icon,
        skillIds: row.skillId ? textOf(row.skillId).split(',') : undefined,
      });
      skill?.addLevel(levelText(row, row.lev));
    }
  }

  #readMapSkills(): void {
    for (const row of ConfigManager.getJsonList<MapSkillRow>(ConfigManager.MAP_SKILL)) {
      for (const id of JOB_COLUMNS.map(column => row[column]).filter(Boolean)) {
        this.expSkil.set(id, row);
        if (this.skillList.has(id)) continue;
        const shortcuts = row.position + MAP_SHORTCUTS;
        this.skillList.set(id, { id, type1: 0, skillType: 1, activeType: row.activeType, shortcuts });
      }
    }
  }

  /** The skill to which a row belongs, made by its first one. Nothing if the id is another kind's. */
  #skillOf(id: number, kind: number, fields: Partial<SkillDataVO>): SkillDataVO | undefined {
    if (this.#rows.has(id)) return undefined;
    const known = this.#skills.get(id);
    if (known) return known.kind === kind ? known : undefined;
    const skill = Object.assign(new SkillDataVO(id), fields, { kind });
    this.#skills.set(id, skill);
    return skill;
  }
}
