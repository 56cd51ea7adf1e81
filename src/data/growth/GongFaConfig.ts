import { ConfigManager } from '#core/resources/ConfigManager';
import { groupBy, highest, indexBy, indexByTwo, rising, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';

/** A manual: a row of the table "gongFaBase". */
export interface ManualRow {
  readonly id: number;
  /** Its family, that family's name, and its own. */
  readonly type: number;
  readonly name: string;
  readonly name2: string;
  readonly quality: number;
  /** What learning it costs: "template,count". */
  readonly propCsm: string;
  /** Joined by ",". */
  readonly skillId: string | number;
  /** What it adds to attack, defence and life, a percentage times 100. */
  readonly attUp: number;
}

/** A level of the technique line: a row of the table "gongFaLvUp". */
export interface TechniqueLevelRow {
  readonly id: number;
  readonly step: number;
  readonly level: number;
  readonly att: string;
}

/** The techniques: families of manuals, and the one line that grows by practice. */
export class GongFaConfig {
  static getInstance(): GongFaConfig {
    return single(GongFaConfig);
  }

  /** The manuals by family. */
  readonly baseDic = rising(groupBy(ConfigManager.getJsonList<ManualRow>(ConfigManager.gongFaBase), 'type'));
  /** The items to practise with. */
  readonly costIds = ConfigManager.getJsonList<{ prop: number }>(ConfigManager.gongFaUpCsm).map(row =>
    Number(row.prop),
  );

  readonly #levels = ConfigManager.getJsonList<TechniqueLevelRow>(ConfigManager.gongFaLvUp);
  readonly levelUpIdDic = indexBy(this.#levels, 'id');
  /** By stage, then by level. */
  readonly levelUpDic = indexByTwo(this.#levels, 'step', 'level');
  /** The last level of each stage. */
  readonly maxLevelDic = new Map(
    [...groupBy(this.#levels, 'step')].map(([step, rows]) => [step, rows.sort((a, b) => b.level - a.level)[0]!]),
  );

  /** What the breakthrough out of each stage costs. */
  readonly stageUpDic = rowsBy<{ step: number; prop: string }>(ConfigManager.gongFaClassUp, 'step');
  readonly maxStage = highest(this.stageUpDic);
  readonly attList = ['gongJiPer', 'fangYuPer', 'hpMaxPer'];

  get manuals(): ManualRow[] {
    return [...this.baseDic.values()].flat();
  }

  /** An unknown manual gives the very first. */
  getNowPzVO(id: number): ManualRow | undefined {
    return this.manuals.find(manual => Number(manual.id) === id) ?? this.getNowPzVOByType(1);
  }

  /** The manual that stands for a family. An unknown family gives the first one's. */
  getNowPzVOByType(type: number): ManualRow | undefined {
    return (this.baseDic.get(type) ?? this.baseDic.get(1))?.[0];
  }

  /** A level of the line in words, by its row. */
  getStageLevels(id: number): string {
    const row = this.levelUpIdDic.get(id);
    return row ? `${row.step}阶${row.level}级` : '';
  }
}
