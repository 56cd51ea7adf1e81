import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, entriesOf, groupBy, highest, indexBy, rising, rowsBy } from '#core/resources/rows';
import { single } from '#core/Singleton';
import type { TaoistCoupleMain_C, TaoistCoupleVO } from '#proto';

/** A companion, and the place where travels meet her: a row of the table "daoLvBase". */
export interface CompanionRow {
  readonly id: number;
  readonly name: string;
  /** The number of her pictures, and that of her figure. */
  readonly resId: number;
  readonly resourceId: number;
  readonly quality: number;
  /** The gifts that she takes, joined by "|". */
  readonly prop: string | number;
  readonly unlockType: number;
  /** The items, when items unlock her. */
  readonly unlockFactor?: string | number;
  readonly unlockText?: string;
  readonly locationName: string;
  /** Entries of "weight,template,count,bound". */
  readonly locationReward: string;
  readonly locationText: string;
}

/** A level of favour, the same for all companions. */
export interface FavourRow {
  readonly lv: number;
  /** The points that fill it. */
  readonly goodOpinion: number;
  readonly attribute: string;
  /** On levels with a talent: entries of "companion,key,value". */
  readonly talentAttribute?: string;
}

export interface ChallengeRow {
  readonly id: number;
  readonly friendId: number;
  readonly mapId: number;
  /** The limit of rounds. */
  readonly condition: number;
  /** The reward. */
  readonly checkpoint: string;
  readonly gradeId: number;
  readonly goodOpinionLv: number;
  readonly playerLv: number;
}

export interface TalentRow {
  readonly friendId: number;
  readonly lv: number;
  /** The name of the stage of favour that ends with it. */
  readonly opinionText: string;
  readonly effectsText: string;
  readonly specialEffectsType: number;
  readonly effectsFactor: string | number;
}

/** The levels from `start` up to a talent. */
export interface TalentStage {
  readonly vo: TalentRow;
  readonly start: number;
  readonly nowLv: number;
  /** The companion has passed the talent before, and not reached this one. */
  readonly hasShow: boolean;
  /** Its number, from 1. */
  readonly key: number;
}

/** A step of a companion's ladder. */
export interface ChallengeEntry {
  readonly vo: ChallengeRow;
  /** The step that is to be fought. */
  readonly copyId: number;
  readonly favorability: number;
  /** It follows the step that is to be fought. */
  readonly showTip: boolean;
}

/** The tables of the companions, and what the server last said of them. */
export class DaoLvConfig {
  static getInstance(): DaoLvConfig {
    return single(DaoLvConfig);
  }

  readonly baseDic = rising(rowsBy<CompanionRow>(ConfigManager.daoLvBase, 'id'));
  readonly levelDic = indexBy(ConfigManager.getJsonList<FavourRow>(ConfigManager.daoLvLeve), 'lv');
  readonly maxLv = highest(this.levelDic);
  readonly fightDic = groupBy(ConfigManager.getJsonList<ChallengeRow>(ConfigManager.daoLvPk), 'friendId');
  readonly tianFuDic = groupBy(ConfigManager.getJsonList<TalentRow>(ConfigManager.daoLvSpecialEffects), 'friendId');
  /** The attributes of the collection's bonus, and those of them that stand in its headline. */
  readonly showAttrArr = ConfigManager.getJsonList<{ attKey: string }>(ConfigManager.daoLvattShow).map(
    ({ attKey }) => `${attKey}`,
  );
  readonly attList: readonly string[] = ['gongJiPer', 'fangYuPer', 'hpMaxPer'];
  /** The cap of stamina, the item that restores it, and the realm stage that allows ten travels at once. */
  readonly tiLiObj = baseRow(ConfigManager.travelBrawn, { brawnMax: 0, brawnProp: 0, location: 0 });

  msg: TaoistCoupleMain_C | undefined;

  get companions(): readonly TaoistCoupleVO[] {
    return this.msg?.list ?? [];
  }

  getCompanion(id: number): TaoistCoupleVO | undefined {
    return this.companions.find(companion => companion.id === id);
  }

  /** Takes a record in place of that of the same companion. */
  keep(changed: TaoistCoupleVO): void {
    if (this.msg) this.msg.list = this.msg.list.map(known => (known.id === changed.id ? changed : known));
  }

  getNowLv(id: number): number {
    return this.getCompanion(id)?.favorability ?? 1;
  }

  getLv(id: number): number {
    return this.getCompanion(id)?.favorability ?? 0;
  }

  checkOpen(id: number): boolean {
    return this.getCompanion(id)?.unlock === 1;
  }

  /** The next talent above a level, else the last one. */
  getTianFuVO(id: number, level: number): TalentRow | undefined {
    const talents = this.tianFuDic.get(id);
    return talents?.find(({ lv }) => lv > level) ?? talents?.at(-1);
  }

  onGetSpecialVO(id: number, level: number): TalentRow | undefined {
    return this.tianFuDic.get(id)?.find(({ lv }) => lv === level);
  }

  getAddAttrData(id: number): TalentStage[] {
    const nowLv = this.getNowLv(id);
    return (this.tianFuDic.get(id) ?? []).map((vo, index, talents) => {
      const before = talents[index - 1]?.lv ?? 0;
      return { vo, start: before + 1, nowLv, hasShow: index > 0 && before <= nowLv && nowLv < vo.lv, key: index + 1 };
    });
  }

  getListData(copyId: number, id: number): ChallengeEntry[] {
    const rows = this.fightDic.get(id) ?? [];
    const next = rows.find(row => row.id > copyId);
    return rows.map(vo => ({ vo, copyId, favorability: this.getLv(id), showTip: vo === next }));
  }

  /** A companion's share of a level's `talentAttribute`, as "key,value". */
  getAttrStr(id: number, talentAttribute: string | undefined): string {
    const own = entriesOf(talentAttribute).find(([companion]) => Number(companion) === id);
    return own?.slice(1).join() ?? '';
  }

  /** The levels that have a talent, from above one level up to another. */
  getTalentLevels(from = 0, to = this.maxLv): FavourRow[] {
    return [...this.levelDic.values()].filter(({ lv, talentAttribute }) => talentAttribute && lv > from && lv <= to);
  }
}
