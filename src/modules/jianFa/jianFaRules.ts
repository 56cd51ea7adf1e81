import { numbersOf } from '#core/resources/rows';
import { GameData } from '#data/GameData';
import { GongFaConfig, type ManualRow } from '#data/growth/GongFaConfig';
import { SkillConfig } from '#data/skills/SkillConfig';
import type { AttributeVO, GongFaAttrVO } from '#proto';
import { JobProcol } from '#tables/Enumerations';

/** What the cells of manuals raise, each with the manual's id. */
export const ManualEvent = { SELECT: 'JianFaBaseItemSelect', LEARN: 'JianFaBaseItemLearn' };

/** What the server has said of the player's techniques. */
export interface Techniques {
  /** The current family, 0 before one has been chosen. */
  type: number;
  readonly learned: Set<number>;
  line: GongFaAttrVO;
  attrs: readonly AttributeVO[];
}

/** What the cell of a manual shows. */
export interface JianFaBaseItemVO {
  readonly pzVO: ManualRow;
  /** It has been learned. */
  readonly bool: boolean;
  /** A click shows its skills in a bubble. */
  readonly showTips: boolean;
  readonly showName: boolean;
  /** It is the one of its family that is in effect. */
  readonly sxzState?: boolean;
}

/** A family in the change panel. */
export interface JianFaItemVO {
  readonly index: number;
  readonly arr: readonly ManualRow[];
  readonly hasChoose: boolean;
  readonly ids: ReadonlySet<number>;
}

const FIRST_SHOWN = 6;

/** The manual that stands for the family on show. */
export const familyOf = ({ type }: Techniques): ManualRow | undefined =>
  GongFaConfig.getInstance().getNowPzVOByType(type || FIRST_SHOWN);

export const byQuality = (manuals: readonly ManualRow[]): ManualRow[] =>
  [...manuals].sort((a, b) => a.quality - b.quality);

export const lineWord = (): string => (GameData.roleVO.job === JobProcol.JX ? '剑法' : '拳法');

export const iconOf = ({ id }: ManualRow): string => `res/icon/gongFa/img_${id}.png`;

export function skillTextOf({ skillId }: ManualRow): string {
  const skills = numbersOf(skillId).flatMap(id => SkillConfig.getInstance().getSkillMode(id) ?? []);
  return skills.map(({ levels }) => levels[0]?.desc ?? '').join('<br/>');
}

/** What comes next for the line. */
export function stepOf({ stageLv, lv, exp1, exp2 }: GongFaAttrVO): 'practice' | 'breakthrough' | 'none' {
  const { maxLevelDic, maxStage } = GongFaConfig.getInstance();
  const lastLevel = Number(maxLevelDic.get(stageLv || 1)?.level);
  if (stageLv === maxStage && lv === lastLevel) return 'none';
  return lv >= lastLevel && exp1 >= exp2 ? 'breakthrough' : 'practice';
}
