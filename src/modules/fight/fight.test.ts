import { describe, expect, test, vi } from 'vitest';
import { Connection } from '#core/net/Connection';
import { REPLY_LIMIT } from '#core/net/OpenRequests';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { SettingManager } from '#data/SettingManager';
import { Box, fetchers, stage } from '#engine';
import { click, passTime, takeFaults, until } from '#engine/headless/headless';
import { GameParams } from '#launch/GameParams';
import { showcaseFight } from '#local/features/fight/showcase';
import { monsterFighter, personFighter } from '#local/fights/fighters';
import { simulate } from '#local/fights/simulate';
import { loseSession, playGame, push } from '#local/headless';
import type { Player } from '#local/Player';
import { people } from '#local/people';
import type { World } from '#local/server';
import { openWindow, settle } from '#modules/base/headless';
import { MainUIModule } from '#modules/mainUI/MainUIModule';
import { VictoryModule } from '#modules/victory/VictoryModule';
import type { ResultPanel } from '#modules/victory/view/ResultPanel';
import { WindowManager } from '#modules/window/WindowManager';
import { XiangMoTaModule } from '#modules/xiangMoTa/XiangMoTaModule';
import type { TurnbaseFight_S, UserVO } from '#proto';
import { Cmd } from '#tables/Cmd';
import { RoleType } from '#tables/Enumerations';
import { FunctionUIConst } from '#tables/FunctionUIConst';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { TempletManager } from '#ui/animation/TempletManager';
import { LayerManager } from '#ui/layers/LayerManager';
import type { FaBao } from '#world/actors/FaBao';
import { define } from '#world/magic/headless';
import { MagicManager } from '#world/magic/MagicManager';
import type { BitmapSceneMap } from '#world/map/BitmapSceneMap';
import { idOf, type RecordedFight } from './fighters';
import { closeResult, finishFight } from './headless';
import { suppressionIn } from './suppression';
import { TurnbaseFightModule } from './TurnbaseFightModule';
import { ChangeMapEffect } from './view/ChangeMapEffect';
import type { FightAttributeItem } from './view/FightAttributeItem';
import { Senses } from './view/PassiveTexts';

const { START_FIGHT, START_FIGHT_MUTI, REPLAY_FIGHT, OPEN_VICTORY, CLEAR_FIGHT_SCENE } = ModuleCommand;
const raise = DispatchManager.dispatchEventN;
const MODE = 90;
const LONG = 60_000;

const fights = () => TurnbaseFightModule.getInstance();
const frame = () => fights().moduleUI!;
const treasures = () => (LayerManager.fightScene!.sceneBG as BitmapSceneMap).fabaoLayer.children as FaBao[];

function heard(...names: string[]): string[] {
  const log: string[] = [];
  for (const name of names) DispatchManager.addEventListener(name, () => log.push(name), log);
  return log;
}

async function playUntil(condition: () => unknown): Promise<void> {
  for (let passed = 0; passed < LONG && !condition(); passed += 50) await settle(50);
  expect(condition()).toBeTruthy();
}

/** A fight that nobody wins in its rounds. */
function stalemate(player: Player, rounds = 9, opponent = monsterFighter(player, 2001)): RecordedFight {
  const targets = { ...opponent, attributes: { hpMax: 1e9 } };
  const attackers = { ...personFighter(player), anqi: [], heroSkill: undefined, plist: [] };
  const { record } = simulate({ attackers, targets, rounds, seed: 1 }, player.server.protocol);
  return { voList: [record], rewards: { functionId: MODE } };
}

/** A blow by which the role fells a bear, and a recording of such blows. */
const blowOn = (targetId = 'bear', skillId = 3011) => ({
  attackerId: GameData.roleUUID,
  skillId,
  actions: [{ targetId, changeValue: '-9', hp: { hp: { value: '0' } } }],
});

function recordingOf(player: Player, hurtList: readonly object[]): object {
  const { pos, data } = stalemate(player, 1).voList![0]!.attackers![0]!;
  const attackers = [{ type: 'user', pos, data: Buffer.from(data as Uint8Array).toString('base64') }];
  const targets = [{ type: 2, pos, data: { id: 'bear', templateId: 2001, hp: { value: '9', valueLimit: '9' } } }];
  return { isVideo: 1, voList: [{ attackers, targets, voList: [{ hurtList }] }] };
}

