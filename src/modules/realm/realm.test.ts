import { beforeEach, expect, test, vi } from 'vitest';
import { useNotice } from '#core/globals';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { click, passTime } from '#engine/headless/headless';
import { enterWorldIn, push } from '#local/headless';
import type { Player } from '#local/Player';
import { MissionModule } from '#modules/mission/MissionModule';
import { MissionStatus } from '#proto';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { ModuleCommand } from '#tables/ModuleCommand';
import { MovieBitmap } from '#ui/animation/MovieBitmap';
import { LayerManager } from '#ui/layers/LayerManager';
import { openWindow, settle, startModules, takeRewards } from '../base/headless';
import { RealmModule } from './RealmModule';
import { RealmStageModule } from './RealmStageModule';

let player: Player;
let notices: string[];

beforeEach(() => {
  startModules();
  notices = [];
  useNotice(text => notices.push(text));
});

const view = () => RealmStageModule.getInstance().moduleUI!;
const breakThroughs = () => player.deeds.total('RoleLevelUp_S');

function heard(event: string) {
  const listener = vi.fn();
  DispatchManager.addEventListener(event, listener, listener);
  return listener;
}

async function open(situation: string): Promise<void> {
  ({ player } = await enterWorldIn([situation], RealmModule, MissionModule));
  await settle();
  const { level, exp } = player.role;
  Object.assign(GameData.roleVO, { level, exp, expLimit: situation === 'realmExpShort' ? exp + 1 : exp });
  openWindow(FunctionUIConst.UI_STAGE);
  await settle();
}

async function claim(): Promise<string[]> {
  click(view().btn_dj);
  const rewards = await takeRewards();
  await settle();
  return rewards;
}

test('the player claims all missions at once, breaks through, and finds the new stage', async () => {
  await open('realmReady');
  const changed = heard(ModuleCommand.ROLE_LEVEL_CHANGE);
  expect([view().txt_level1.text, view().txt_level2.text]).toEqual(['40级', '45级']);
  expect(await claim()).toHaveLength(3);
  expect(view().cards.map(({ grid }) => grid.showGou)).toEqual([true, true, true]);

  click(view().btn_dj);
  click(view().btn_dj);
  await settle(1000);
  expect([GameData.roleVO.stage, player.role.stage, player.role.level, notices]).toEqual([8, 8, 41, []]);
  expect(changed).toHaveBeenCalledOnce();
  expect(LayerManager.subPanel.uiList.at(-1)).toBe(view().duJiePanel.successPanel);

  passTime(10_000);
  expect(LayerManager.subPanel.uiList).toEqual([]);
  openWindow(FunctionUIConst.UI_STAGE);
  await settle();
  expect(view().txt_level1.text).toBe('45级');
});

test.each([
  ['before the reply', 0],
  ['while the role changes', 200],
])('a window that closes %s leaves the new stage and no dialog', async (_, ms) => {
  await open('realmReady');
  await claim();
  click(view().btn_dj);
  if (ms) await settle(ms);
  RealmModule.getInstance().close();
  await settle(1000);
  expect([GameData.roleVO.stage, LayerManager.subPanel.uiList]).toEqual([8, []]);
});

test.each([
  ['realmUnfinished', ModuleCommand.OPEN_WINDOW_BY_ID, FunctionUIConst.UI_STONE_AUTO],
  ['realmExpShort', ModuleCommand.FORCE_START_GUIDE, 1],
])('in %s the button leads out of the window to what is missing', async (situation, event, goal) => {
  await open(situation);
  const led = heard(event);
  click(view().btn_dj);
  await settle();
  expect([led.mock.calls[0]?.[0], view().onStage, breakThroughs()]).toEqual([goal, false, 0]);
});

test('the shine on a full bar runs on while he digs, and goes and comes with the experience', async () => {
  await open('realmReady');
  const shine = view().jdBox.children.find(child => child instanceof MovieBitmap)!;
  const begins = vi.spyOn(shine, 'play');
  const states = [0, -1, 0].map(missing => {
    GameData.roleVO.exp = GameData.roleVO.expLimit + missing;
    DispatchManager.dispatchEventN(ModuleCommand.UPDATE_RESOURCE);
    passTime(400);
    return [shine.visible, begins.mock.calls.length];
  });
  expect(states).toEqual([
    [true, 0],
    [false, 0],
    [true, 1],
  ]);
});

test('a level that is too low is named', async () => {
  await open('realmLevelShort');
  click(view().btn_dj);
  await settle();
  expect([notices, breakThroughs()]).toEqual([['等级达到40级方可突破'], 0]);
});

test('the top stage has no missions, and its own level as cap', async () => {
  await open('realmTop');
  expect([view().box1.visible, view().cards, view().txt_level3.text]).toEqual([false, [], '165级']);
});

test('cards follow their missions, and keep nothing of the ones before', async () => {
  await open('realmReady');
  const mission = (missionId: number) => ({ missionId, status: MissionStatus.ACCEPT, num: 1, maxNum: 0 });
  await push(player, 'RoleLevelMain_C', { lev: 32, mvos: [1, 2, 3, 4].map(mission) });
  const [first, second] = view().cards;
  expect([view().cards.length, view().txt_level2.text]).toEqual([3, '165级']);
  expect([first!.txt_level.text, first!.grid.visible, first!.jd.clip?.width]).toEqual(['', false, 0]);

  await push(player, 'MissionRefresh_C', { vo: [6, 7].map(num => ({ ...mission(2), num, maxNum: 5 })) });
  expect([second!.txt_jd.text, second!.jd.clip?.width]).toEqual(['5/5', second!.jd.width]);
});
