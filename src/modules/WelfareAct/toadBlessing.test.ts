import { beforeEach, expect, test } from 'vitest';
import { GameData } from '#data/GameData';
import { click } from '#engine/headless/headless';
import { DAY } from '#local/Clock';
import { playGame } from '#local/headless';
import type { Player } from '#local/Player';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { openWindow, settle, takeRewards } from '../base/headless';
import { DayState } from './DayState';
import { ToadBlessingModule } from './ToadBlessingModule';

const view = () => ToadBlessingModule.getInstance().moduleUI!;
const day = (number: number) => view().list.cellAt(number - 1)!;

let player: Player;

beforeEach(async () => {
  ({ player } = await playGame());
  openWindow(FunctionUIConst.UI_TOAD_BLESS);
  await settle();
});

test('today is signed for nothing, a missed day for diamonds', async () => {
  const diamonds = GameData.roleVO.diamondFill + GameData.roleVO.diamond;
  click(day(4).btnQiandao);
  expect(await takeRewards()).toEqual(['230103 x2']);
  click(day(3).btnGet);
  expect(await takeRewards()).toEqual(['230201 x10']);
  expect([day(3).btnGet.label, day(4).btnQiandao.visible]).toEqual(['继续领取', false]);
  expect(GameData.roleVO.diamondFill + GameData.roleVO.diamond).toBe(diamonds - 20);
});

test('a signed day offers the purchase, and then pays its second reward only', async () => {
  click(day(2).btnGet);
  await settle(2000);
  expect(view().iconBuy.visible).toBe(true);
  click(day(2).btnGet);
  expect((await takeRewards()).sort()).toEqual(['230102 x40', '240004 x150']);
  expect(day(2).imgClaimed.visible).toBe(true);
});

test('a day that passes unsigned is missed, as an open window learns at midnight', async () => {
  player.clock.advance(DAY);
  await settle(2000);
  expect(ToadBlessingModule.getInstance().mainMesg!.vos[3]!.statue).toBe(DayState.MISSED);
});