function expectMainScene(): void {
  const shown = [LayerManager.scene!.visible, LayerManager.fix.visible];
  const left = [GlobalFlags.isTurnFight, fights().isPop, ChangeMapEffect.instance.onStage, frame().zhenya.onStage];
  expect([shown, left]).toEqual([
    [true, true],
    [false, false, false, false],
  ]);
  expect([GameData.fightSceneVO.playerDic.size, treasures().length]).toEqual([0, 0]);
  expect(GameData.mainSceneVO.playerDic.get(GameData.roleUUID!)).toBe(GameData.roleVO);
}

test('the refusal of an earlier request frees no second fight', async () => {
  const { world } = await playGame();
  const link = Connection.getInstance();
  world.game.link.silent = true;
  link.sendMessage({}, Cmd.BackpackList_S);
  const send = vi.spyOn(link, 'sendMessage');
  raise(START_FIGHT, MODE, 1, 15);
  link.dispatchEvent(Cmd.Exception_C, { code: 1, message: '' });
  raise(START_FIGHT, MODE, 1, 15);
  expect(send).toHaveBeenCalledOnce();
});

test('a request is sent once, until it is answered, refused or given up', async () => {
  const { world, player } = await playGame();
  const asked: string[] = [];
  world.game.link.onRequest = (name, request) => {
    if (!name.startsWith('Turnbase')) return;
    const { uid, args } = request as TurnbaseFight_S;
    asked.push(`${name} ${uid} ${args}`);
    if (uid === 'refused') player.refuse('不可挑战');
  };
  raise(START_FIGHT, MODE, 'refused', 10, 0);
  raise(START_FIGHT_MUTI, MODE, 'dropped', 11);
  await settle(100);
  raise(START_FIGHT_MUTI, MODE, 7, 12, 2);
  await settle(100);
  raise(START_FIGHT, MODE, 'while it plays', 13);
  await finishFight();
  expect(asked).toEqual(['TurnbaseFight_S refused 1', 'TurnbaseMultiFight_S 7 2']);
  expect(frame().fontHuihe.text).toBe('第1/12回合');

  world.game.link.silent = true;
  // Nobody gives the silent link up.
  GameParams.debug = 2;
  const send = vi.spyOn(Connection.getInstance(), 'sendMessage');
  for (const ms of [REPLY_LIMIT - 100, 200, 0]) {
    raise(START_FIGHT, MODE, 1, 15);
    passTime(ms);
  }
  expect(send.mock.calls.filter(([, cmd]) => cmd === Cmd.TurnbaseFight_S)).toHaveLength(2);
});

