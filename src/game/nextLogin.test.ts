/*
 * Checks what is left of a session after the link is cut, the role is gone, another login follows
 * or the player is put out. The tests run the game on the local world, set something going, such
 * as a fight, a hunt or music, then end the session and look at what the player is still told or
 * shown. Much of the state lies in shared objects such as GameData, GlobalFlags and
 * SettingManager, which the next login finds again in the same run, so leftovers show there.
 */
import { expect, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { Connection } from '#core/net/Connection';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { BagData } from '#data/bag/BagData';
import { GameData } from '#data/GameData';
import { FuncOpenManager } from '#data/progress/FuncOpenManager';
import { SettingManager } from '#data/SettingManager';
import { sounds } from '#engine';
import { passTime, until } from '#engine/headless/headless';
import { GameGlobal } from '#launch/GameGlobal';
import { GameParams } from '#launch/GameParams';
import { TESTER } from '#local/Accounts';
import { loseSession, playGame, prepareGame, push } from '#local/headless';
import type { Player } from '#local/Player';
import type { World } from '#local/server';
import { BaoJiaModule } from '#modules/baoJia/BaoJiaModule';
import { changeForgeSetting, ForgeSetting } from '#modules/baoJia/forgeSettings';
import { openWindow, settle } from '#modules/base/headless';
import { ConnectionModule } from '#modules/connection/ConnectionModule';
import { closeResult, finishFight } from '#modules/fight/headless';
import { FirstRechargeModule } from '#modules/firstRecharge/FirstRechargeModule';
import { GodStoneModule } from '#modules/godStone/GodStoneModule';
import { LegionFightModule } from '#modules/legionFight/LegionFightModule';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { MissionData } from '#modules/mission/MissionData';
import { MissionStatus, MissionType, TimeLimitPackType } from '#tables/Enumerations';
import { FunctionConst } from '#tables/FunctionConst';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { RedID } from '#tables/RedID';
import { RedPointUtil } from '#ui/controls/RedPointUtil';
import { LayerManager } from '#ui/layers/LayerManager';
import { MissionNotice } from '#ui/rewards/MissionNotice';
import { StageVisibility } from './StageVisibility';

const RECONNECT_MS = 3000;

/** A fight that needs no feature. */
const MODE = 90;

const FINISHED = { missionId: 330701, type: MissionType.M_WUSHEN, status: MissionStatus.COMPLETE };

const startFight = () => DispatchManager.dispatchEventN(ModuleCommand.START_FIGHT, MODE, 1, 15);

const view = () => MainUIModule.getInstance().moduleUI!;

/**
 * Cuts the link from the server's side and lets the time for a reconnect pass. The connection is
 * fetched before the drop, so the wait watches the one that was lost even if another takes its
 * place.
 */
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
    // The flag is read before it is changed, so silence begins with the answer after the one that
    // holds `rechargeRatio`, and lasts until the test lifts it.
    link.silent = hasEntered;
    hasEntered ||= 'rechargeRatio' in answer;
    return answer;
  };
  start();
  await until(() => GameData.roleVO.isEnterScene, 'the scene');
  // The hook and the silence must both be gone before the cut, or the second entrance would go
  // unanswered like the first.
  link.reword = undefined;
  link.silent = false;
  await cut(world);
  await until(() => MissionData.getInstance().getMainMissionVO(), 'the mission');
});

test('in a mini-game that cannot restart, a player whose role is gone gets another one, and sees nothing of the first', async () => {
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
  // A function and not a list, because the same four values are read once for the first role and
  // once for the second.
  const traces = () => [
    GameData.roleVO.corpsName,
    BagData.getInstance().allEquipDic.size,
    FuncOpenManager.getInstance().checkFuncOpen(FunctionConst.FUNCTION_HORSE),
    RedPointUtil.hasRedId(RedID.v21),
  ];
  // The first role has to leave something to forget: a name, 7 pieces, true and true here must
  // become an empty name, 0, false and false for the second.
  expect(traces()).toEqual(['万剑山庄', 7, true, true]);

  Object.assign(GameData.mapMode!, { BGM: 'town' });
  startFight();
  await until(() => LayerManager.fightScene!.onStage && sounds.music, 'the fight');
  // The account is forgotten while the link still stands, so the login that follows the cut finds
  // no role. The empty `swan` offers no function with which to restart.
  game.accounts.forget();
  Object.assign(GameGlobal, { onMiniGame: true, swan: {} });
  await cut(world);
  // Two entries are the waiting bar and the reason for the role page. The other two may come only
  // after the new role is asked for.
  await until(() => told.length === 2, 'the role page');
  await settle(3000);
  expect([GlobalFlags.isTurnFight, GameData.mainSceneVO.playerDic.size]).toEqual([false, 0]);
  // Name, job and sex stand in for what the player would enter on the page, and the situation is
  // chosen too before onRecreateRole sets off the new login.
  Object.assign(GameParams, { isCreate: 1, nickName: '山中客', job: 1, sex: 1 });
  game.situations.choose(TESTER, ['newRole']);
  GameGlobal.onRecreateRole!();
  await until(() => GameData.roleVO.isEnterScene, 'the scene');
  expect(told).toEqual(['the bar waits', '创角失败', 'the page goes', 'the bar goes']);
  await settle();
  expect([view().txt_name.text, ...traces()]).toEqual(['山中客', '', 0, false, false]);
  // Game time moves on by 100 ms with each look, until an end time other than zero shows that the
  // new role has struck.
  await until(() => {
    passTime(100);
    return GameData.roleVO.gcdEndTime;
  }, 'the first blow');
});

