import { ConfigManager } from '#core/resources/ConfigManager';
import { groupBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { GameData } from '#data/GameData';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import { MonsterConfig } from '#data/scene/MonsterConfig';
import type { MonsterModeVO } from '#data/scene/MonsterModeVO';
import { SceneConfig } from '#data/scene/SceneConfig';
import type { BenYuanMainVO } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';

/** A level of a trial: a row of the table "benYuanShiLiang". */
export interface TrialRow {
  readonly type: number;
  /** Higher ones lie further up the ladder. */
  readonly barrierId: number;
  /** The stage that the role needs. */
  readonly grade: number;
  readonly fightReward: string;
  readonly cleanReward: string;
  /** The most rounds of its fight. */
  readonly condition: number;
}

export const LevelState = { LOCKED: 0, OPEN: 1, WAITING: 2, CLEARED: 3 };

/** A level as it stands for the player. */
export interface TrialLevel extends TrialRow {
  readonly state: number;
  readonly power: number;
  readonly monster: MonsterModeVO | undefined;
  readonly conditionStr: string;
}

function monsterOf(barrierId: number): MonsterModeVO | undefined {
  const [placed] = SceneConfig.getInstance().getVOByGKId(FunctionConst.FUNCTION_BEN_YUAN, barrierId);
  return placed && MonsterConfig.getInstance().getMonsterMode(placed.templateId);
}

/** The ladders of the five origin trials, and how far the player has come on each. */
export class TianDaoBattleConfig {
  static readonly benyuanName: readonly string[] = ['', '金之本源', '木之本源', '水之本源', '火之本源', '土之本源'];

  static getInstance(): TianDaoBattleConfig {
    return single(TianDaoBattleConfig);
  }

  /** The progress, by trial. */
  readonly guanka = new Map<number, BenYuanMainVO>();
  readonly #subBarrier = groupBy(ConfigManager.getJsonList<TrialRow>(ConfigManager.benYuanShiLiang), 'type');

  constructor() {
    for (const rows of this.#subBarrier.values()) rows.sort((a, b) => a.barrierId - b.barrierId);
  }

  getTypes(): number[] {
    return [...this.#subBarrier.keys()];
  }

  getSubBarrier(type: number): readonly TrialRow[] {
    return this.#subBarrier.get(type) ?? [];
  }

  getBattleMode(type: number, barrierId: number): TrialRow | undefined {
    return this.getSubBarrier(type).find(row => row.barrierId === barrierId);
  }

  /** The place of the highest cleared level on its ladder, or -1. */
  getGKIndex({ id, barrierId }: BenYuanMainVO): number {
    return this.getSubBarrier(id).findIndex(row => row.barrierId === barrierId);
  }

  /** The trial that is cleared furthest, the first of equal ones. */
  furthestOf(progress: readonly BenYuanMainVO[]): BenYuanMainVO | undefined {
    return progress.filter(({ barrierId }) => barrierId > 0).sort((a, b) => this.getGKIndex(b) - this.getGKIndex(a))[0];
  }

  /** Of the levels that the role's stage allows, the first that is not cleared is open. */
  levelsOf(type: number): TrialLevel[] {
    const { barrierId: cleared = 0, powers = [] } = this.guanka.get(type) ?? {};
    const rows = this.getSubBarrier(type);
    const isAllowed = ({ grade }: TrialRow) => GameData.roleVO.stage >= grade;
    const open = rows.find(row => row.barrierId > cleared && isAllowed(row));
    const stateOf = (row: TrialRow) => {
      if (row.barrierId <= cleared) return LevelState.CLEARED;
      if (row === open) return LevelState.OPEN;
      return isAllowed(row) ? LevelState.WAITING : LevelState.LOCKED;
    };
    return rows.map((row, place) => {
      const stage = RoleGradeConfig.getInstance().stageDic.get(row.grade);
      const conditionStr = stage ? `${stage.gradeName}解锁` : '';
      return {
        ...row,
        state: stateOf(row),
        power: Number(powers[place]) || 0,
        monster: monsterOf(row.barrierId),
        conditionStr,
      };
    });
  }
}
