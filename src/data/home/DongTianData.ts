import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, entriesOf, highest, numberPairsOf, numbersOf, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { TimeUtil } from '#core/text/TimeUtil';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { SettingManager } from '#data/SettingManager';
import type { DongtianMain_C } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import { ModuleCommand } from '#tables/ModuleCommand';

const HIRE_END = 'DongTianHireEnd';

/** The row of the table "dongTianBase". */
const dongTianBase = {
  /** By a treasure's level, the most workers that one player may send to it. */
  sendNumber: '',
  /** The refreshes that advertisements pay for, and the diamonds of any other. */
  adNumber: 0,
  refreshTreasureConsume: 0,
  /** The days of the manager's trial. */
  autoCollectionDay: 0,
};

/** What a worker costs: a row of the table "dongTianFuWa". */
export interface WorkerRow {
  readonly hireNumber: number;
  readonly hireConsume?: string;
}

/** A span of the workers' stamina: a row of the table "dongTianFatigueValue". */
export interface FatigueRecord {
  readonly text2: string;
  readonly min: number;
  readonly max: number;
}

interface TreasureRow {
  readonly tid: number;
  readonly weight: number;
  /** The open-server day from which the manager collects it. */
  readonly openDay: number;
  readonly CollectionTime: string;
}

/** A row of the table "dongTianTreasure", with its levels. */
export interface TreasureRecord extends TreasureRow {
  readonly dataArr: readonly { readonly lv: string; readonly num: string; readonly time: string }[];
}

/** A period for which the manager is hired: a row of the table "dongTianRecharge". */
export interface HireRow {
  readonly id: number;
  readonly rmb: number;
  /** The former price. */
  readonly price: number;
  readonly text: string;
}

/** A row of the table "dongTianJuBaoPen". */
export interface BowlRow {
  readonly id: number;
  readonly text1: string;
  readonly text2: string;
  readonly rise: number;
  readonly rew: string;
}

const SETTING = 'DingTian';
const WITHOUT_NOTICE = 1;

function fatigueOf(row: { text2: string; fatigueValue: string }): FatigueRecord {
  const [min = 0, max = 0] = numbersOf(row.fatigueValue);
  return { ...row, min, max };
}

function treasureOf(row: TreasureRow): TreasureRecord {
  return {
    ...row,
    dataArr: entriesOf(row.CollectionTime).map(([lv = '', num = '', time = '']) => ({ lv, num, time })),
  };
}

const isAbout = (entry: string, tid: number) => numbersOf(entry)[0] === tid;

/** The home land: its tables, the land on show, and what the manager is to collect. */
export class DongTianData {
  /** What `DONG_TIAN_POP_EVENT` says of the marker for a manager who stands idle. */
  static readonly SHOW_MARKER = 1;
  static readonly HIDE_MARKER = 2;

  static getInstance(): DongTianData {
    return single(DongTianData);
  }

  readonly obj = baseRow(ConfigManager.dongTianBase, dongTianBase);
  readonly sendNumDic = numberPairsOf(this.obj.sendNumber);
  readonly waDic = rowsBy<WorkerRow>(ConfigManager.dongTianFuWa, 'hireNumber');
  readonly maxNum = highest(this.waDic);
  readonly piLaoArr = ConfigManager.getJsonList<{ text2: string; fatigueValue: string }>(
    ConfigManager.dongTianFatigueValue,
  ).map(fatigueOf);
  readonly #treasures = ConfigManager.getJsonList<TreasureRow>(ConfigManager.dongTianTreasure);
  readonly baoWuData = this.#treasures.map(treasureOf).sort((a, b) => a.weight - b.weight);
  readonly buyData = ConfigManager.getJsonList<HireRow>(ConfigManager.dongTianRecharge);
  readonly juBaoDic = rowsBy<BowlRow>(ConfigManager.dongTianJuBaoPen, 'id');

  /** The player's own land, and the one on show. */
  msg: DongtianMain_C | undefined;
  _nowMsg: DongtianMain_C | undefined;
  /** For each treasure "template,place of its least level,ticked". */
  setDataArr = this.#treasures.map(({ tid }) => `${tid},0,1`);

  #isSettingRead = false;
  #dtTime = 0;

  /** When the manager's hire ends, in seconds of the server; 0 without one. */
  get dtTime(): number {
    return this.#dtTime;
  }

  set dtTime(time: number) {
    this.#dtTime = time;
    const seconds = time - TimeUtil.getMilliseconds() / 1000;
    TimerManager.stopCoundDown(HIRE_END);
    if (time > 0) TimerManager.startCountDown(HIRE_END, seconds, this, null, this.onHireEnd);
    this.tellMarker();
  }

  /** Tells whether a manager is hired and stands idle. */
  tellMarker(): void {
    if (!FuncOpenManager.getInstance().checkFuncOpen(FunctionConst.FUNCTION_DONG_TIAN_AUTO)) return;
    const isIdle = this.#dtTime * 1000 > TimeUtil.getMilliseconds() && !this.msg?.isAuto;
    DispatchManager.dispatchEvent(
      ModuleCommand.DONG_TIAN_POP_EVENT,
      isIdle ? DongTianData.SHOW_MARKER : DongTianData.HIDE_MARKER,
    );
  }

  getPiLaoVO(energy: number): FatigueRecord | undefined {
    return this.piLaoArr.find(({ min, max }) => min <= energy && energy <= max);
  }

  getOpenDay(tid: number): TreasureRecord | undefined {
    return this.baoWuData.find(treasure => treasure.tid === tid);
  }

  /** Whether a special treasure lies on the player's land. */
  checkSpecial(): boolean {
    return !!this.msg?.list.some(({ specialTime }) => specialTime > 0);
  }

  /** Takes the stored settings, the first time. */
  getSetData(): void {
    if (this.#isSettingRead) return;
    this.#isSettingRead = true;
    const stored = SettingManager.getInst().getData(SETTING);
    if (stored && typeof stored === 'string') this.setDataArr = stored.split('|');
  }

  getSelectIndex(tid: number): { index: number; check: boolean } {
    const [, index = 0, tick = 1] = numbersOf(this.setDataArr.find(entry => isAbout(entry, tid)));
    return { index, check: tick === 1 };
  }

  /** Stores what the player chose for a treasure: whether it is collected, and from which of its levels on. */
  changeSet(tid: number, check: boolean, index: number): void {
    if (!this.msg) return;
    const chosen = `${tid},${index},${Number(check)}`;
    this.setDataArr = this.setDataArr.map(entry => (isAbout(entry, tid) ? chosen : entry));
    if (!this.setDataArr.includes(chosen)) this.setDataArr.push(chosen);
    this.saveData();
  }

  saveData(): void {
    SettingManager.getInst().setData(SETTING, this.setDataArr.join('|'), WITHOUT_NOTICE);
  }

  private onHireEnd(): void {
    this.dtTime = 0;
  }
}
