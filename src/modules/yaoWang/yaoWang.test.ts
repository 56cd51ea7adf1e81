import { expect, test } from 'vitest';
import { GameData } from '#data/GameData';
import { click } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { DAY } from '#local/Clock';
import { enterWorldIn } from '#local/headless';
import { ClientConst } from '#tables/ClientConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { closeResult, fightModules, finishFight } from '../fight/headless';
import { YaoWangModule } from './YaoWangModule';

async function enter(...situations: string[]) {
  startModules();
  const { player } = await enterWorldIn(situations, YaoWangModule, ...fightModules);
  Object.assign(GameData.roleVO, { stage: 1, diamond: 100 });
  openWindow(FunctionUIConst.UI_YAO_WANG);
  await settle();
  const { _list } = YaoWangModule.getInstance().moduleUI!.panelView;
  return { player, _list, first: _list.cellAt(0)! };
}

test('a beaten king is swept for free, then for rising prices, then no more', async () => {
  const { player, _list, first } = await enter('yaoWangFresh', 'fightsWon');
  expect(_list.array.slice(0, 4).map(row => row!.state)).toEqual([3, 4, 5, 5]);
  click(first.btn_fight);
  await finishFight();
  await closeResult();

  const diamonds = () => bagOf(player).balanceOf(ClientConst.DIAMOND_BIND);
  const before = diamonds();
  click(first.btn_free);
  expect(await takeRewards()).toEqual(['230102 x10', '230204 x2']);
  for (const price of ['20', '50']) {
    expect(first.btn_buy.label).toBe(price);
    click(first.btn_buy);
    click(first.btn_buy);
    await takeRewards();
  }
  expect([before - diamonds(), first.btn_buy.disabled, first.txt_count.text]).toEqual([70, true, '今日次数：0/3']);

  player.clock.advance(DAY);
  YaoWangModule.getInstance().onChallengeDemonKingMain_S();
  await settle();
  expect(first.btn_free.visible).toBe(true);
});

test('a king above the realm of the role stays locked', async () => {
  const { _list } = await enter();
  const { lock, btn_fight, txt_lockTip } = _list.cellAt(1)!;
  expect([lock.visible, btn_fight.visible, txt_lockTip.text]).toEqual([true, false, '通关炼气中期解锁']);
});
