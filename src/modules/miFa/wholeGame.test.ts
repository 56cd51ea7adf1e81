import { expect, onTestFinished, test, vi } from 'vitest';
import { mifa } from '#local/features/miFa/arts';
import { monsterFighter, personFighter } from '#local/fights/fighters';
import { startFight } from '#local/fights/startFight';
import { playGame } from '#local/headless';
import { FunctionConst } from '#tables/FunctionConst';
import { finishFight } from '../fight/headless';
import { FightFrame } from '../fight/view/FightFrame';

test('an art of each type is announced in a fight and played to its end', async () => {
  const { player } = await playGame();
  const announced = vi.spyOn(FightFrame.prototype, 'showGongfaSkillName');
  onTestFinished(() => announced.mockRestore());
  const skills = [3, 9, 15, 20].map(id => mifa[id - 1]!.skillId);
  const opponents = { ...monsterFighter(player, 2001), attributes: { hpMax: 1e9 } };
  const battles = skills.map(skill => ({ opponents, own: { ...personFighter(player), skills: [skill] } }));
  startFight(player, FunctionConst.FUNCTION_BEN_YUAN, { battles, rounds: 1 });
  await finishFight({ played: true });
  expect([...new Set(announced.mock.calls.flat())]).toEqual(skills);
});
