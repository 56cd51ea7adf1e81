import { expect, onTestFinished, test, vi } from 'vitest';
import { mifa, TOKEN } from '#local/features/miFa/arts';
import { monsterFighter, personFighter } from '#local/fights/fighters';
import { startFight } from '#local/fights/startFight';
import { playGame } from '#local/headless';
import { TimeLimitPackType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { openWindow, press, settle, takeRewards } from '../base/headless';
import { finishFight } from '../fight/headless';
import { FightFrame } from '../fight/view/FightFrame';
import { LimitGiftModule } from '../limitGift/LimitGiftModule';
import { MiFaModule } from './MiFaModule';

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

test('the first draw without tokens brings the limited pack, whose tokens the draw screen counts', async () => {
  await playGame({ situations: ['miFaNoTokens', 'limitGiftsDue', 'zdfsChosen'] });
  openWindow(FunctionUIConst.UI_MI_FA_TUI_YAN);
  await settle(1000);
  const { tuiYanPanel: draw, btn_fs } = MiFaModule.getInstance().moduleUI!;
  await press(draw!.btn_tuiYan);
  const pack = LimitGiftModule.getInstance().moduleUI!;
  expect([pack._typeList.selectedItem?.type, btn_fs.visible]).toEqual([TimeLimitPackType.TUI_YAN, true]);
  await press(pack.btnBox);
  expect(await takeRewards()).toContain(`${TOKEN} x6`);
  await settle();
  expect(draw!.txt_need.text).toBe('6/1');
});
