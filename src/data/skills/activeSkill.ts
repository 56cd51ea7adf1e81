import { type Cell, numberOf, type TableRow, textOf } from '#core/resources/rows';
import { SkillDataVO } from './SkillDataVO';
import type { SkillLevelVO } from './SkillLevelVO';

/** Types whose parameter lists their strikes. */
const COUNTED: readonly number[] = [3, 15];
const WHOLE = 10000;

/** A number if the column holds one, else its text. */
const parameterOf = (cell: Cell) => Number(cell) || cell;

/** What the variant for automatic play may say anew. */
function useOf(row: TableRow, type: number): Partial<SkillLevelVO> {
  const parameter3 = COUNTED.includes(type) ? textOf(row.parameter).split(',').length : row.parameter3;
  return {
    releaseType: numberOf(row.castType),
    parameter: parameterOf(row.parameter),
    parameter2: parameterOf(row.parameter2),
    parameter3,
    distance: numberOf(row.range),
    skillTargetNums: numberOf(row.number),
    cd: numberOf(row.cd),
    gcd: numberOf(row.gcd),
    gcdId: numberOf(row.gcdGroup),
  };
}

function levelOf(row: TableRow, type: number): Partial<SkillLevelVO> {
  return {
    ...useOf(row, type),
    level: numberOf(row.level),
    name: textOf(row.name),
    desc: textOf(row.desc),
    PVEatk: row.PVEatk,
    cdMin: numberOf(row.cdMin),
    rangeText: textOf(row.rangeText),
    buffId: row.buffId ? Number.parseInt(textOf(row.buffId), 10) : undefined,
    buffTime: row.buffTime,
    buffEffectChance: row.odds,
    buffTarget: row.buffTarget,
    deviation: row.deviation,
    mp: numberOf(row.mp),
    mp1: row.mp1,
  };
}

function skillOf(row: TableRow): SkillDataVO {
  return Object.assign(new SkillDataVO(numberOf(row.id)), {
    name: textOf(row.name),
    imageId: row.icon,
    typeText: textOf(row.typeText),
    logo: numberOf(row.logo),
    index: numberOf(row.index),
    type: numberOf(row.skillType),
    attackTargetType: numberOf(row.target),
    target2: numberOf(row.target2) || 1,
    castCondition: numberOf(row.castCondition),
    skillPoint: numberOf(row.skillPoint),
    skillType: row.upanism,
    number: numberOf(row.number),
    normalAtk: row.normalAtk,
    hurtDeviation: row.hurtDeviation,
    stopMoving: row.stopMoving,
    quickReplace: row.quickReplace,
  });
}

/**
 * Makes a skill from the rows of its levels, in their order in the table.
 *
 * @param variant how automatic play uses it, in place of its first level
 */
export function activeSkill(rows: readonly TableRow[], variant?: TableRow): SkillDataVO {
  const skill = skillOf(rows[0]!);
  for (const row of rows) {
    skill.addLevel(levelOf(row, skill.type));
    skill.combo = Math.max(skill.combo, numberOf(row.combo));
    skill.limitLevel = numberOf(row.level);
  }
  if (variant) {
    skill.odds = numberOf(variant.odds) / WHOLE;
    if (skill.levels[0]) Object.assign(skill.levels[0], useOf(variant, skill.type), { skillId: numberOf(variant.id) });
  }
  return skill;
}
