import { expect, test } from 'vitest';
import { playGame } from '#local/headless';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { openWindow, press, settle } from '../base/headless';
import { closeResult, finishFight } from '../fight/headless';
import { LevelState } from './TianDaoBattleConfig';
import { TianDaoBattleModule } from './TianDaoBattleModule';

test('after a won fight the player is back at his trial, whose next level is open', async () => {
  await playGame();
  openWindow(FunctionUIConst.UI_BEN_YUAN);
  await settle();
  const view = TianDaoBattleModule.getInstance().moduleUI!;
  await press(view.list1.cellAt(1)!);
  await press(view.list2.cellAt(3)!.btnFight);
  await finishFight();
  await closeResult();
  expect([view.displayed, view.list1.selectedIndex, view.list2.array[4]!.state]).toEqual([true, 1, LevelState.OPEN]);
});
