import { expect, test } from 'vitest';
import { GameData } from '#data/GameData';
import { click } from '#engine/headless/headless';
import { bagOf } from '#local/Bag';
import { MINUTE } from '#local/Clock';
import { COMPASS } from '#local/features/mining/mines';
import { enterWorldIn } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import type { TabFrame2 } from '#ui/frames/TabFrame2';
import { RewardState } from '#ui/rewards/RewardState';
import { BagModule } from '../bag/BagModule';
import { openWindow, press, regainLink, settle, startModules, takeRewards, topWindow } from '../base/headless';
import { closeResult, fightModules, finishFight } from '../fight/headless';
import { RechargeModule } from '../recharge/RechargeModule';
import { MiningDigModule } from './MiningDigModule';
import { MiningSiteModule } from './MiningSiteModule';
import { MiningWindowModule } from './MiningWindowModule';
import type { MiningCopyReward } from './view/MiningCopyReward';
import type { MiningPrivilege } from './view/MiningPrivilege';

async function enter(windowId: number, ...situations: string[]): Promise<Player> {
  startModules();
  const { player } = await enterWorldIn(situations, MiningWindowModule, BagModule, RechargeModule, ...fightModules);
  GameData.roleVO.diamond = 1000;
  openWindow(windowId);
  await settle();
  return player;
}

test('the player draws, chooses when the reels stand, wins and claims', async () => {
  const player = await enter(FunctionUIConst.UI_MINING_SITE, 'miningFresh', 'fightsWon');
  const view = MiningSiteModule.getInstance().moduleUI!;
  const compasses = bagOf(player).balanceOf(COMPASS);
  const seen = () => [view.chk1.visible, compasses - bagOf(player).balanceOf(COMPASS)];
  expect([view.btnChou.label, view.btnFight.disabled]).toEqual(['抽取属性', true]);
  await press(view.btnChou);
  expect([view.btnChou.disabled, ...seen()]).toEqual([true, false, 0]);
  await settle(2200);
  await press(view.btnChou, 3200);
  expect(seen()).toEqual([true, 1]);
  await press(view.chk1);
  expect([view.chk0.visible, view.chk1.selected]).toEqual([false, true]);

  click(view.btnFight);
  await finishFight();
  await closeResult();
  expect([view.lblMapName.text, view.btnFight.disabled]).toEqual(['赤铜矿洞·1-2', true]);
  expect(view.monsters.flatMap(one => (one.visible ? one.lblAtt.text.split('\n').length : []))).toEqual([2, 2]);

  click(view.btnReward);
  const { _list } = topWindow<TabFrame2<MiningCopyReward>>().panelView;
  click(_list.cellAt(0)!.btn_get);
  expect(await takeRewards()).toContain('240004 x30');
  expect(_list.array.at(-1)).toMatchObject({ id: 101, state: RewardState.CLAIMED });
});

test('better miners dig more, the yield grows while the tab is open, and the card brings the best', async () => {
  const player = await enter(FunctionUIConst.UI_MINING_DIG);
  const view = MiningDigModule.getInstance().moduleUI!;
  const rates = () => view.currDigBox.cells.map(({ lbl }) => lbl.text);
  const send = async (place: number) => {
    click(view.miners.cellAt(place)!);
    await regainLink();
    await press(view.btnPai);
  };
  await send(0);
  expect(rates()).toEqual(['600/小时', '需要熟练矿工开采', '需要寻脉宗师开采']);
  expect(view.currDigBox.cells.every(({ lbl }) => lbl.textWidth <= lbl.width)).toBe(true);
  await send(1);
  expect([rates(), view.btnGet.disabled]).toEqual([['900/小时', '60/小时', '需要寻脉宗师开采'], true]);
  player.clock.advance(2 * MINUTE);
  await settle(10_000);
  click(view.btnGet);
  expect(await takeRewards()).toContain('232002 x2');

  await send(2);
  const card = topWindow<MiningPrivilege>();
  click(card.btnBuy);
  expect(await takeRewards()).toEqual(['240003 x180']);
  click(card.btnBuy);
  expect([await takeRewards(), card.ylq.visible]).toEqual([['240004 x50'], true]);
  card.close();
  await send(2);
  expect(rates()).toEqual(['1200/小时', '120/小时', '3/小时']);
});