test('what has waited for the end of a fight is not told after another login', async () => {
  const { world } = await playGame();
  const { link, players } = world.game;
  // Looked up anew at each use, because the player in the set after a lost session need not be the
  // one from before.
  const player = () => [...players][0]!;
  openWindow(FunctionUIConst.UI_LEGION_FIGHT);
  await settle();
  startFight();
  await until(() => LayerManager.fightScene!.onStage, 'the fight');
  // These three messages arrive while the fight is on, so what they would show has to wait. The
  // login then comes before the fight has ended.
  await push(player(), 'MissionRefresh_C', { vo: [FINISHED, FINISHED, FINISHED] });
  await push(player(), 'LegionFightWinPop_C', { val: 5 });
  await push(player(), 'FirstRechargeMain_C', { RechargeVO: [{ id: 9100 }] });
  await loseSession(world);

  const notices = vi.spyOn(MissionNotice.prototype, 'showInfo');
  // The end of a fight in the new session is the moment at which anything still waiting would come
  // out.
  startFight();
  await finishFight();
  await closeResult();
  DispatchManager.dispatchEventN(ModuleCommand.CHECK_LIMIT_GIFT, 1);
  await settle(3000);
  expect(notices).not.toHaveBeenCalled();
  expect(LegionFightModule.getInstance().windows.winPop.onStage).toBe(false);
  expect(FirstRechargeModule.getInstance().isPop).toBe(false);

  startFight();
  await finishFight();
  await push(player(), 'TimeLimitPackTrigger_C', { isTip: 1, type: TimeLimitPackType.POWER });
  const asked: string[] = [];
  // Listening starts only after the push, so the list holds what is asked for during the next
  // login and the three seconds after it.
  link.onRequest = name => asked.push(name);
  await loseSession(world);
  await settle(3000);
  expect(asked).not.toContain('TimeLimitPackMain_S');
});

test('who is put out in a fight has only the reason and an empty land before him, and no music', async () => {
  const { player } = await playGame();
  Object.assign(GameData.mapMode!, { BGM: 'town' });
  startFight();
  // Waiting for the music as well gives the later check for null its meaning: there was a tune to
  // stop.
  await until(() => LayerManager.fightScene!.onStage && sounds.music, 'the fight');
  await push(player, 'MissionRefresh_C', { vo: [FINISHED] });
  const notices = vi.spyOn(MissionNotice.prototype, 'showInfo');
  await push(player, 'OfflineEvent', { type: 1 });
  await settle(3000);
  expect(notices).not.toHaveBeenCalled();
  expect([GlobalFlags.isTurnFight, GameData.mainSceneVO.playerDic.size, sounds.music]).toEqual([false, 0, null]);
  expect(LayerManager.scene!.sceneBG.mapVect).not.toEqual([]);
});

// Both rows share one signature, so the test body need not know whether the session is lost or the
// server refuses the login with the id -3.
test.each<[string, (world: World, player: Player) => Promise<void>]>([
  ['a new login', loseSession],
  ['a login that is refused', (_, player) => push(player, 'Login_C', { userId: '-3' })],
])('%s ends what goes on by itself', async (_, logIn) => {
  const { world, player } = await playGame({ situations: ['baoJiaGod'] });
  changeForgeSetting(ForgeSetting.quality, 9);
  BaoJiaModule.getInstance().onStartAutoActive();
  await settle(50);
  // A forced step of the guide has paused the digging.
  SettingManager.preAutoDig = true;
  expect(SettingManager.autoActiveBJ).toBe(true);
  await logIn(world, player);
  expect([SettingManager.autoActiveBJ, SettingManager.preAutoDig]).toEqual([false, false]);
});

test.each<[string, (player: Player) => unknown]>([
  ['is put out', player => push(player, 'OfflineEvent', { type: 1 })],
  ['chooses another server', () => ConnectionModule.getInstance().onLogout()],
])('who %s reads of nothing else and hunts no more, also when he comes back to the page', async (_, leave) => {
  const { player } = await playGame();
  GodStoneModule.getInstance().onStartAutoDig();
  openWindow(FunctionUIConst.UI_QunXianHuiMain);
  await settle(1000);
  const notices: string[] = [];
  // Notices are gathered only from here on, so whatever was told while the hunt and the window
  // started does not count.
  useNotice(text => notices.push(text));
  await leave(player);
  // Called by hand, this takes the path of a page that is hidden for six seconds and then seen
  // again. The return dispatches SOCKET_RECONNECT, which must bring neither a notice nor the hunt
  // back.
  const page = new StageVisibility();
  page.onStageVisible(false);
  await settle(6000);
  page.onStageVisible(true);
  await settle(1000);
  expect([notices, GameData.leadRole!.isFight]).toEqual([[], false]);
});

test('no music begins while the player chooses another server', async () => {
  await playGame();
  Object.assign(GameData.mapMode!, { BGM: 'town' });
  startFight();
  // This waits for the land and not for the music, so the logout may come while the tune is still
  // on its way.
  await until(() => LayerManager.fightScene!.sceneBG.mapVect.length, 'the fight');
  ConnectionModule.getInstance().onLogout();
  await settle(500);
  expect(sounds.music).toBe(null);
});

test('who is put out on his way into the scene is not asked to try again', async () => {
  const { world, start } = await prepareGame();
  const { link, players } = world.game;
  // Once the request to enter the scene has been seen, `||=` keeps the link silent whatever is
  // asked next, which holds the player between login and scene.
  link.onRequest = name => (link.silent ||= name === 'EnterScene_S');
  start();
  await until(() => link.silent, 'the entrance');
  // The link must speak again, or the message that puts the player out might not reach him.
  link.silent = false;
  const asked = vi.spyOn(GameGlobal, 'showAlert');
  for (const player of players) player.send('OfflineEvent', { type: 1 });
  await settle(20_000);
  expect(asked).not.toHaveBeenCalled();
});
