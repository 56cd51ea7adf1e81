import { FaBaoConfig, type FaBaoRow } from '#data/growth/FaBaoConfig';
import { ItemConfig } from '#data/items/ItemConfig';
import { SkillConfig } from '#data/skills/SkillConfig';
import type { SkillDataVO } from '#data/skills/SkillDataVO';
import { GameParams } from '#launch/GameParams';
import type { FabaoVO, FabaoZuheVO } from '#proto';

/** The types of `FabaoCall_S`. */
export const Summon = { ONCE: 1, STRONG: 2 };

const NUMBERS = [1, 2, 3];

/** What a treasure's icon cell shows. Without a row it is a place of a combination, open or not. */
export interface TreasureCell {
  readonly vo?: FabaoVO | null;
  readonly pzVO?: FaBaoRow;
  readonly isOpen?: boolean;
}

export const tokensOf = (type: number): number => (type === Summon.ONCE ? 1 : 5);

export const skeletonOf = ({ effId }: FaBaoRow): string => `res/animation/faBao/${effId}/${effId}.skel`;

export const skillOf = ({ skillId }: FaBaoRow): SkillDataVO | undefined =>
  SkillConfig.getInstance().getSkillMode(Number(skillId));

export function cellOf(id: number): TreasureCell {
  const config = FaBaoConfig.getInstance();
  return { vo: config.onGetFabaoVo(id), pzVO: config.faBaoDic.get(id) };
}

/** Whether reaching a level raises the skill, not an attribute. */
export function raisesSkill(level: number): boolean {
  return FaBaoConfig.getInstance().skillDataArr.some(({ lv }) => Number(lv) === level);
}

export function heldTokens(): number {
  const token = FaBaoConfig.getInstance()._itemVO;
  return token ? ItemConfig.getNumByTempId(token.tempId) : 0;
}

/** The summons that ads can still pay for. */
export function freeSummons(): number {
  const { baseObj, msg } = FaBaoConfig.getInstance();
  return GameParams.h5vars.readAds ? Math.max(0, baseObj.freeNumber - (msg?.call?.adNum ?? 0)) : 0;
}

/** Three combinations, each with its places. Where the server names none as active, a missing first one is. */
export function makeTempData(known: readonly FabaoZuheVO[]): FabaoZuheVO[] {
  const active = known.filter(({ status }) => status === 1).at(-1)?.zid ?? 1;
  const completed = (zid: number) => known.find(one => one.zid === zid) ?? { zid, ids: [], status: +(zid === active) };
  return (known.length < NUMBERS.length ? NUMBERS.map(completed) : known).map(({ zid, ids, status }) => {
    return { zid, status, ids: ids.length ? [...ids] : [0, 0, 0] };
  });
}
