import { expect, test } from 'vitest';
import { until } from '#engine/headless/headless';
import { EXP } from '#local/goods';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { pressEach, settle } from '../base/headless';
import { enterOffer } from '../offer/headless';
import { BodhiSlurryModule } from './BodhiSlurryModule';

test('the first row sells the privilege, and digging readies one level after the other', async () => {
  const { player } = await enterOffer(BodhiSlurryModule, FunctionUIConst.UI_BODHI_SYRUP);
  const module = BodhiSlurryModule.getInstance();
  const { list, iconBuy, lblGetExp } = module.moduleUI!;
  const states = () => list.array.slice(0, 4).map(rung => rung!.level.statue);
  expect([states(), list.cellAt(0)!.gray, list.cellAt(1)!.gray]).toEqual([[0, 0, 0, 0], false, true]);
  await pressEach(list.cellAt(0)!);
  await until(() => iconBuy.visible, 'the purchase');
  await pressEach(list.cellAt(1)!);
  expect([states(), player.deeds.total('BodhiAct_S')]).toEqual([[2, 0, 0, 0], 0]);

  player.pay('230102,100');
  module.ask();
  await settle(100);
  await pressEach(list.cellAt(1)!);
  expect([states(), lblGetExp.text]).toEqual([[1, 2, 3, 0], '(今日已获取20/45)']);
  expect(player.deeds.total(`gained ${EXP}`)).toBe(45);
  expect(list.cellAt(1)!.lblDes.text).toBe('挑战阁主额外获取修为15%\n每日额外获取次数30');
});
