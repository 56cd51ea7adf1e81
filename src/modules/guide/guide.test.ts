import { beforeEach, describe, expect, test, vi } from 'vitest';
import { Connection } from '#core/net/Connection';
import { ConfigManager } from '#core/resources/ConfigManager';
import { DispatchManager } from '#core/schedule/DispatchManager';
import { GameData } from '#data/GameData';
import { GuideID } from '#data/progress/GuideID';
import { SettingManager } from '#data/SettingManager';
import { Box, Button, Dialog, type DisplayNode, fetchers, List, Panel, View } from '#engine';
import { click, passTime, until } from '#engine/headless/headless';
import { library } from '#local/content/library';
import { finishedStepsOf } from '#local/features/guide/guide';
import { loseSession, playGame } from '#local/headless';
import { alerts, settle, startModules } from '#modules/base/headless';
import { ConnectionModule } from '#modules/connection/ConnectionModule';
import { NpcTalkPanel } from '#modules/mainUI/view/NpcTalkPanel';
import { ReportManager } from '#modules/report/ReportManager';
import { WindowManager } from '#modules/window/WindowManager';
import { Cmd } from '#tables/Cmd';
import { MissionStatus, MissionType } from '#tables/Enumerations';
import { GlobalFlags } from '#tables/GlobalFlags';
import { ModuleCommand } from '#tables/ModuleCommand';
import { LayerManager } from '#ui/layers/LayerManager';
import { Alert } from '#ui/messages/Alert';
import { GuideConfig } from './GuideConfig';
import { GuideManager } from './GuideManager';
import { GuideModule } from './GuideModule';
import { GuideStepType } from './GuideStepVO';
import { GuideTriggerType as Trigger } from './GuideTriggerType';
import { registerWhile } from './registerWhile';
import { GuideView } from './view/GuideView';

const { AUTOMATIC, FORCED, OPTIONAL } = GuideStepType;
const raise = DispatchManager.dispatchEventN;
const manager = () => GuideManager.getInstance();
const shownAlert = () => alerts()[0];
const pointedAt = (key = 0) => (GuideView.getInstance(key).displayed ? GuideView.getInstance(key).targetUI : undefined);