test.each([1, 2])('three battles with everything play to one result, at speed %i', async speed => {
  const { player } = await playGame();
  Object.assign(SettingManager, { playSpeed: speed, fightDetail: true });
  const events = heard(CLEAR_FIGHT_SCENE, OPEN_VICTORY, ModuleCommand.TURN_FIGHT_CHANGE);
  const deaths = heard(ModuleCommand.ROLE_DEAD_EVENT);
  const manager = MagicManager.getInstance();
  const play = manager.toResponseAttack.bind(manager);
  const blows: { skillId: number; text: string; x: number }[] = [];
  vi.spyOn(manager, 'toResponseAttack').mockImplementation((use, caster, skill, scene) => {
    const text = `${use.ownerId} > ${use.targetUUId} ${use.attackHurts![0]!.changeHp}`;
    if (caster.onFightMap) blows.push({ skillId: use.skillId, text, x: caster.pixx });
    play(use, caster, skill, scene);
  });
  await push(player, 'TurnbaseMultiFight_C', showcaseFight(player));
  await playUntil(() => blows.length);
  const [own, rival] = [GameData.roleUUID, '20002'];
  const bar = frame().addChild(Object.assign(new Box(), { name: 'bloodBar' }));
  expect(frame().lblJXPlayer.text).toContain('云中客');
  expect(treasures().map(({ x }) => x - 130)).toEqual([50, -60, 160, 410]);

  await playUntil(() => treasures()[0]!.fbBing.parent);
  expect(treasures().map(({ fbBing }) => !!fbBing.parent)).toEqual([true, true, true, false]);
  expect(frame().leftRecList.array).toMatchObject([{ key: 'fangYu', value: -800 }]);
  await playUntil(() => frame().skillBg.visible);
  const fallen = GameData.fightSceneVO.playerDic.get(rival)!;
  expect([fallen.hp, fallen.remainBlood, deaths.length]).toEqual([0, 18_000, 0]);

  const { attackersData, targetData, reward, showType } = await finishFight({ played: true });
  expect(blows.slice(0, 12).map(({ text }) => text)).toEqual([
    `a1105_${own} > ${rival} -1500`,
    `a1103_${rival} > ${own} -1200`,
    `${own} > ${rival} -8200`,
    `${own} > ${rival} -15400`,
    `${rival} > ${own} -7900`,
    `${own}-hero0 > ${rival} -2100`,
    `${rival} > ${own} -9100`,
    `${rival}-hero0 > ${own} -1900`,
    `${own} > ${rival} -30200`,
    `${rival} > ${rival} 18000`,
    `${rival} > ${own} -8800`,
    `${own} > ${rival} -18000`,
  ]);
  expect([0, 1, 8].map(index => blows[index]!.skillId)).toEqual([4005, 4003, 9004]);
  expect(blows[3]).toMatchObject({ skillId: blows[2]!.skillId, x: blows[2]!.x });
  expect([deaths.length, showType, reward!.length, bar.parent]).toEqual([6, 1, 4, null]);
  expect([attackersData!.map(idOf), targetData![0]!.data]).toMatchObject([[own], { templateId: 2002 }]);
  await closeResult();
  const { TURN_FIGHT_CHANGE: change } = ModuleCommand;
  expect(events).toEqual([change, CLEAR_FIGHT_SCENE, CLEAR_FIGHT_SCENE, OPEN_VICTORY, change]);
  expectMainScene();
});

test('the skip is locked for some rounds, and nothing of the battle goes on after it', async () => {
  const { player } = await playGame();
  const results = heard(OPEN_VICTORY);
  raise(REPLAY_FIGHT, stalemate(player));
  await playUntil(() => ChangeMapEffect.instance.onStage);
  expect(frame().visible, 'the frame waits behind the doors').toBe(false);
  expect(LayerManager.removeWindowLayerTopHandler()).toBe(false);
  await playUntil(() => frame().lblClose.text === '1回合后可跳过战斗');
  click(frame().lblClose);
  await playUntil(() => frame().lblClose.text === '点击此处跳过战斗');
  expect([results.length, frame().fontHuihe.text]).toEqual([0, '第5/15回合']);
  click(frame().lblClose);
  await settle(5000);
  expect([results.length, frame().fontHuihe.text, frame().lblClose.text]).toEqual([1, '第5/15回合', '']);
  expect(VictoryModule.getInstance().isPop).toBe(true);
});

test('the banner of the higher rank goes with a battle that is skipped', async () => {
  const { player } = await playGame();
  raise(REPLAY_FIGHT, stalemate(player, 9, personFighter(player, people[0])));
  await playUntil(() => fights().isPop && frame().zhenya.onStage && frame().zhenya.visible);
  fights().showResult();
  expect([frame().zhenya.onStage, fights().isPop]).toEqual([false, true]);
});

test('a fight stands in the middle of a wide stage, and stays there when a tablet is turned', async () => {
  const { player } = await playGame();
  const left = () => [frame(), LayerManager.fightScene!, frame().zhenya].map(node => node.toStage({ x: 0, y: 0 }).x);
  stage.resize(960, 1280);
  raise(REPLAY_FIGHT, stalemate(player, 9, personFighter(player, people[0])));
  await playUntil(() => fights().isPop && frame().zhenya.onStage && frame().zhenya.visible);
  expect(left()).toEqual([120, 120, 120]);
  stage.resize(1020, 1280);
  expect([left(), LayerManager.fightScene!.y]).toEqual([[150, 150, 150], 0]);
});

