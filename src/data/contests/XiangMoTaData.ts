import { Connection } from '#core/net/Connection';
import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, entriesOf, groupBy, indexBy, rising, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { TimerManager } from '#core/schedule/TimerManager';
import { AttrConfig } from '#data/roles/AttrConfig';
import type { KillDemonTowerAttr_C, KillDemonTowerMain_C, XmExtAttrVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { ModuleCommand } from '#tables/ModuleCommand';

/** A stage of the tower: a row of the table "xmtChapter". */
export interface TowerStageRow {
  readonly id: number;
  /** Its floor, its number on the floor, and how it is called. */
  readonly storeyId: number;
  readonly chapterId: number;
  readonly nume: string;
  /** Whether it can be swept, and what sweeping its floor brings. */
  readonly clean?: number;
  readonly cleanReward?: string;
}

/** A slot for a bonus: a row of the table "xmtExtraAttPlace". */
export interface BonusSlotRow {
  readonly extraAttPlaceID: number;
  /** The stage that unlocks it, 0 when it is open from the start. */
  readonly chapter: number;
}

/** What the cell of a held or an offered bonus shows. */
export interface BonusCellVO {
  /** Whether it is unlocked, and the stage that unlocks it. */
  readonly bool: boolean;
  readonly pzVO: TowerStageRow | undefined;
  readonly msgVO: XmExtAttrVO | undefined;
  /** Whether taking it raises a held one. */
  readonly isUp: boolean;
  readonly isShowTip: boolean;
}

/** What a row of the preferences can name. */
export interface BonusOption {
  readonly index: number;
  readonly text: string;
  readonly attrKey: string;
}

const NO_BONUS: BonusOption = { index: 0, text: '无', attrKey: '0' };
const PREFERENCE_ROWS = [1, 2, 3, 4, 5];
const REDRAW_MS = 100;

const isSame = (a: XmExtAttrVO | undefined, b: XmExtAttrVO | undefined) =>
  a?.key === b?.key && a?.quality === b?.quality;
const lastStage = (floor: readonly TowerStageRow[]) =>
  floor.reduce((last, row) => (row.chapterId > last.chapterId ? row : last));

/** The demon tower: its stages, the bonuses that the player holds, and those that he prefers. */
export class XiangMoTaData {
  static getInstance(): XiangMoTaData {
    return single(XiangMoTaData);
  }

  /** `condition` is the rounds that a fight may take. */
  readonly obj = baseRow(ConfigManager.xmtBase, { condition: 0 });

  readonly #stages = ConfigManager.getJsonList<TowerStageRow>(ConfigManager.xmtChapter);
  readonly kaDic = indexBy(this.#stages, 'id');
  /** The last stage of each floor. */
  readonly cleanDic = new Map(
    [...rising(groupBy(this.#stages, 'storeyId'))].map(([floor, rows]) => [floor, lastStage(rows)]),
  );
  /** The stages that can be swept. */
  readonly saoDangArr = this.#stages.filter(({ clean }) => clean).map(({ id }) => id);
  readonly extralAttrDic = new Map(
    ConfigManager.getJsonList<{ extraAttKey: string }>(ConfigManager.xmtExtraAtt).map(row => [row.extraAttKey, row]),
  );
  readonly attrGridDic = rising(rowsBy<BonusSlotRow>(ConfigManager.xmtExtraAttPlace, 'extraAttPlaceID'));

  /** The tower's state, the offer on show, and the bonus of it that is selected. */
  msg: KillDemonTowerMain_C | undefined;
  _chooseMsg: KillDemonTowerAttr_C | undefined;
  _chooseVO: XmExtAttrVO | undefined;

  /** The options of the preferences, and what each of their rows has chosen: filled by `setData`. */
  consumeNums: readonly BonusOption[] = [NO_BONUS];
  readonly setDataDic = new Map<number, { readonly index: number; readonly choose: number }>();

  get _labelArr(): string[] {
    return this.consumeNums.map(({ text }) => text);
  }

  /** Whether a slot is unlocked. */
  checkAttrState({ chapter }: BonusSlotRow): boolean {
    return !chapter || (!!this.msg && this.msg.id >= chapter);
  }

  /** The bonus in a slot. */
  getXmExtAttrVO(slotId: number): XmExtAttrVO | undefined {
    return this.msg?.attr.find(({ id }) => id === slotId);
  }

  getAttrGridData(withTips = true): BonusCellVO[] {
    return [...this.attrGridDic].map(([id, slot]) => {
      const bool = this.checkAttrState(slot);
      return {
        bool,
        msgVO: this.getXmExtAttrVO(id),
        pzVO: this.kaDic.get(slot.chapter),
        isUp: false,
        isShowTip: bool && withTips,
      };
    });
  }

  getChooseGridData(offers: readonly XmExtAttrVO[]): BonusCellVO[] {
    return offers.map(msgVO => ({
      bool: true,
      msgVO,
      pzVO: undefined,
      isUp: this.checkChooseUp(msgVO),
      isShowTip: false,
    }));
  }

  checkChooseUp(offer: XmExtAttrVO): boolean {
    return !!this.msg?.attr.some(held => isSame(held, offer));
  }

  /** Whether the selected bonus needs a held one to give way. */
  checkTip(): boolean {
    return !this.getAttrGridData().some(({ bool, msgVO }) => bool && (!msgVO || isSame(msgVO, this._chooseVO)));
  }

  /** What sweeping each floor brings, and whether it is passed. */
  onGetRankData(): { pzVO: TowerStageRow; state: boolean }[] {
    const current = this.msg && this.kaDic.get(this.msg.id);
    if (!current) return [];
    return [...this.cleanDic.values()]
      .filter(({ cleanReward }) => cleanReward)
      .map(pzVO => ({ pzVO, state: current.storeyId > pzVO.storeyId }));
  }

  /** Reads the preferences from the state. A row that it lacks has chosen nothing. */
  setData(): void {
    const bonuses = [...this.extralAttrDic.keys()].map((attrKey, place) => {
      return { index: place + 1, text: AttrConfig.getAttrName(attrKey), attrKey };
    });
    this.consumeNums = [NO_BONUS, ...bonuses];
    const stored = new Map(entriesOf(this.msg?.set).map(([row, key = '']) => [Number(row), key]));
    for (const index of PREFERENCE_ROWS)
      this.setDataDic.set(index, { index, choose: this.checkIndex(stored.get(index) ?? '') });
  }

  checkIndex(attrKey: string): number {
    return (this.consumeNums.find(option => option.attrKey === attrKey) ?? NO_BONUS).index;
  }

  getAttrKey(index: number): string {
    return (this.consumeNums[index] ?? NO_BONUS).attrKey;
  }

  /** Whether a row has chosen a bonus. */
  checkSelect(choose: number): boolean {
    return choose > 0 && [...this.setDataDic.values()].some(row => row.choose === choose);
  }

  /** Gives a row an option. A row that had it gets this one's old option in return. */
  changeSet(row: number, choose: number): void {
    const before = this.setDataDic.get(row)?.choose ?? 0;
    const others = [...this.setDataDic.values()].filter(
      other => choose && other.index !== row && other.choose === choose,
    );
    this.setDataDic.set(row, { index: row, choose });
    for (const { index } of others) this.setDataDic.set(index, { index, choose: before });
    if (others.length) TimerManager.instance.setTimeout(this.tellSwap, this, REDRAW_MS);
    this.saveSet();
  }

  /** Tells the server, over the next link if there is none. */
  saveSet(): void {
    if (!this.msg) return;
    this.msg.set = PREFERENCE_ROWS.map(row => `${row},${this.getAttrKey(this.setDataDic.get(row)?.choose ?? 0)}`).join(
      '|',
    );
    Connection.getInstance().askFor({ set: this.msg.set, isAuto: this.msg.isAuto }, Cmd.KillDemonTowerAutoSet_S);
  }

  private tellSwap(): void {
    DispatchManager.dispatchEvent(ModuleCommand.REFRESH_SET_SHOW);
  }
}