describe('with guides of its own', () => {
  /** What the server was told, each "guide=step". */
  let told: string[];
  let a: Button;
  let b: Button;
  let other: Button;

  function control<Node extends DisplayNode>(id: number, node: Node, parent: DisplayNode = LayerManager.fix): Node {
    GuideID.regiestUI(id, parent.addChild(node.size(80, 40).move(id * 100, 100)));
    return node;
  }

  const windowOn = (layer: DisplayNode, _param = 0) =>
    layer.addChild(Object.assign(new Dialog().size(600, 300).move(0, 600), { _param }));

  /** Step n points at the control n. */
  function load(guide: object[], steps: Record<number, object> = {}, { guide2Pc = [{}], finished = [''] } = {}): void {
    const guideStep = [1, 2, 3, 4].map(step => ({ step, control: step, text: '点这里', ...steps[step] }));
    ConfigManager.openLibrary(library({ guide, guide2Pc, guideStep, task: [], plotTalk: [], systemUI: [] }));
    manager().finishGuide = finished.filter(Boolean);
    GuideConfig.getInstance().initXML();
    passTime(50);
  }

  /** Starts a guide that comes only once. */
  function play(steps: string, rows: Record<number, object> = {}, more = {}): void {
    load([{ id: 9, text: '入门', type: Trigger.FUNCTION_OPEN, steps, ...more }], rows);
    GuideID.trigger(9);
    passTime(100);
  }

  function follow(...controls: DisplayNode[]): void {
    for (const one of controls) {
      expect(pointedAt()).toBe(one);
      click(one);
      passTime(100);
    }
  }

  function hearServer(): void {
    vi.spyOn(Connection.getInstance(), 'connected', 'get').mockReturnValue(true);
    Connection.getInstance().dispatchEvent(Cmd.Idle_C, { time: '0' });
  }

  beforeEach(() => {
    startModules();
    told = [];
    vi.spyOn(Connection.getInstance(), 'sendMessage').mockImplementation((message, cmd) => {
      if (cmd !== Cmd.Idle_S) told.push(Object.values(message as object).join('='));
    });
    Object.assign(GameData.roleVO, { level: 3, isEnterScene: true });
    WindowManager.getInstance();
    GuideModule.getInstance();
    [a, b, other] = [control(1, new Button()), control(2, new Button()), control(5, new Button())];
  });

  const mission = (status: number) => () =>
    raise(ModuleCommand.MISSION_REFRESH_EVENT, { type: MissionType.MAIN, missionId: 77, status });

  test.each([
    ['an accepted mission', Trigger.ACCEPT_MISSION, mission(MissionStatus.ACCEPT), true],
    ['a completed mission', Trigger.UNDELIVERY_MISSION, mission(MissionStatus.COMPLETE), true],
    ['an open function', Trigger.FUNCTION_OPEN, () => raise(ModuleCommand.FUNCTION_OPEN, [5, 77]), true],
    ['a control in sight', Trigger.ADD_TO_STAGE, () => (a.visible = true) && passTime(600), true],
    ['a request', Trigger.HANDLE, () => GuideID.trigger(9), false],
    ['idling', Trigger.STATIC_HANDLE, () => passTime(4000), false],
  ])('%s starts a guide', (_, type, happen, comesOnce) => {
    a.visible = type !== Trigger.ADD_TO_STAGE;
    load([{ id: 9, type, parameter: 77, steps: '1,2' }]);
    passTime(1000);
    expect(pointedAt()).toBeUndefined();
    happen();
    passTime(100);
    follow(a, b);
    expect(pointedAt()).toBeUndefined();
    expect(told).toEqual(comesOnce ? ['9=1', '9=2'] : []);

    happen();
    passTime(100);
    expect(pointedAt()).toBe(comesOnce ? undefined : a);
    GuideID.trigger(9);
    passTime(100);
    follow(a, b);
  });

  test('who begins to dig just before the hint for idle players comes is left alone', () => {
    load([{ id: 9, type: Trigger.STATIC_HANDLE, parameter: 77, steps: '1' }], { 1: { type: FORCED } });
    for (let frame = 0; frame < 300 && !manager().isBusy; frame++) passTime();
    GlobalFlags.diging = true;
    passTime(2000);
    expect([pointedAt(), manager().forcedStep]).toEqual([undefined, undefined]);
    GlobalFlags.diging = false;
    passTime(4000);
    expect(pointedAt()).toBe(a);
  });

  test('goes on behind what the server knows as finished, and chains guides by their last step', () => {
    const guides = [
      { id: 7, type: Trigger.ADD_TO_STAGE, steps: '4' },
      { id: 8, type: Trigger.ADD_TO_STAGE, steps: '3,1' },
      { id: 9, type: Trigger.FINISH_STEP, parameter: 1, steps: '2' },
    ];
    load(guides, {}, { finished: ['7=4', '8=3'] });
    passTime(700);
    follow(a, b);
    expect(told).toEqual(['8=1', '9=2']);
    expect(GuideConfig.getInstance().getGuideById(7)).toBeUndefined();

    manager().resetClear();
    passTime(700);
    expect(manager().currStepVO?.step).toBe(3);
  });

  test('second guides do not start by themselves after a login', () => {
    const type = Trigger.ADD_TO_STAGE;
    load([{ id: 9, type, steps: '1' }], {}, { guide2Pc: [{ id: 1001, type, steps: '2' }] });
    manager().finishGuide = [];
    passTime(1300);
    expect([pointedAt(), told]).toEqual([a, []]);
  });

  test('a guide goes together with the first later one that repeats its steps', () => {
    load([1, 2, 3].map(id => ({ id, type: Trigger.HANDLE, steps: '1' })));
    GuideConfig.getInstance().delGuideGroup(1);
    expect([...GuideConfig.getInstance().guideConfigDic.keys()]).toEqual([3]);
  });

  test('of the missions during the entrance only the last one counts', () => {
    load([Trigger.ACCEPT_MISSION, Trigger.UNDELIVERY_MISSION].map(id => ({ id, type: id, parameter: 77, steps: id })));
    GlobalFlags.createEffectEnd = false;
    mission(MissionStatus.ACCEPT)();
    mission(MissionStatus.COMPLETE)();
    passTime(500);
    expect(pointedAt()).toBeUndefined();
    GlobalFlags.createEffectEnd = true;
    passTime(400);
    expect([pointedAt(), told]).toEqual([b, []]);
  });

  test('a request does not cut a tutorial off; an event does, and its last step counts as finished', () => {
    const guides = [
      { id: 7, type: Trigger.HANDLE, steps: '4' },
      { id: 8, type: Trigger.FUNCTION_OPEN, parameter: 80, steps: '1,3' },
      { id: 9, type: Trigger.FUNCTION_OPEN, parameter: 90, steps: '2' },
    ];
    load(guides);
    raise(ModuleCommand.FUNCTION_OPEN, [80]);
    passTime(100);
    GuideID.trigger(7);
    passTime(100);
    expect(pointedAt()).toBe(a);
    raise(ModuleCommand.FUNCTION_OPEN, [90]);
    passTime(100);
    click(a);
    expect([pointedAt(), told]).toEqual([b, ['8=3']]);
  });

  test('a forced step follows the talk, closes other windows, takes all other clicks and lets the digging go on', () => {
    const reported = vi.spyOn(ReportManager, 'event');
    const digs = vi.fn();
    DispatchManager.addEventListener(ModuleCommand.AUTO_DIG_START, digs, {});
    const [kept, closed] = [11, 12].map(id => windowOn(LayerManager.subPanel, id));
    const own = windowOn(LayerManager.subPanel, 13);
    const inside = control(3, new Button(), own);
    play('3', { 3: { type: FORCED, extraClose: '11', focusing: 1 } }, { npcText: '1' });
    SettingManager.preAutoDig = true;
    expect([pointedAt(), closed?.onStage]).toEqual([undefined, true]);

    click(NpcTalkPanel.getInstance());
    passTime(1400);
    expect([own, kept, closed].map(window => window?.onStage)).toEqual([true, true, false]);
    expect(() => click(control(4, new Button(), own))).toThrow('focusSpr');
    follow(inside);
    expect([GuideView.getInstance().focusSpr.onStage, SettingManager.preAutoDig]).toEqual([false, false]);
    expect(digs).toHaveBeenCalledOnce();
    const timed = { guide_name: '入门', guide_steps: 3, total_guide_steps: 1 };
    expect(reported.mock.calls).toMatchObject([
      ['guide_step_finish', { ...timed, duration: 0 }],
      ['guide_step_finish', timed],
    ]);
  });

  const alertOnButtons = () => Alert.show('再会', { position: { x: 0, y: 0 } });
  const closeAlert = () => click(shownAlert()!.btnClose);

  // What only covers its button will go. Where that takes no press itself, nothing is asked of the player, so he may dig.
  test.each<[string, () => unknown, () => unknown, boolean]>([
    ['its button is away', () => a.removeSelf(), () => LayerManager.fix.addChild(a), false],
    ['its button is replaced', () => a.removeSelf(), () => void (a = control(1, new Button())), false],
    ['its button is disabled', () => (a.disabled = true), () => (a.disabled = false), false],
    [
      'a popup is in front',
      () => windowOn(LayerManager.singlePanel),
      () => LayerManager.singlePanel.removeChildren(),
      true,
    ],
    ['an alert lies on it', alertOnButtons, closeAlert, true],
    ['the server is silent', () => GuideView.close(), hearServer, true],
    ['a window shades it', () => windowOn(LayerManager.subPanel), () => LayerManager.subPanel.removeChildren(), true],
  ])('the mask is off and the step waits while %s', (_, leave, comeBack, goesAway) => {
    play('1', { 1: { type: FORCED } });
    leave();
    passTime(2000);
    expect([GuideView.getInstance().focusSpr.displayed, told]).toEqual([false, []]);
    expect(manager().forcedStep).toBeDefined();
    SettingManager.preAutoDig = true;
    passTime(11_000);
    expect([!!manager().forcedStep, SettingManager.preAutoDig]).toEqual([goesAway, goesAway]);
    comeBack();
    passTime(100);
    expect(() => click(other)).toThrow('focusSpr');
    follow(a);
    expect(told).toEqual(['9=1']);
  });

  test('a forced step scrolls to its control, and holds up nothing while that is out of sight or covered', () => {
    const list = LayerManager.fix.addChild(new Panel().size(600, 300).move(0, 600));
    list.vScrollBarSkin = '';
    const cell = control(3, new Box(), list).move(0, 900);
    const { focusSpr } = GuideView.getInstance();
    play('3', { 3: { type: FORCED, extraClose: '11' } });
    passTime(100);
    expect([pointedAt(), list.vScrollBar.value > 0, list.vScrollBar.touchEnabled]).toEqual([cell, true, false]);

    const cover = new Box().size(600, 2000);
    const hindrances = [() => (list.vScrollBar.value = 0), () => list.addChild(cover)];
    for (const hinder of hindrances) {
      hinder();
      passTime(100);
      expect([focusSpr.displayed, list.vScrollBar.touchEnabled]).toEqual([false, true]);
      const window = windowOn(LayerManager.subPanel, 12);
      passTime(3000);
      expect(window.onStage).toBe(true);
      window.removeSelf();
      list.vScrollBar.value = 900;
    }
    cover.removeSelf();
    passTime(100);
    follow(cell);
  });

  test('the mask of a second guide is off while an alert lies on its control', () => {
    load([{}], { 1: { type: FORCED } }, { guide2Pc: [{ id: 1001, steps: '1' }] });
    GuideID.trigger(1001);
    passTime(100);
    alertOnButtons();
    passTime(100);
    expect(GuideView.getInstance(1001).focusSpr.displayed).toBe(false);
    closeAlert();
    passTime(100);
    expect(() => click(other)).toThrow('focusSpr');
    click(a);
    expect(told).toEqual(['1001=1']);
  });

  test.each([
    ['has come', async () => ({ width: 180, height: 220 })],
    ['is lost', () => Promise.reject(new Error('lost'))],
  ])('the text of a step stands above its control once its ground %s', async (_, answer) => {
    let arrive = () => {};
    const arrival = new Promise<void>(resolve => (arrive = resolve));
    fetchers.image = () => arrival.then(answer);
    play('1');
    const { _contentBg: ground, _contentTxt: text } = GuideView.getInstance();
    expect([ground.visible, text.visible]).toEqual([true, false]);
    arrive();
    await until(() => text.visible, 'the text');
    expect(text.toStage({ x: 0, y: text.height }).y).toBeLessThanOrEqual(a.y);
  });

  test('digging that a step has interrupted goes on when the player turns away from the guide', () => {
    play('1,2', { 2: { type: OPTIONAL } });
    SettingManager.preAutoDig = true;
    follow(a);
    expect(SettingManager.preAutoDig).toBe(true);
    click(other);
    expect(SettingManager.preAutoDig).toBe(false);
  });

  test('tells the control of a step which window the next step needs', () => {
    play('1,2', { 2: { open: '7021401_2' } });
    expect([a, b].map(one => manager().windowBehind(one))).toEqual([[7021401, 2], []]);
  });

  test.each([
    ['a step points', ''],
    ['somebody talks', '1'],
  ])('who is put out while %s reads why and can leave, whatever would start a guide then', (_, npcText) => {
    Alert.parentLayer = LayerManager.top;
    play('1,2', { 1: { type: FORCED, extraClose: '11' } }, { npcText, parameter: 77 });
    ConnectionModule.getInstance().onGameLogout('再会');
    passTime(1500);
    raise(ModuleCommand.FUNCTION_OPEN, [77]);
    passTime(4000);
    const leave = vi.spyOn(ReportManager.getInstance(), 'onLogout').mockReturnValue();
    click(shownAlert()!.yesButton);
    expect(leave).toHaveBeenCalledOnce();
  });

  test.each<[string, object, (cell: Box) => unknown, string[]]>([
    ['it clicks by itself', { type: AUTOMATIC, time: 500 }, () => passTime(500), ['9=3']],
    ['its control goes', { type: FORCED }, cell => (cell.visible = false), ['9=3']],
    ['it is a drag', { drag: 1 }, cell => cell.raise('press'), ['9=3']],
    ['its time is over', { closingTime: 500 }, () => passTime(500), []],
    ['the player clicks elsewhere', { type: OPTIONAL }, () => click(other), []],
  ])('arrow and mask go, and its list scrolls again, when %s', (_, row, end, finished) => {
    const list = LayerManager.fix.addChild(new Panel().size(600, 300).move(0, 600));
    const cell = control(3, new Box(), list);
    play('3', { 3: row });
    expect([pointedAt(), list.vScrollBar.touchEnabled]).toEqual([cell, false]);
    end(cell);
    passTime(100);
    const { onStage, focusSpr } = GuideView.getInstance();
    expect([onStage, focusSpr.onStage, list.vScrollBar.touchEnabled, told]).toEqual([false, false, true, finished]);
  });

  test('the arrow follows an entry of a list to the cell that shows it, and waits while none does', () => {
    class Row extends View {
      readonly go = this.addChild(new Button().size(80, 40));
    }
    const list = LayerManager.fix.addChild(new List<Row>().size(600, 300).move(0, 600));
    list.cell = Row;
    list.renderHandler = row => registerWhile(row.dataSource === 'meant', 3, row.go);
    const show = (...entries: string[]) => {
      list.array = entries;
      passTime(100);
      return pointedAt();
    };
    show('meant', 'other');
    play('3');
    expect([pointedAt(), list.scrollBar.touchEnabled]).toEqual([list.cellAt(0)!.go, false]);
    expect(show('other', 'meant')).toBe(list.cellAt(1)!.go);
    expect([show('other', 'another'), list.scrollBar.touchEnabled]).toEqual([undefined, true]);
    expect(show('meant', 'other')).toBe(list.cellAt(0)!.go);
    expect(told).toEqual([]);
  });

  test('a guide that a new login cuts off goes on after the entrance, unless it is another role', () => {
    play('1,2');
    click(a);
    const logIn = () => {
      raise(ModuleCommand.SESSION_END);
      manager().finishGuide = ['9=1'];
      expect(pointedAt()).toBeUndefined();
      raise(ModuleCommand.Login_Enter_Scene);
      passTime(700);
      return pointedAt();
    };
    expect(logIn()).toBe(b);
    GameData.roleUUID = 'another';
    expect(logIn()).toBeUndefined();
  });

  test('what the server may have missed is told anew at each login, until it knows it', () => {
    play('1,2');
    click(a);
    const logins = [
      () => raise(ModuleCommand.Quick_Login_Enter),
      ...[[], ['9=1'], []].map(known => () => {
        manager().finishGuide = known;
      }),
    ];
    expect(
      logins.map(logIn => {
        told = [];
        logIn();
        return told.length;
      }),
    ).toEqual([1, 1, 0, 0]);
  });

  test('a control that does not come is passed over, and the click before an optional step does not give it up', () => {
    play('3,1,2', { 3: { wait: 1000 }, 2: { type: OPTIONAL } });
    expect(told).toEqual([]);
    passTime(1200);
    follow(a, b);
    expect(told).toEqual(['9=3', '9=1', '9=2']);
  });

  test('a second guide needs its level, counts only as a whole, and gives way to a main one', () => {
    const guide2Pc = [{ id: 1001, steps: '1,2', type1: 1, parameter1: 4, mainstop: 1 }];
    load([{ id: 9, type: Trigger.HANDLE, steps: '3' }], {}, { guide2Pc });
    const main = control(3, new Button());
    const start = () => {
      GuideID.trigger(1001);
      return pointedAt(1001);
    };
    expect(start()).toBeUndefined();
    GameData.roleVO.level = 4;
    expect(start()).toBe(a);
    GuideID.trigger(9);
    passTime(100);
    expect(pointedAt(1001)).toBeUndefined();
    follow(main);

    start();
    click(a);
    b.removeSelf();
    passTime(100);
    expect([pointedAt(1001), told]).toEqual([undefined, []]);

    LayerManager.fix.addChild(b);
    start();
    for (const one of [a, b]) click(one);
    expect([start(), told]).toEqual([undefined, ['1001=1', '1001=2']]);
  });
});

test('in the game a grown role is left alone', async () => {
  await playGame();
  await settle(4500);
  expect(manager().currGuideVO).toBeUndefined();
});

test('the local world remembers the steps of a new role', async () => {
  const { player } = await playGame({ situations: ['newRole'] });
  await settle(3000);
  NpcTalkPanel.getInstance().forceStop();
  await settle();
  const { gid, step } = manager().currStepVO!;
  click(pointedAt()!);
  await settle();
  expect([...finishedStepsOf(player)]).toEqual([`${gid}=${step}`]);
});

test.each([
  ['its talk', true],
  ['its first step', false],
])('a guide that a new login cuts off at %s comes again with its mission', async (_, talks) => {
  const { world, player } = await playGame({ situations: ['newRole'] });
  await settle(3000);
  const guide = manager().currGuideVO;
  const talk = NpcTalkPanel.getInstance();
  if (!talks) talk.forceStop();
  await settle();
  expect([!!guide, !!manager().currStepVO, talk.onStage]).toEqual([true, true, talks]);
  await loseSession(world);
  await settle(3000);
  expect([manager().currGuideVO, talk.onStage, finishedStepsOf(player).size]).toEqual([guide, true, 0]);
});
