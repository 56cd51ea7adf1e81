import { expect, test } from 'vitest';
import { Connection } from '#core/net/Connection';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { passTime, until } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { TESTER } from '#local/Accounts';
import { playGame, prepareGame } from '#local/headless';
import type { World } from '#local/server';
import { settle } from '#modules/base/headless';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { MissionData } from '#modules/mission/MissionData';
import { FunctionConst } from '#tables/FunctionConst';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';

const RECONNECT_MS = 3000;

const view = () => MainUIModule.getInstance().moduleUI!;

async function cut({ game }: World): Promise<void> {
  const lost = Connection.getInstance();
  game.link.drop();
  await until(() => !lost.connected, 'the cut');
  passTime(RECONNECT_MS);
}

test('what the server tells only at the entrance comes again when it was lost with the link', async () => {
  const { world, start } = await prepareGame();
  const { link } = world.game;
  let hasEntered = false;
  link.reword = answer => {
    link.silent = hasEntered;
    hasEntered ||= 'rechargeRatio' in answer;
    return answer;
  };
  start();
  await until(() => GameData.roleVO.isEnterScene, 'the scene');
  link.reword = undefined;
  link.silent = false;
  await cut(world);
  await until(() => MissionData.getInstance().getMainMissionVO(), 'the mission');
});

test('a player whose role the server no longer knows gets another one, and nothing is left of the first', async () => {
  const { world } = await playGame();
  const { game } = world;
  const told: string[] = [];
  GameGlobal.onRebackCreatePage = reason => told.push(reason);
  GameGlobal.onDisposeCreatePage = () => told.push('the page goes');
  GameGlobal.loadBar = {
    show() {},
    tellLoss() {},
    hide: isLast => told.push(isLast ? 'the bar goes' : 'the bar waits'),
  };
  const traces = () => [
    GameData.roleVO.corpsName,
    BagData.getInstance().allEquipDic.size,
    FuncOpenManager.getInstance().checkFuncOpen(FunctionConst.FUNCTION_HORSE),
    RedPointUtil.hasRedId(RedID.v21),
  ];
  expect(traces()).toEqual(['万剑山庄', 7, true, true]);

  game.accounts.forget();
  await cut(world);
  await until(() => told.length === 2, 'the role page');
  Object.assign(GameParams, { isCreate: 1, nickName: '山中客', job: 1, sex: 1 });
  game.situations.choose(TESTER, ['newRole']);
  GameGlobal.onRecreateRole!();
  await until(() => GameData.roleVO.isEnterScene, 'the scene');
  expect(told).toEqual(['the bar waits', '创角失败', 'the page goes', 'the bar goes']);
  await settle();
  expect([view().txt_name.text, ...traces()]).toEqual(['山中客', '', 0, false, false]);
  await until(() => {
    passTime(100);
    return GameData.roleVO.gcdEndTime;
  }, 'the first blow');
});
