import { ConfigManager, rowOf } from '#core/resources/ConfigManager';
import { rowsBy, type TableRow } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { GameData } from '#data/GameData';
import { attempt } from '#engine';
import { MonsterModeVO } from './MonsterModeVO';

/** Who stands in for the player: a row of the table "npcOccupation", with a body for each job ("man|woman"). */
interface ModelRow {
  readonly id: number;
  readonly name?: string;
  readonly job1?: string | number;
  readonly job2?: string | number;
  readonly job3?: string | number;
}

interface KindRow {
  readonly type: number;
  /** 2 for a big blood bar. */
  readonly show1?: number;
  readonly show2?: string | number;
}

/** A row of the table "monsterAi". */
export interface BossAiRow {
  readonly id: number;
}

/** What suits the role's sex. Without a bar it is the same for both. */
function bySex(text: string | number | undefined): string {
  const [man = '', woman = man] = `${text ?? ''}`.split('|');
  return GameData.roleVO.sex === 1 ? man : woman;
}

/** Knows the monsters. There are so many that each is read from its line when it is first met. */
export class MonsterConfig {
  static getInstance(): MonsterConfig {
    return single(MonsterConfig);
  }

  /** The kinds of monsters with a big blood bar, and what lies under the feet of each kind. */
  readonly showBigBlood = new Set<number>();
  readonly footCircle = new Map<number, string | number>();

  readonly #lines: Record<string, string> = {};
  readonly #templates = new Map<number, MonsterModeVO>();
  readonly #bodies = new Set<number>();
  #models: ReadonlyMap<number, ModelRow> = new Map();
  #bossAi?: ReadonlyMap<number, BossAiRow>;

  init(): void {
    ConfigManager.setJsonStrCache([ConfigManager.MONSTER_CONFIG], 'id', this.#lines);
    this.#models = rowsBy<ModelRow>(ConfigManager.NPCOCCUPATION, 'id');
    for (const { type, show1, show2 } of ConfigManager.getJsonList<KindRow>(ConfigManager.MONSTERSHOW)) {
      if (Number(show1) === 2) this.showBigBlood.add(type);
      if (show2) this.footCircle.set(type, show2);
    }
  }

  getMonsterMode(id: number): MonsterModeVO | undefined {
    // The id may stand in quotes.
    for (const key of [id, `"${id}"`]) if (this.#lines[key]) attempt(() => this.#read(id, key));
    return this.#templates.get(id);
  }

  /** Whether it is the body of a monster that was met. */
  isMonsRes(resId: number | string): boolean {
    return this.#bodies.has(Number(resId));
  }

  getBossAIVO(id: number): BossAiRow | undefined {
    this.#bossAi ??= rowsBy<BossAiRow>(ConfigManager.MONSTERAI, 'id');
    return this.#bossAi.get(id);
  }

  /** The body of a model that looks like the player's job. Other models are their own bodies. */
  getResIdByModelId(modelId: number): number {
    const row = this.#models.get(modelId);
    return Number(bySex(row?.[`job${GameData.roleVO.job}` as keyof ModelRow])) || modelId;
  }

  getNameByModelId(modelId: number): string {
    return bySex(this.#models.get(modelId)?.name);
  }

  /** A line is read once, also when it is damaged. */
  #read(id: number, key: number | string): void {
    const line = this.#lines[key]!;
    delete this.#lines[key];
    const template = new MonsterModeVO(rowOf<TableRow>(line));
    this.#templates.set(id, template);
    this.#bodies.add(template.resourceId);
  }
}
