import { ConfigManager } from '#core/resources/ConfigManager';
import type { Cell } from '#core/resources/rows';
import { baseRow, numberPairsOf, numbersOf, textOf } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { TimeUtil } from '#core/text/TimeUtil';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { RoleGradeConfig } from '#data/roles/RoleGradeConfig';
import { DAY_SECONDS } from '#modules/contest/periods';
import type { LunDaoGuess_C, LunDaoMain_C } from '#proto';

/** The row of the table "lunDaoBase". */
const lunDaoBase = {
  /** By its ordinal, the price of each paid refresh. */
  payResetNum: '',
  /** The coins that are staked, and the item that bets pay. */
  jingCaiProps: '',
  jingCaiRewProps: 0,
  /** The first and the last day of each phase. */
  actStage: '',
  /** What a bought fight costs, and the item that stands for it. */
  pkNumPrice: 0,
  pkNumProps: 0,
  freePkNum: 0,
  freeResetNum: 0,
};

interface Dated {
  /** The first and the last open-server day on which the row holds. */
  readonly openDay: Cell;
}

export interface PointGiftRow extends Dated {
  readonly id: number;
  readonly score: number;
  readonly scoreRew: string;
}

interface GradeRow extends Dated {
  /** The stages that form the group. */
  readonly grade: Cell;
  readonly zuText: string;
  readonly rew: string;
}

interface PromotionRow {
  /** For how many debaters it holds, and how many play in each stage of the bracket. */
  readonly bianFaPeople: Cell;
  readonly lunDaoPeople1: number;
  readonly lunDaoPeople2: number;
  readonly lunDaoPeople3: number;
}

export interface RankGiftRow extends Dated {
  readonly rankingType: number;
  readonly rankingParm: Cell;
  readonly rankingRew: string;
  readonly grade: Cell;
}

export interface GroupLine {
  readonly stageName: string;
  readonly zuName: string;
}

/** A stage of the bracket, from 1, and how many play in it. */
export interface BracketStage {
  readonly index: number;
  readonly roleNum: number;
}

const TYPE_NAMES = ['预告', '辩法', '仙榜', '论道', '庆典'];
const USUAL_SIZES = [512, 64, 8] as const;

function isWithin(value: number, span: Cell): boolean {
  const [from = 0, to = Number.NaN] = numbersOf(span);
  return from <= value && value <= to;
}

const holdsToday = ({ openDay }: Dated) => isWithin(TimeUtil.getOpenServerDay(), openDay);
const sizesOf = (row: PromotionRow) => [row.lunDaoPeople1, row.lunDaoPeople2, row.lunDaoPeople3].map(Number);
const stagesOf = (sizes: readonly number[]) => sizes.map((roleNum, place) => ({ index: place + 1, roleNum }));

/** The tournament: its tables, and what the server last said of it. */
export class LunDaoConfig {
  static getInstance(): LunDaoConfig {
    return single(LunDaoConfig);
  }

  readonly baseObj = baseRow('lunDaoBase', lunDaoBase);
  readonly payResetNumDic = numberPairsOf(this.baseObj.payResetNum);
  readonly jingCaiItemVO = ItemConfig.getInstance().getItemVoByStr(this.baseObj.jingCaiProps);

  msg: LunDaoMain_C | undefined;
  guessMesg: LunDaoGuess_C | undefined;
  /** How many go on to the bracket, as the last ranking said. */
  lunDaoNum: number = USUAL_SIZES[0];

  readonly #pointGifts = ConfigManager.getJsonList<PointGiftRow>('lunDaoScoreRew');
  readonly #grades = ConfigManager.getJsonList<GradeRow>('lunDaoGrade');
  readonly #promotions = ConfigManager.getJsonList<PromotionRow>('lunDaoUpgradeCond');
  readonly #rankGifts = ConfigManager.getJsonList<RankGiftRow>('lunDaoRankingRew');

  /** The name of a group, by all of its stages or by one of them. */
  groupName(group: string | number): string {
    const names = ({ grade }: GradeRow) => textOf(grade) === `${group}` || numbersOf(grade).includes(Number(group));
    return this.#grades.filter(names).at(-1)?.zuText ?? `${group}`;
  }

  /** The stages of the group with a name, as tables write them. */
  gradeOf(name: string): string {
    return textOf(this.#grades.filter(({ zuText }) => zuText === name).at(-1)?.grade ?? name);
  }

  /** The name of each phase, and below it the date on which it begins. */
  getTypeNameList(startTime: number): string[] {
    const phases = textOf(this.baseObj.actStage).split('|').slice(0, TYPE_NAMES.length);
    return phases.map((days, index) => {
      const start = new Date((startTime + Math.max((numbersOf(days)[0] || 1) - 1, 0) * DAY_SECONDS) * 1000);
      return `${TYPE_NAMES[index]}\n${start.getMonth() + 1}/${start.getDate()}`;
    });
  }

  /** Which stage plays in which group today, and what the role's group may win. */
  getStageArr(): { lines: GroupLine[]; rew: string | undefined } {
    const rows = this.#grades.filter(holdsToday);
    const { stageDic } = RoleGradeConfig.getInstance();
    const lines = rows.flatMap(({ grade, zuText }) =>
      numbersOf(grade).map(stage => ({ stageName: stageDic.get(stage)?.gradeName ?? '', zuName: zuText })),
    );
    const own = rows.find(({ grade }) => numbersOf(grade).includes(GameData.roleVO.stage));
    return { lines, rew: (own ?? rows[0])?.rew };
  }

  getPointGifts(): PointGiftRow[] {
    return this.#pointGifts.filter(holdsToday).sort((a, b) => a.score - b.score);
  }

  /** How many of the debate go on to the bracket. */
  getPeopleNum(): number {
    return this.#promotion?.lunDaoPeople1 ?? 0;
  }

  /** The stages of the bracket, by the number of debaters. */
  getTabData(): BracketStage[] {
    return this.#promotion ? stagesOf(sizesOf(this.#promotion)) : [];
  }

  /** The same by `lunDaoNum`, for the windows that open without the tournament's state. */
  getKnownStages(): BracketStage[] {
    const row = this.#promotions.find(({ lunDaoPeople1 }) => Number(lunDaoPeople1) === this.lunDaoNum);
    return stagesOf(row ? sizesOf(row) : USUAL_SIZES);
  }

  /** Each stage opens a day after the one before. */
  isLocked({ index }: BracketStage): boolean {
    const opening = (this.msg?.startTime ?? 0) + (index - 1) * DAY_SECONDS;
    return index > 1 && opening * 1000 > TimeUtil.getMilliseconds();
  }

  getRankGiftData(type: number): RankGiftRow[] {
    return this.#rankGifts.filter(row => Number(row.rankingType) === type && holdsToday(row));
  }

  /** The diamonds that the next paid refresh costs, if there is one left. */
  get nextRefreshPrice(): number | undefined {
    return this.payResetNumDic.get((this.msg?.buyRefreshNum ?? 0) + 1);
  }

  get #promotion(): PromotionRow | undefined {
    const { msg } = this;
    return msg && this.#promotions.filter(({ bianFaPeople }) => isWithin(msg.roleNum, bianFaPeople)).at(-1);
  }
}
