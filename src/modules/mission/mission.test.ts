import { beforeEach, expect, test } from 'vitest';
import { hear } from '#core/headless';
import { Connection } from '#core/net/Connection';
import { ConfigManager } from '#core/resources/ConfigManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { Box, Label } from '#engine';
import { click, open, passTime, until } from '#engine/headless/headless';
import { library } from '#local/content/library';
import { joinWorld, push } from '#local/headless';
import type { MissionVO } from '#proto';
import { ClientConst } from '#tables/ClientConst';
import { Cmd } from '#tables/Cmd';
import { MissionStatus, MissionType } from '#tables/Enumerations';
import { ModuleCommand } from '#tables/ModuleCommand';
import { MovieBitmap } from '#ui/animation/MovieBitmap';
import { startModules } from '../base/headless';
import { MissionData } from './MissionData';
import { MissionModule } from './MissionModule';
import { PreloadConfig } from './PreloadConfig';
import type { TaskBoxView } from './TaskBox';

beforeEach(startModules);

/** The part of the main screen that tells of the mission. */
class Screen extends Box implements TaskBoxView {
  readonly taskBox = this.addChild(new Box());
  readonly txt_taskInfo = this.addChild(new Label());
  readonly txt_taskJd = this.addChild(new Label());
  readonly txt_taskLv = { text: '' };
  readonly giftIcon = { dataSource: undefined as unknown };
  readonly effComplete = this.addChild(new MovieBitmap());

  constructor() {
    super();
    this.taskBox.size(200, 100);
  }
}

const missionOf = (fields: Partial<MissionVO>) => {
  const plain = { missionId: 1, type: MissionType.MAIN, status: MissionStatus.ACCEPT, num: 0, maxNum: 5 };
  return { ...plain, extraData: 0, rewards: [], ...fields };
};

test('the main mission is shown as the server tells it, and a click leads to it', () => {
  const taskKu = [{ id: 1, type: 2, name: '清点行囊', link: '2_7010201', npcText: 7 }];
  ConfigManager.openLibrary(library({ task: [{ id: 1, nextId: 0 }], taskKu }));
  const screen = open(Screen);
  const said: number[] = [];
  MissionModule.getInstance().useTaskBox(screen, task => said.push(task.id));
  const tell = (fields: Partial<MissionVO>) => {
    Connection.getInstance().dispatchEvent(Cmd.MissionRefresh_C, { vo: [missionOf(fields)] });
    return [screen.txt_taskInfo.text, screen.txt_taskJd.text, screen.txt_taskJd.color, screen.effComplete.visible];
  };
  for (let i = 0; i < 2; i++) expect(tell({})).toEqual(['清点行囊', '(0/5)', ClientConst.RED, false]);
  expect(said).toEqual([1]);
  const opened: unknown[] = [];
  DispatchManager.addEventListener(ModuleCommand.OPEN_WINDOW_BY_ID, id => opened.push(id), opened);
  click(screen.taskBox);
  passTime(200);
  expect(opened).toEqual([7_010_201]);
  const complete = { num: 7, status: MissionStatus.COMPLETE };
  expect(tell(complete)).toEqual(['清点行囊', '(5/5)', ClientConst.GREEN, true]);
});

test('a completed mission is handed in, and its rewards come when the server has taken it', async () => {
  const module = MissionModule.getInstance();
  const { player } = await joinWorld();
  const rewards: unknown[] = [];
  DispatchManager.addEventListener(ModuleCommand.OPEN_CONGRATULATE_GET, items => rewards.push(items), rewards);
  player.server.link.delay = 20;
  Connection.getInstance().sendMessage({ mapId: 1 }, Cmd.EnterScene_S);
  const present = () => MissionData.getInstance().getMainMissionVO();
  await until(present, 'the missions');
  const first = present()!;
  await push(player, 'MissionRefresh_C', { vo: [{ missionId: 310_064, status: MissionStatus.ACCEPT }] });
  expect(present()).toBe(first);
  const asked: string[] = [];
  player.server.link.onRequest = name => asked.push(name);
  for (let tap = 0; tap < 3; tap++) module.onMissionDelivery_S(first);
  passTime();
  expect(rewards).toEqual([]);
  await until(() => present() !== first, 'the next mission');
  expect([rewards.length, asked]).toEqual([1, ['MissionDelivery_S']]);
});

test('the rewards of a mission whose confirmation was lost come with the missions of the next login', async () => {
  const { player } = await joinWorld();
  const rewards = hear(ModuleCommand.OPEN_CONGRATULATE_GET);
  const missions = () => MissionData.getInstance().getMainMissionVO();
  const { link } = player.server;
  MissionModule.getInstance();
  Connection.getInstance().sendMessage({ mapId: 1 }, Cmd.EnterScene_S);
  await until(missions, 'the missions');
  const mission = missions()!;
  const asked: string[] = [];
  link.onRequest = name => asked.push(name);
  link.delay = 600_000;
  MissionModule.getInstance().onMissionDelivery_S(mission);
  await until(() => asked.length, 'the request');
  link.delay = 0;
  await push(player, 'MissionList_C', { mvo: [mission] });
  expect(rewards).toEqual([]);
  await push(player, 'MissionList_C', { mvo: [missionOf({ missionId: mission.missionId + 1 })] });
  expect(rewards).toHaveLength(1);
});

test('only what the role needs is loaded early, and once', () => {
  Object.assign(GameData.roleVO, { sex: 1, job: 2 });
  const preloading = [
    { id: 5, path: 'res/a.json' },
    { id: 5, sexjob: 4, path: 'res/b{0}.json', params: '1,,3' },
    { id: 5, sexjob: 3, path: 'res/c.json' },
  ];
  ConfigManager.openLibrary(library({ preloading }));
  const config = PreloadConfig.getInstance();
  expect(config.getTaskLoadList(5)).toEqual(['res/a.json', 'res/b1.json', 'res/b3.json']);
  config.deleteCfgById(5);
  expect([config.getTaskLoadList(5), config.createRolePreLoadRes(0)]).toEqual([undefined, []]);
});