test('a fight that comes while another shows takes its place, and a closed one is over at any moment', async () => {
  const { player } = await playGame();
  const results = heard(OPEN_VICTORY);
  for (const ms of [200, 900, 2500]) {
    await push(player, 'TurnbaseMultiFight_C', showcaseFight(player));
    await settle(ms);
  }
  raise(REPLAY_FIGHT, stalemate(player, 2));
  expect((await finishFight({ played: true })).functionId).toBe(MODE);
  await closeResult();
  for (const ms of [100, 700, 2500]) {
    await push(player, 'TurnbaseMultiFight_C', showcaseFight(player));
    await settle(ms);
    LayerManager.removeAllWindowLayerHandler();
    await settle(3000);
    expectMainScene();
  }
  expect(results).toHaveLength(1);
});

interface Telling {
  readonly comes: (isThere: boolean) => void;
  readonly world: World;
}

test.each<[string, (file: Telling) => unknown]>([
  ['has closed its doors', ({ comes }) => comes(true)],
  ['has failed to load', ({ comes }) => comes(false)],
  [
    'goes on behind a lost link',
    async ({ comes, world }) => {
      world.game.link.drop();
      await until(() => !Connection.getInstance().connected, 'the cut');
      comes(true);
    },
  ],
])('nothing tells how a fight ends before it %s, and then all is told', async (_, goOn) => {
  const { world } = await playGame({ situations: ['fightsWon'] });
  openWindow(FunctionUIConst.UI_XIANG_MO_TA);
  await settle();
  const tower = XiangMoTaModule.getInstance().moduleUI!.panelView;
  const told = () => [tower.txt_floor.text, MainUIModule.getInstance().moduleUI!.txt_gold.text];
  const [stage, purse] = told();
  const { bytes } = fetchers;
  let comes!: (isThere: boolean) => void;
  const hasCome = new Promise<boolean>(resolve => (comes = resolve));
  fetchers.bytes = async (url, request) => {
    if (url.includes('fightUI') && !(await hasCome)) throw new Error('lost');
    return bytes(url, request);
  };

  click(tower.btn_fight);
  await until(() => fights().isLoading, 'the fight');
  passTime(1000);
  expect(told()).toEqual([stage, purse]);
  await goOn({ comes, world });
  await finishFight();
  expect(told()).toEqual(['第2层 第3关', '500.12万']);
  expect((VictoryModule.getInstance().moduleUI as ResultPanel).btnAttr.displayed).toBe(true);
});

test.each(['before', 'after'])(
  'a fight whose files come just %s a new login is over with its session',
  async moment => {
    const { world } = await playGame();
    const { bytes } = fetchers;
    let comes = () => {};
    const hasCome = new Promise<void>(resolve => (comes = resolve));
    fetchers.bytes = async (url, request) => {
      if (url.includes('fightUI')) await hasCome;
      return bytes(url, request);
    };
    raise(START_FIGHT, MODE, 1, 15);
    await until(() => fights().isLoading, 'the fight');
    if (moment === 'before') comes();
    await loseSession(world);
    comes();
    await settle(2000);
    expect([GlobalFlags.isTurnFight, fights().isPop, GameData.fightSceneVO.playerDic.size]).toEqual([false, false, 0]);
    raise(START_FIGHT, MODE, 1, 15);
    await finishFight();
    await loseSession(world);
    await settle();
    expect(VictoryModule.getInstance().isPop).toBe(false);
    expectMainScene();
  },
);

test('a guide that clears the screen leaves the fight to its result', async () => {
  const { player } = await playGame();
  await push(player, 'TurnbaseMultiFight_C', showcaseFight(player));
  await playUntil(() => GlobalFlags.isTurnFight);
  WindowManager.getInstance().removeOtherWindow([1]);
  expect((await finishFight()).showType).toBe(1);
});

test('a fight is played to its result although every skeleton is lost', async () => {
  const { player } = await playGame();
  const { bytes } = fetchers;
  fetchers.bytes = (url, request) => (url.includes('.skel') ? Promise.reject(new Error('lost')) : bytes(url, request));
  TempletManager.instance.clearAll();
  await push(player, 'TurnbaseMultiFight_C', showcaseFight(player));
  await finishFight({ played: true });
  await closeResult();
  expectMainScene();
});

