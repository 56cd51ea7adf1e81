import { DebugAlert } from '#core/DebugAlert';
import { PointVO } from '#core/net/records/PointVO';
import { anyOf } from '#core/objects/anyOf';
import { ConfigManager } from '#core/resources/ConfigManager';
import { type Cell, entriesOf, indexBy, numbersOf, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { timers } from '#engine';
import { HangJumpVO } from './HangJumpVO';
import { pointsOf } from './points';

/** What shortens the stone's upgrade, by how many seconds, and what it costs. */
export interface StoneBaseRow {
  readonly adReduceTime: number;
  readonly xianYu: number;
  readonly propId: number;
  readonly propReduceTime: number;
}

/** A quality of equipment: a row of the table "zcEffect". The rates are those of the last `getQualityComList`. */
export interface QualityRow {
  readonly quality: number;
  readonly qualityNime: string;
  curRate?: number;
  /** -1 at the highest level. */
  nextRate?: number;
  showEff?: boolean;
}

/** How many tokens one dig may spend from some level of the stone on. */
export interface DigCostRow {
  readonly digCsm: number;
  readonly stoneLv: number;
}

/** Where the role hunts in a chapter. */
export interface HangRow {
  readonly chapter: number;
  readonly mapId: number;
  readonly points: string;
  readonly monsterNum: number;
  readonly monsterHp: number;
  readonly jumpStart?: string;
  readonly jumpStart2?: string;
  /** How long a jump takes, in ms. */
  readonly time: number;
  pointVOs?: readonly PointVO[];
  jumps?: readonly HangJumpVO[];
}

interface HuntedRow {
  readonly chapter: number;
  readonly monsterId: Cell;
  readonly bossId: Cell;
}

/** A level of the stone. */
export interface StoneLevelRow {
  readonly level: number;
  /** In seconds. */
  readonly upTime: number;
  /** What the upgrade costs, in coins. */
  readonly stoneUpExp: number;
  readonly propOutput?: string;
  readonly showOdds: string;
  /** The rates are hundredths of a percent. */
  readonly showOddsList: readonly (readonly [quality: number, rate: number])[];
}

const SHOWN_QUALITIES = 9;
const WARN_MS = 10;

/** One jump from each cell of a chain to the next. */
function jumpsOf(chain: Cell, time: number): HangJumpVO[] {
  const cells = pointsOf(chain);
  return cells.slice(1).map((to, index) => new HangJumpVO(cells[index]!.x, cells[index]!.y, `${to.x},${to.y}`, time));
}

function hangPointsOf(row: HangRow): PointVO[] {
  const all = entriesOf(row.points).map(entry => new PointVO(...entry.map(Number)));
  const sound = all.filter(({ x, y }) => x > 0 && y > 0);
  if (sound.length < all.length) timers.once(WARN_MS, row, () => DebugAlert.alert_message('配置的挂机点坐标不能为0'));
  return sound;
}

/** Knows where the role hunts in each chapter and whom, and what the stone yields at each level. */
export class GodStoneConfig {
  static getInstance(): GodStoneConfig {
    return single(GodStoneConfig);
  }

  /** The chapter that is hunted in, and its map. */
  currChapter = 1;
  mapId = 0;

  readonly stoneBase = ConfigManager.getJsonList<StoneBaseRow>(ConfigManager.stoneBase)[0];
  readonly qualityVOlist = ConfigManager.getJsonList<QualityRow>(ConfigManager.zcEffect);
  readonly oneDigCsm = ConfigManager.getJsonList<DigCostRow>(ConfigManager.oneDigCsm);
  /** What one dig may spend, and the level that each amount needs. */
  readonly levelCountArr = this.oneDigCsm.map(row => row.digCsm);
  readonly levelCountDic: ReadonlyMap<number, number> = new Map(this.oneDigCsm.map(row => [row.digCsm, row.stoneLv]));
  readonly guajiPoint = ConfigManager.getJsonList<HangRow>(ConfigManager.GUAJI_POINT);

  readonly #chapters: Map<number, HangRow | undefined> = indexBy(this.guajiPoint, 'chapter');
  readonly #hunted = rowsBy<HuntedRow>(ConfigManager.GUAIJI_MONSTER, 'chapter');
  #levels?: ReadonlyMap<number, StoneLevelRow>;

  constructor() {
    for (const row of this.guajiPoint) {
      const chains = [row.jumpStart, row.jumpStart2].filter(Boolean);
      if (chains.length) row.jumps = chains.flatMap(chain => jumpsOf(chain, Number(row.time)));
    }
  }

  get maxLevel(): number {
    return Math.max(0, ...this.#stoneLevels.keys());
  }

  get stoneLvList(): StoneLevelRow[] {
    return [...this.#stoneLevels.values()];
  }

  getGuajiMode(chapter: number): HangRow | undefined {
    return this.#chapters.get(chapter);
  }

  /** Whether the table has a chapter, or `replaceMissing` has seen to it. */
  knows(chapter: number): boolean {
    return this.#chapters.has(chapter);
  }

  /** From now on the first chapter, if there is one, stands in for one that the table lacks. */
  replaceMissing(chapter: number): void {
    this.#chapters.set(chapter, this.#chapters.get(1));
  }

  /** Monsters come up at those whose `direction` is above 0. */
  getHangPoints(chapter: number): readonly PointVO[] | undefined {
    const row = this.getGuajiMode(chapter);
    return row && (row.pointVOs ??= hangPointsOf(row));
  }

  /** The templates of the next pack of monsters. */
  getMonters(): number[] {
    const ids = numbersOf(this.#hunted.get(this.currChapter)?.monsterId);
    const length = ids.length && (this.getGuajiMode(this.currChapter)?.monsterNum ?? 0);
    return Array.from({ length }, () => anyOf(ids) ?? 0);
  }

  /** The template of the next boss, 0 in a chapter without any. */
  getBoss(): number {
    return anyOf(numbersOf(this.#hunted.get(this.currChapter)?.bossId)) ?? 0;
  }

  getStoneMode(level: number): StoneLevelRow | undefined {
    return this.#stoneLevels.get(level);
  }

  /** The qualities that matter at a level of the stone, with their rates there and at the next. */
  getQualityComList(level: number, showEff = false): QualityRow[] {
    const rows = this.qualityVOlist;
    const now = new Map(this.getStoneMode(level)?.showOddsList);
    const nextOdds = this.getStoneMode(level + 1)?.showOddsList;
    const next = new Map(nextOdds);
    for (const row of rows) {
      row.curRate = now.get(Number(row.quality)) ?? 0;
      row.nextRate = nextOdds ? (next.get(Number(row.quality)) ?? 0) : -1;
      row.showEff = showEff;
    }
    const drops = ({ curRate = 0, nextRate = 0 }: QualityRow) => curRate > 0 || nextRate > 0;
    const start = rows.findIndex((row, index) => drops(row) || rows.length - index <= SHOWN_QUALITIES);
    const gap = rows.findIndex(row => !drops(row));
    return rows.slice(start, gap < 0 ? undefined : Math.max(gap, start + SHOWN_QUALITIES));
  }

  get #stoneLevels(): ReadonlyMap<number, StoneLevelRow> {
    this.#levels ??= indexBy(
      ConfigManager.getJsonList<StoneLevelRow>(ConfigManager.stoneUp).map(row => ({
        ...row,
        showOddsList: entriesOf(row.showOdds).map(([quality, rate]) => [Number(quality), Number(rate)] as const),
      })),
      'level',
    );
    return this.#levels;
  }
}
