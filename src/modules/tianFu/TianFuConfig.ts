import { ConfigManager } from '#core/resources/ConfigManager';
import { baseRow, groupBy, highest, indexBy, rising } from '#core/resources/rows';
import { single } from '#core/Singleton';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import { ItemConfig } from '#data/items/ItemConfig';
import { AttrConfig } from '#data/roles/AttrConfig';
import { type AttributeEntry, AttrUtil } from '#data/roles/AttrUtil';
import type { TalentVO, UserTalentMain_C } from '#proto';
import { ClientConst } from '#tables/ClientConst';

/** The winding line with three talents for a stage, and the straight one. */
export const TalentLine = { LEFT: 1, RIGHT: 2 } as const;

/** A row of the table "userTalent". */
export interface TalentRow {
  readonly uid: number;
  /** Its line, and its place in it. */
  readonly talentType: number;
  readonly talentId: number;
  /** The stage that the role must have reached. */
  readonly hLevel: number;
  /** The attributes that it gives, and the same in words. */
  readonly parm?: string;
  readonly effectText: string;
  readonly iconId: number;
  /** What it costs: an item, coins, qi-blood. */
  readonly propCsm?: string;
  readonly gameMunCsm?: number;
  readonly liLiangCsm?: number;
  /** In ten-thousandths. Without it the activation never fails. */
  readonly showOdds?: number;
}

export interface Cost {
  readonly tempId: number;
  readonly held: number;
  readonly needed: number;
}

const BASE = 1;

const costOf = (tempId: number, held: number, needed: number | undefined): Cost | undefined =>
  Number(needed) ? { tempId, held, needed: Number(needed) } : undefined;

export const isShort = (cost: Cost | undefined) => !!cost && cost.held < cost.needed;

/** What a talent costs, beside what the player has. */
export function costsOf({
  propCsm,
  gameMunCsm,
  liLiangCsm,
}: TalentRow): Record<'item' | 'coins' | 'qx', Cost | undefined> {
  const item = propCsm ? ItemConfig.getInstance().getItemVoByStr(propCsm) : undefined;
  return {
    item: item && costOf(item.tempId, BagData.getInstance().getItemTotalNumByTempId(item.tempId), item.num),
    coins: costOf(ClientConst.COIN, GameData.roleVO.coins, gameMunCsm),
    qx: costOf(ClientConst.QI_BLOOD, GameData.roleVO.qx, liLiangCsm),
  };
}

/** The talents: their tables, and how far the player has come in each line. */
export class TianFuConfig {
  static getInstance(): TianFuConfig {
    return single(TianFuConfig);
  }

  readonly #rows = ConfigManager.getJsonList<TalentRow>(ConfigManager.userTalent);
  readonly allDic = indexBy(this.#rows, 'uid');
  /** By line, then by rising stage. */
  readonly dic = new Map(
    [...groupBy(this.#rows, 'talentType')].map(([type, rows]) => [type, rising(groupBy(rows, 'hLevel'))]),
  );
  readonly maxTianFuLv1 = highest(this.dic.get(TalentLine.LEFT) ?? new Map());
  readonly maxTianFuLv2 = highest(this.dic.get(TalentLine.RIGHT) ?? new Map());
  /** By how much the month privilege raises the odds. */
  readonly baseObj = baseRow(ConfigManager.userTalentBase, { oddsUp: 0 });

  /** The attributes that any talent gives, and the base ones among them. */
  readonly allAttrList = [
    ...new Set(this.#rows.flatMap(({ parm }) => AttrUtil.getAttrVOs(parm) ?? []).map(({ key }) => key)),
  ];
  readonly baseAttrList = this.allAttrList.filter(key => AttrConfig.typeOf(key) === BASE);

  /** What the server said last, with the activations that it has confirmed since. */
  _msg: UserTalentMain_C | undefined;

  /** The talents of a line, in the order in which they are activated. */
  lineOf(type: number): TalentRow[] {
    return [...(this.dic.get(type)?.values() ?? [])].flat();
  }

  checkActive(type: number, talentId: number): boolean {
    return !!this._msg?.vos.some(entry => entry.type === type && entry.mid >= talentId);
  }

  getTalentIdByType(type: number): number {
    return this.#entryOf(type)?.mid ?? 0;
  }

  /** Whether a talent is the next of its line. While the server has not told of the line, each one is. */
  checkKey(type: number, talentId: number): boolean {
    const entry = this.#entryOf(type);
    const next = entry && this.getNextPzVO(type, entry.mid);
    return !next || next.talentId === talentId;
  }

  checkNeed(talent: TalentRow): boolean {
    return !Object.values(costsOf(talent)).some(isShort);
  }

  isActive({ talentType, talentId }: TalentRow): boolean {
    return this.checkActive(talentType, talentId);
  }

  canActivate(talent: TalentRow): boolean {
    const { talentType, talentId, hLevel } = talent;
    const isDue = !this.isActive(talent) && GameData.roleVO.stage >= hLevel && this.checkKey(talentType, talentId);
    return isDue && this.checkNeed(talent);
  }

  /** A talent counts as active, and with it all before it. */
  activate({ talentType: type, talentId }: TalentRow): void {
    this._msg ??= { vos: [], attrs: [] };
    const entry = this.#entryOf(type);
    if (entry) entry.mid = Math.max(entry.mid, talentId);
    else this._msg.vos = [...this._msg.vos, { type, mid: talentId }];
  }

  getNextPzVO(type: number, talentId: number): TalentRow | undefined {
    return this.lineOf(type).find(talent => talent.talentId > talentId);
  }

  /** The last talent of the nearest lower stage. */
  getLastPzVO(type: number, stage: number): TalentRow | undefined {
    return this.lineOf(type)
      .filter(({ hLevel }) => hLevel < stage)
      .at(-1);
  }

  getAttrVal(key: string): string {
    return AttrUtil.getAttributeVO(key, this._msg?.attrs ?? [])?.value ?? '0';
  }

  /** What the active talents add up to: with mode 1 in their base attributes, else in all that there are. */
  getAttrVoList(mode: number): AttributeEntry[] {
    return (mode === 1 ? this.baseAttrList : AttrConfig.attrKeys).map(key => ({ key, value: this.getAttrVal(key) }));
  }

  #entryOf(type: number): TalentVO | undefined {
    return this._msg?.vos.find(entry => entry.type === type);
  }
}