test.each<[string, (fight: RecordedFight) => RecordedFight, number]>([
  ['its mode skips it', fight => (GlobalFlags.skipFight[MODE] = 1) && fight, 1],
  ['it has no rounds', fight => ({ ...fight, voList: [{ ...fight.voList![0], voList: [] }] }), 1],
  ['it has no battles', ({ rewards }) => ({ rewards }), 0],
])('a fight has its result at once when %s', async (_, change, fighters) => {
  const { player } = await playGame();
  const result = finishFight({ played: true });
  raise(REPLAY_FIGHT, change(stalemate(player)));
  const { targetData, showType } = await result;
  expect([targetData!.map(({ data }) => data.level), showType]).toEqual([Array(fighters).fill(15), 2]);
  expect(fights().moduleUI).toBeUndefined();
});

test('a recording plays its own skills at speed 1, again and again, and has no result', async () => {
  const { player } = await playGame();
  const results = heard(OPEN_VICTORY);
  const { calls } = vi.spyOn(MagicManager.getInstance(), 'toResponseAttack').mock;
  SettingManager.playSpeed = 2;
  raise(REPLAY_FIGHT, recordingOf(player, [{ attackerId: 'nobody' }, blowOn(), blowOn('nobody'), blowOn()]));
  for (const again of [true, false]) {
    await playUntil(() => GameData.fightSceneVO.playerDic.get('bear')?.hp === 9);
    expect([SettingManager.getTime(100), GameData.fightSceneVO.beiSpeed, SettingManager.playSpeed]).toEqual([
      100, 2, 2,
    ]);
    await playUntil(() => !fights().isPop);
    if (again) raise(REPLAY_FIGHT);
  }
  const skills = calls.filter(([, , , scene]) => scene === LayerManager.fightScene).map(([, , skill]) => skill.id);
  expect([skills, results, SettingManager.getTime(100)]).toEqual([[3011, 3011, 3011, 3011], [], 50]);
});

test.each([
  ['a blow', 'magicType="0" demageStartType="3"', ''],
  ['a flash', 'magicType="8" demageStartType="2"', '<special teleportType="2" moveTime="300"/>'],
])('%s whose definition has no moment for the damage does not hold the fight up', async (_, attributes, inside) => {
  const { player } = await playGame();
  define(`<magic skillId="880000" runId="1" ${attributes}><action actionType="3" actionIds="0" speed="1"/>${inside}</magic>`);
  raise(REPLAY_FIGHT, recordingOf(player, [blowOn('bear', 880_000)]));
  const bear = () => GameData.fightSceneVO.playerDic.get('bear');
  await playUntil(bear);
  await settle(6000);
  expect([bear(), fights().isPop]).toEqual([undefined, false]);
});

/** Three bears, and what befalls them. */
const bearsIn = (player: Player, ...hurtList: object[]): object => {
  const recording = recordingOf(player, hurtList) as { voList: { targets: { data: object }[] }[] };
  const [{ targets }] = recording.voList as [{ targets: { data: object }[] }];
  const [bear] = targets as [{ data: object }];
  targets.push(...['second', 'third'].map(id => ({ ...bear, data: { ...bear.data, id } })));
  return recording;
};
const struck = (targetId: string, value = '0') => ({ targetId, changeValue: '-9', hp: { hp: { value } } });
const blow = (...actions: object[]) => ({ ...blowOn(), actions });

test.each<[string, object[]]>([
  ['a blow that is aimed at the fallen first', [blowOn(), blow(struck('bear'), struck('second')), blowOn('third')]],
  ['a blow at the fallen alone', [blowOn(), blowOn(), blow(struck('second'), struck('third'))]],
  [
    'a blow of somebody who is not there',
    [{ ...blowOn(), attackerId: 'nobody' }, blow(struck('second'), struck('third'))],
  ],
  [
    'a death beside the target',
    [blow({ ...struck('bear'), showVos: [{ type: 1, ...struck('second') }] }), blowOn('third')],
  ],
  [
    'a death by a side effect',
    [
      { ...blowOn(), attackAction: [{ type: 1, targetId: 'second', changeValue: '-9', hpVO: { hp: { value: '0' } } }] },
      blowOn('third'),
    ],
  ],
  [
    'a monster that dies of its own blow',
    [
      { ...blow(struck('bear')), attackerId: 'bear', hpVO: { hp: { value: '0' } } },
      blow(struck('second'), struck('third')),
    ],
  ],
])('%s leaves nobody standing, and does not hold the fight up', async (_, hurts) => {
  const { player } = await playGame();
  raise(REPLAY_FIGHT, bearsIn(player, ...hurts));
  const bears = () => ['bear', 'second', 'third'].filter(id => GameData.fightSceneVO.playerDic.has(id));
  await playUntil(() => bears().length === 3);
  for (let passed = 0; passed < 12_000 && bears().length; passed += 100) await settle(100);
  expect([bears(), takeFaults()]).toEqual([[], []]);
});

