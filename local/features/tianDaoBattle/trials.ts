/*
 * Builds a ladder of eight levels for each entry of LINES, every level with its row, reward
 * strings, power and monster.
 */
import type { Material } from '#local/art/materials';
import type { TrialRow } from '#modules/tianDaoBattle/TianDaoBattleConfig';
import { INSIGHT } from '../miFa/arts';
import { powerAt, variantOf } from '../monsters/variantOf';
import { CRYSTAL, LOCK } from '../tianDao/laws';

export const ROUNDS = 15;

const FIRST_MONSTER = 250_000;
const FIRST_LORD = 2001;
/** The stage that each level of a ladder asks for. */
const GRADES = [1, 2, 3, 4, 5, 7, 9, 12];

type Line = [sign: string, shape: string, material: Material, firstPower: number, clearedByGrown: number];

/** The open level of the earth is too much for the grown role. */
const LINES: readonly Line[] = [
  ['金', 'crossed-swords', 'gold', 12_000, 2],
  ['木', 'oak', 'leaf', 12_000, 3],
  ['水', 'big-wave', 'water', 14_000, 1],
  ['火', 'flame', 'flame', 16_000, 0],
  ['土', 'mountains', 'bronze', 90_000, 1],
];

export const trials = LINES.map(([sign, shape, material, firstPower, clearedByGrown], kind) => {
  const type = kind + 1;
  const levels = GRADES.map((grade, place) => {
    // The third level of the second trial is 100 * 2 + 2 + 1 = 203, and its monster takes the id
    // 250203.
    const barrierId = 100 * type + place + 1;
    // Rewards grow with the place: the third level gives 40 of CRYSTAL, one LOCK and 20 of
    // INSIGHT, and a sweep of it half the CRYSTAL.
    const fightReward = `${CRYSTAL},${20 + 10 * place}|${LOCK},1|${INSIGHT},${10 + 5 * place}`;
    const cleanReward = `${CRYSTAL},${10 + 5 * place}|${INSIGHT},${5 + 5 * place}`;
    const row: TrialRow = { type, barrierId, grade, fightReward, cleanReward, condition: ROUNDS };
    const power = powerAt(firstPower, 1.35, place);
    // The modulo walks each ladder through the same eight templates from a different start: the
    // fifth trial begins at 2005, and its fifth level wraps round to 2001.
    return {
      row,
      power,
      monster: variantOf(FIRST_LORD + ((kind + place) % GRADES.length), FIRST_MONSTER + barrierId, power),
    };
  });
  return { type, sign, shape, material, clearedByGrown, levels };
});
