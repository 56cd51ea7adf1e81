import { numberOf, numbersOf } from '#core/resources/rows';
import { AnQiConfig, type AnQiRow } from '#data/growth/AnQiConfig';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { SkillConfig } from '#data/skills/SkillConfig';
import type { HiddenWeaponMainVO } from '#proto';
import { FunctionConst } from '#tables/FunctionConst';
import type { CardLook } from '#ui/players/NameCard';

/** Where a weapon of the bag fights, its `fsType`. */
export const Deployed = { no: 0, role: 1, secondBody: 2 } as const;

/** A weapon that the player has. */
export type Entry = HiddenWeaponMainVO;

const PLAINEST_PLATE = 2;
const WHOLE = 10000;

export const weaponOf = (entry: Entry | undefined) => AnQiConfig.getInstance().getWeapon(entry?.id ?? 0);
export const iconOf = (id: number) => `res/icon/anQi/${id}.png`;
export const plateOf = ({ quality }: Entry) => `anQi/img_di${Math.max(quality, PLAINEST_PLATE)}.png`;
export const skeletonOf = ({ subType }: AnQiRow) =>
  `res/animation/anQi/${AnQiConfig.getInstance().resDic[subType]}.skel`;
export const cardOf = (row: AnQiRow): CardLook => ({ name: row.name, quality: row.quality, skeleton: skeletonOf(row) });

export const isSealed = (type: number) =>
  type === AnQiConfig.TYPE2 && !FuncOpenManager.getInstance().checkFuncOpen(FunctionConst.FUNCTION_AN_QI_GRID2);

/** The active skill, then the passive ones. */
export const skillsOf = (row: AnQiRow): number[] =>
  [...numbersOf(row.activeSkills), ...numbersOf(row.passiveSkills)].filter(Boolean);

/** What a skill does at each of its levels. None for a skill that no table knows. */
export function skillLevelsOf(id: number): readonly { readonly desc: string }[] | undefined {
  return (SkillConfig.getInstance().getSkillMode(id) ?? AnQiConfig.getInstance().getSkillVO(id))?.levels;
}

export const skillText = (id: number, level: number) => skillLevelsOf(id)?.[Math.max(level, 1) - 1]?.desc ?? '';

/** How many of the material the next level takes. It may have a fraction. None where there is no next level. */
export function costOf({ type, quality, lv }: Entry): number | undefined {
  const { lvDic, hcDic, maxLv } = AnQiConfig.getInstance();
  const [, count] = numbersOf(lvDic.get(lv)?.propstring);
  if (lv >= maxLv || count === undefined) return undefined;
  return (count * (WHOLE + numberOf(hcDic.get(type)?.get(quality)?.upConsumeRise))) / WHOLE;
}

/** The entries that stand for the weapon on a grid: one that fights lies both in the bag and in the slot. */
export function entriesFor(type: number, grid: number): Entry[] {
  const config = AnQiConfig.getInstance();
  const entry = config.getGridData(type, grid);
  if (!entry) return [];
  const fights = (one: Entry) => one.grid === AnQiConfig.FIGHT_GRID || one.fsType === Deployed.role;
  const isSame = (one: Entry) => one.type === type && one.id === entry.id && fights(one);
  return fights(entry) ? config.msg!.voMain.filter(isSame) : [entry];
}