test('an attack that never ends is reported, and the fight goes on', async () => {
  const { player } = await playGame();
  vi.spyOn(MagicManager.getInstance(), 'toResponseAttack').mockImplementation(() => {});
  raise(REPLAY_FIGHT, stalemate(player, 1));
  await settle(3000);
  passTime(62_000);
  expect(takeFaults()).toEqual(
    [0, 1].map(() => expect.objectContaining({ message: expect.stringMatching(/not ended/) })),
  );
  expect(fights().delayCloseRound).toBe(-1);
});

test('the higher merit suppresses, by its level and its place', async () => {
  await playGame();
  const side = ([jxScore, jxRanking = 0]: number[]) => [
    { type: RoleType.user, data: { nickName: `${jxScore}`, jxScore, jxRanking } as UserVO },
  ];
  const between = (left: number[], right: number[]) =>
    suppressionIn({ attackers: side(left), targets: side(right) } as never);
  expect([between([0], [0]), between([700], [700])]).toEqual([undefined, undefined]);
  expect(between([0], [1200])).toMatchObject({ text: '1200 军功等级4级', percent: '5%', ranking: 0, rankId: 2 });
  expect(between([340, 2], [100, 1])).toMatchObject({ text: '340 军功等级2级', percent: '15%', ranking: 2 });
});

describe('the frame', () => {
  async function openFrame() {
    const { player } = await playGame();
    raise(REPLAY_FIGHT, stalemate(player));
    await playUntil(() => fights().moduleUI?.imgStartBg.visible);
    return frame();
  }

  test('shows by how much an attribute has changed, and drops those that are gone', async () => {
    const view = await openFrame();
    const show = (key: string, ...values: number[]) => {
      view.showAttributeVOs(
        values.map(value => ({ key, value })),
        false,
      );
      passTime(50);
    };
    show('gongJi', 100);
    show('gongJi', 200, 50);
    const { txtValue, txtChange } = view.rightAddList.cellAt(0) as FightAttributeItem;
    expect([txtValue.text, txtChange.text]).toEqual(['+100', '+150']);
    passTime(600);
    expect([txtValue.text, txtChange.visible]).toEqual(['+250', false]);
    show('fangYu', -30);
    expect([view.rightAddList.array.length, view.rightRecList.cellAt(0)!.txtValue.text]).toEqual([0, '-30']);
    show('gongJi', 70);
    expect([txtValue.text, txtChange.visible]).toEqual(['+70', false]);
    const inCell = [128_880, 1_288_800, 1_288_800_000].map(value => {
      show('gongJi');
      show('gongJi', value);
      const label = (view.rightAddList.cellAt(0) as FightAttributeItem).txtValue;
      return [label.text, label.width * label.scaleX <= 77.1];
    });
    expect(inCell).toEqual([
      ['+128880', true],
      ['+128万', true],
      ['+12亿', true],
    ]);
    show('gongJi');
    expect(view.rightAddList.array).toEqual([]);
  });

  test('lets passive skills wait for their turn', async () => {
    const view = await openFrame();
    const onLine = () =>
      view.children.flatMap(child => ('innerHTML' in child && child.y === 1217 ? child.innerHTML : []));
    for (const text of ['一', '二', '三']) view.showPassiveSkill(text, true, Senses.gain);
    const seen = [700, 800, 800, 1500, 700].map(ms => {
      passTime(ms);
      return onLine().join();
    });
    expect(seen).toEqual(['一', '二', '三', '三', '']);
  });

  test('switches the speed of all who fight, and keeps it', async () => {
    const view = await openFrame();
    click(view.btnSpeed);
    const actor = LayerManager.fightScene!.sceneBG.allMapThing.get(GameData.roleUUID!)!;
    expect(actor).toMatchObject({ animal: { playSpeed: 4 } });
    expect([view.btnSpeed.skin, SettingManager.getInst().getData('speed')]).toEqual(['sceneRes/img_speed2.png', 2]);
  });
});
