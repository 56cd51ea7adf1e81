import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, indexBy, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import type { GuildMain_C } from '#proto';

/** The row of the table "xianMengBase". */
const xianMengBase = {
  /** The diamonds that founding and renaming cost. */
  createConsume: 0,
  renameConsume: 0,
  /** The prompt for a name, and what a new guild says until its leader writes something. */
  nameText: '',
  noticeText: '',
  declarationText: '',
};

/** The row of the table "xmShiLianBase": what a fight of the trial pays, and the rounds that it may take. */
const xmShiLianBase = { challengeRew: '', fightRound: 0 };

/** A row of the table "xianMengLvUp". */
export interface GuildLevelRow {
  readonly level: number;
  readonly exp: number;
  /** How many members it has room for. */
  readonly legionMember: number;
}

/** How many members may hold a position: a row of the table "xianMengPosition". */
export interface GuildPositionRow {
  readonly legionPosition: number;
  readonly contributionMember: number;
}

/** A row of the table "xianMengFlag". */
export interface GuildFlagRow {
  readonly id: number;
  readonly resId: number;
  readonly unlockConditionText?: string;
}

/** A boss of the trial: a row of the table "xmShiLianChallenge". */
export interface TrialStageRow {
  readonly barrierId: number;
  readonly bvCondition: string | number;
}

/** A row of the table "xmShiLianChieveRew". */
export interface TrialAchievementRow {
  readonly id: number;
  readonly damage: number;
  readonly achieveRew: string;
}

/** Guilds: their levels, positions and flags, their trial, and what the server last said of the player's. */
export class LegionConfig {
  static readonly LEADER = 1;
  static readonly VICE_LEADER = 2;
  static readonly OFFICE = 3;
  static readonly MEMBER = 4;

  static getInstance(): LegionConfig {
    return single(LegionConfig);
  }

  mainMesg: GuildMain_C | undefined;
  /** When the running trial ends, in ms of the server's clock. */
  trialEndTime = 0;

  readonly baseVo = baseRow(ConfigManager.LEGION_BASE, xianMengBase, 'first');
  readonly flagVOs = ConfigManager.getJsonList<GuildFlagRow>(ConfigManager.LEGION_FLAG);

  readonly legionTrialBase = baseRow('xmShiLianBase', xmShiLianBase, 'first');
  readonly trialChallengeList = ConfigManager.getJsonList<TrialStageRow>('xmShiLianChallenge');
  readonly trialChallengeDic = indexBy(this.trialChallengeList, 'barrierId');
  readonly trialAchieveList = ConfigManager.getJsonList<TrialAchievementRow>('xmShiLianChieveRew');
  readonly trialAchieveDic = indexBy(this.trialAchieveList, 'id');

  readonly #levels = rowsBy<GuildLevelRow>(ConfigManager.LEGION_UPGRADE, 'level');
  readonly #positions = rowsBy<GuildPositionRow>(ConfigManager.LEGION_POSITION, 'legionPosition');

  getUpgradeVo(level: number): GuildLevelRow | undefined {
    return this.#levels.get(level);
  }

  getPositionVo(position: number): GuildPositionRow | undefined {
    return this.#positions.get(position);
  }

  /** The address of a flag's picture, empty when the flag is not known. */
  getFlagRes(flagId: number): string {
    const flag = this.flagVOs.find(({ id }) => id === flagId);
    return flag ? `res/ui/legion/flag/img_flag${flag.resId}.png` : '';
  }
}
